import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import type {Id, Side} from '@/Service/records/common'
import {FacePurpose} from '@/Service/records/confirmations'
import {type ApplyRole, type RoleApplication, RoleDirection, RoleId, RoleStatus} from '@/Service/records/permissions'
import {hasEnteredMarket} from '@/Service/records/standing'
import {is, nameOf} from '@/Utils/codes'
import {onFaceMatched} from '../confirmations/faces'
import {answer} from '../core/handlers'
import {found, refuse} from '../core/refuse'
import {checkOwn, operatorsOf} from '../joining/qualifications'
import {catalogue} from '../lots/catalogue'
import {enterprise, type Member} from '../members/members'
import {categoryTree} from '../postings/choices'
import {absorbVarieties, applicationsOf, hold, holdsRole, roleNames, type Subject} from './roles'

const applyCode = (id: Id) => `QX${id}`

export function roleOf(entId: number, side: Side): ApplyRole {
  const held = applicationsOf(entId)
  const entApplyCat = side === 'sale' ? held.varieties : undefined
  return {id: RoleId[side], name: side === 'buy' ? '采购商' : '销售商', entApplyRole: held[side], entApplyCat}
}

const own = (entId: number, id: Id) =>
  found(
    Object.values(applicationsOf(entId)).find(application => is(application.id, id)),
    '权限申请不存在',
  )

answer(MemberInfo.listApplyRole, ({member, body}) => ({
  applyList: [roleOf(member.entId, nameOf(body.directionType, RoleDirection) ?? refuse('权限类型有误'))],
  operateNotifyFlag: member.authorityRepeatFlag,
}))

answer(MemberInfo.getApplyRoleDetail, ({member: {entId}, id}) => {
  const {authType, entName, phone} = enterprise(entId)
  return {...own(entId, id), entAuthType: authType, entName, entPhone: phone}
})

answer(MemberInfo.findFaceCheckMan, ({member}) => operatorsOf(member.entId))
answer(MemberInfo.findUserNoCategoryList, () => categoryTree(catalogue))

answer(MemberInfo.readEntApplyRole, ({member: {entId}, id}) => {
  const result = own(entId, id) === applicationsOf(entId).varieties
  if (result) absorbVarieties(entId)
  return {result}
})

function subjectOf(member: Member, body: RoleApplication): Subject {
  if (!hasEnteredMarket(enterprise(member.entId))) refuse('请先完成会员认证及入市签约')
  const side = nameOf(body.applyRoleId, RoleId) ?? refuse('权限类型有误')
  if (body.entApplyRoleId) own(member.entId, body.entApplyRoleId)
  if (side === 'buy') return side
  checkOwn(member, body.entId)
  if (body.entApplyRoleSale) return side
  return holdsRole(member.entId, side) ? 'varieties' : refuse(`请先申请${roleNames.sale}`)
}

const contentOf = ({authorizerName, entApplyRoleSale, entApplyCat}: RoleApplication) => ({
  authorizerName,
  entApplyRoleSaleDTO: entApplyRoleSale,
  entApplyRoleCatDTOS: entApplyCat?.map(({catName, catId, serviceFee}) => ({catName, catId, serviceFee})),
})

function checkVarieties(entId: number, subject: Subject, {entApplyCat: lines = []}: RoleApplication) {
  if (lines.length === 0) refuse('请至少选择一个交易品种')
  if (!lines.every(line => catalogue.some(({catId}) => is(line.catId, catId)))) refuse('交易品种不存在')
  const {sale, varieties} = applicationsOf(entId)
  const inForce = [sale, varieties].filter(held => subject === 'varieties' && held?.status === RoleStatus.granted)
  const known = new Set(inForce.flatMap(held => held?.entApplyRoleCatDTOS ?? []).map(({catName}) => catName))
  for (const {catName} of lines) {
    if (known.has(catName)) refuse(`交易品种${catName}重复`)
    known.add(catName)
  }
}

answer(MemberInfo.saveRole, ({member, body}) => void hold(member.entId, subjectOf(member, body), contentOf(body)), {
  right: 'member:authManage:applyRoleSaveRole',
})

answer(
  MemberInfo.applyRoleFaceCheck,
  ({member: {entId}, member, body}) => {
    const subject = subjectOf(member, body)
    if (!operatorsOf(entId).some(({userBaseIdNo}) => userBaseIdNo === body.authorizerIdNo)) refuse('操作人不存在')
    if (subject !== 'buy') checkVarieties(entId, subject, body)
    return {applyCode: applyCode(hold(entId, subject, contentOf(body)))}
  },
  {right: 'member:authManage:applyRoleFaceCheck'},
)

onFaceMatched(FacePurpose.tradingPermission, ({member, bizCode}) => {
  const application = member && Object.values(applicationsOf(member.entId)).find(({id}) => applyCode(id) === bizCode)
  if (application?.status !== RoleStatus.held) refuse('权限申请不存在')
  application.status = RoleStatus.inReview
  return undefined
})
