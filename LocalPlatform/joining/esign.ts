// Stands in for the outside service at which a document is signed online: one page with one button.
import {randomUUID} from 'node:crypto'
import {html} from 'hono/html'
import {publicHosts} from '../core/addressBook'
import {site} from '../core/site'
import {lookup} from '../core/store'
import {article, service} from '../h5/parts'
import {shell} from '../h5/shell'

type Signing = {document: string; signer: string; isOpen: () => boolean; onSigned: () => void}

const signings = lookup<string, Signing>()

/** Gives the address of the page. `isOpen` is asked with it, for an application may be withdrawn meanwhile. */
export function startSigning({isOpen, ...signing}: Omit<Signing, 'isOpen'> & {isOpen: (url: string) => boolean}) {
  const token = randomUUID()
  const url = `${publicHosts.web}/esign-agreement/${token}`
  signings.set(token, {...signing, isOpen: () => isOpen(url)})
  return url
}

site.on(['GET', 'POST'], '/esign-agreement/:token', context => {
  const signing = signings.get(context.req.param('token'))
  if (!signing?.isOpen()) return context.html(shell(article('签署任务已结束', '请返回渡鸥网查看进度', {})))
  if (context.req.method === 'POST') {
    signing.onSigned()
    return context.html(shell(article('签署完成', '请返回渡鸥网等待平台审核', {})))
  }
  const button = html`<form method="post" style="display: grid"><button>确认签署</button></form>`
  const points = {签署文件: signing.document, 签署方: signing.signer}
  return context.html(shell(service('电子签署', '请核对文件后签署', points, button)))
})
