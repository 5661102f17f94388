/*
 * Stores a member's feedback if its text has 1 to 500 characters and its picture, when there is
 * one, is a stored file.
 */
import {Anon} from '@/Service/endpoints/Anon'
import type {Feedback} from '@/Service/records/settings'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {table} from '../core/store'
import {isStoredFile} from '../files/files'

export const feedbacks = table<Feedback & {username: string}>()

answer(Anon.feedbackSave, ({member, body}) => {
  if (!body.feedbackContent || body.feedbackContent.length > 500) refuse('反馈内容须为1至500字')
  if (body.picObject && !isStoredFile(body.picObject)) refuse('图片不存在，请重新上传')
  // `username` comes after the body, so one sent along cannot replace the member's own.
  feedbacks.push({...body, username: member.username})
  return {result: true}
})
