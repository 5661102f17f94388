import {run} from '@/Data/run'
import type {Answer} from '@/Service/answer'

/** Sends what a step has to save. */
export const saving = <Saved>(send: () => Promise<Answer<Saved>>, {silent = false} = {}) =>
  run(send, {loading: '保存中...', done: silent ? undefined : '保存成功'})
