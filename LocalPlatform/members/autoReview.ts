/*
 * Remembers, per enterprise and kind of application, whether its review is skipped. A pair that
 * was never set counts as false, so applications wait for review by default.
 */
import {GoodsInst} from '@/Service/endpoints/GoodsInst'
import {AccountRole} from '@/Service/records/user'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'

const automatic = lookup<string, boolean>()

/** Whether an enterprise lets that kind of application (`autoCheckType`) pass without its review. */
export const reviewsAutomatically = (entId: number, kind: number) => automatic.get(`${entId}:${kind}`) ?? false

answer(GoodsInst.getAutoCheck, ({member, body}) => ({result: reviewsAutomatically(member.entId, body.autoCheckType)}))

answer(
  GoodsInst.setAutoCheck,
  ({member, body}) => {
    if (member.usrRoleType !== AccountRole.main) refuse('仅主账号可设置')
    // A status of 1, as number or text, switches it on; anything else switches it off.
    automatic.set(`${member.entId}:${body.autoCheckType}`, Number(body.status) === 1)
  },
  {right: 'base:permissions:setAutoCheck'},
)
