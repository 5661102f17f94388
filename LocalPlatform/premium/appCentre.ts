// The H5 site's application centre.
import {html} from 'hono/html'
import {AccountRole, AuthType, EsignStatus} from '@/Service/records/user'
import {Site} from '../core/addressBook'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {article, button, type H5Page, handedOver, memberForm, service} from '../h5/parts'
import {changeAccounts} from '../joining/standing'

answer(
  Site.openSeal,
  ({member}) => {
    // Stands before the first change, so an uncertified member's status is left as it was.
    if (member.authType === AuthType.uncertified) refuse('请先完成实名认证')
    member.esignStatus = EsignStatus.opened
    // Opening by the main account is also passed on to the enterprise's accounts as
    // `parentEsignStatus`. A sub-account changes only its own status.
    if (member.usrRoleType === AccountRole.main) changeAccounts(member.entId, {parentEsignStatus: EsignStatus.opened})
    return {result: true}
  },
  {right: 'stamp:authentication:addEsignInfo'},
)

const aboutSeal = article('电子签章', '开通后即可在线签署合同与协议', {
  法律效力: '电子签章与手写签名、实体印章具有同等法律效力。',
  用章安全: '每次用章均须本人验证，全程留痕。',
})

/**
 * Each entry is a function, so its page is built when asked for. The sealing page posts to the
 * `Site.openSeal` line answered above.
 */
export const appCentrePages: Record<string, H5Page> = {
  'appCenter/electronics/index': () => memberForm({post: Site.openSeal}, aboutSeal, '立即开通'),
  'appCenter/tessora/app/home': () =>
    service(
      'Tessora',
      html`${handedOver('entName', '您好')}，欢迎使用`,
      {经营看板: '采购、销售与库存，按日汇总。', 协同办公: '审批与通知，随时处理。'},
      button('返回', 'back', 'hollow'),
    ),
}
