// An application is confirmed by the face of one of the persons who may act for the member.
import {run} from '@/Data/run'
import type {NameFor} from '@/Data/useForm'
import {choose} from '@/Kit/dialogs'
import type {Field} from '@/Kit/Fields'
import {type PickOptions, pickField} from '@/Kit/fieldKinds'
import {entry} from '@/Kit/rowField'
import {type Answer, failed} from '@/Service/answer'
import {beginOnce} from '@/Service/doubts'
import type {Deed} from '@/Service/endpoint'
import type {FaceCheckMan} from '@/Service/records/qualification'
import {showToast} from '@/State/feedback'
import {confirmFace} from './confirmFace'

export function chooseOperator(operators: readonly FaceCheckMan[], chosen?: FaceCheckMan) {
  return choose(
    operators.map(value => ({label: value.userBaseName, value})),
    {title: '请选择操作人', chosen: operators.find(({userBaseIdNo}) => userBaseIdNo === chosen?.userBaseIdNo)},
  )
}

/** The row "操作人". */
export function operatorField<Values>(
  name: NameFor<NoInfer<Values>, FaceCheckMan | undefined>,
  operators: (values: NoInfer<Values>) => readonly FaceCheckMan[],
  options: PickOptions<NoInfer<Values>> = {},
): Field<Values> {
  const chosen = (values: Values) => values[name] as FaceCheckMan | undefined
  return pickField<Values>('操作人', {
    required: true,
    ...options,
    text: values => chosen(values)?.userBaseName,
    async pick(values) {
      const operator = await chooseOperator(operators(values), chosen(values))
      return operator && entry<Values>(name, operator)
    },
  })
}

type Applied = {applyCode?: string; verifyCode?: string; result?: unknown}

type Options = {
  loading?: string
  done?: string
  retryAfter?: number
  ok?: (answer: Applied) => unknown
  /** As in `confirmFace`. */
  onLost?: () => unknown
}

/**
 * Sends an application, and has its `applyCode` confirmed by a face check of that `FacePurpose`; true once that has
 * passed. The check does the `deed`. An answer without a code, or one that is not `ok`, opens no check.
 */
export async function applyWithFace(
  deed: Deed,
  type: number,
  send: () => Promise<Answer<Applied>>,
  {loading, done = '人脸识别成功', retryAfter = 0, ok, onLost}: Options = {},
) {
  const answer = await run(() => beginOnce(deed, send), {loading, ok})
  if (failed(answer) || !answer.applyCode) return false
  const {applyCode: bizCode, verifyCode} = answer
  const passed = await confirmFace({type, bizCode, verifyCode}, {retryAfter, deed, onLost})
  if (passed) showToast(done)
  return Boolean(passed)
}
