/*
 * Records requests to mail a document instead of sending anything, and lists them for the
 * developer.
 */
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import type {DocumentMail} from '@/Service/records/applications'
import {publicHosts} from '../core/addressBook'
import {display} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {table} from '../core/store'

export const mailedDocuments = table<DocumentMail>()

answer(MemberInfo.sendMessage, ({body: {fileUrl, fileName, emailAddr}}) => {
  if (!emailAddr?.includes('@')) refuse('邮箱格式有误')
  // The slash after the host matters: without it a longer host name with the same beginning would
  // pass.
  if (!fileName || !fileUrl?.startsWith(`${publicHosts.web}/`)) refuse('文件不存在')
  mailedDocuments.push({fileUrl, fileName, emailAddr})
  return {result: true}
})

// Shows the last five, the newest at the bottom.
display('Documents sent by e-mail', () =>
  mailedDocuments.slice(-5).map(({emailAddr, fileName}) => `${emailAddr}: ${fileName}`),
)
