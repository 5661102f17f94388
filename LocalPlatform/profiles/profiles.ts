// What a member reads about itself, and its introduction, which its shop and its contact card show too.
import {Certificate} from '@/Service/endpoints/Certificate'
import {MemberInfo} from '@/Service/endpoints/MemberInfo'
import type {EntAndContact} from '@/Service/records/lot'
import {Dictionary, type Introduction, NameApproval, type NameEditAudit} from '@/Service/records/profile'
import {byCode} from '@/Utils/codes'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {lookup} from '../core/store'
import {fileServer, isStoredFile} from '../files/files'
import {changeAccounts} from '../joining/standing'
import {cardChanges, contactCard} from '../lots/contactCards'
import {enterprise} from '../members/members'
import {projectsFor} from '../members/projects'
import {shopOf} from '../shops/shops'

/** All by `entId`. A member with a shop has its introduction there. */
export const emails = lookup<number, string>()
/**
 * An entry outlives its review, so finding one does not mean that a name is waiting. Ask
 * `isNameInReview` for that.
 */
export const nameRequests = lookup<number, NameEditAudit>()
const withoutShop = lookup<number, Introduction>()

/**
 * `set` replaces the whole entry, so the earlier changes are spread in first: saving
 * `{mainProduct}` keeps a `contactName` saved before. For a first change there is nothing to
 * spread, which does no harm.
 */
export const changeCard = (entId: number, changes: Partial<EntAndContact>) =>
  cardChanges.set(entId, {...cardChanges.get(entId), ...changes})

export const isNameInReview = (entId: number) => nameRequests.get(entId)?.approvalStatus === NameApproval.inReview

/**
 * A shop's profile comes before one kept in `withoutShop`. Logo and main product are spread last
 * because the contact card is their source; an enterprise without any profile gets these two
 * alone.
 */
function introductionOf(entId: number): Introduction {
  const {entLogoUrl, mainProduct} = contactCard(entId)
  return {...(shopOf(entId)?.profile ?? withoutShop.get(entId)), entLogoUrl, mainProduct}
}

// `nameEditStatus` is true while no name is in review. The requested name is shown only during the
// review, since a decided request still lies in `nameRequests`.
answer(MemberInfo.selectUsrAuthInfo, ({member: {entId, username}}) => {
  const {authType, entName, phone} = enterprise(entId)
  return {
    ...introductionOf(entId),
    ...{entId, authType, username, entName, phone},
    nameEditStatus: !isNameInReview(entId),
    entNameForApproval: isNameInReview(entId) ? nameRequests.get(entId)?.newEntName : undefined,
    traderEmail: emails.get(entId),
    contactName: contactCard(entId).contactName,
  }
})

// Fields are picked one by one, so whatever else a project holds stays out of the answer.
answer(MemberInfo.queryProjectInfoForFront, ({member}) =>
  projectsFor(member).map(({projectId, projectName, status, createTime}) => ({
    projectId,
    projectName,
    status,
    createTime,
  })),
)

answer(MemberInfo.selectUsrIntroduceInfo, ({member: {entId}}) => {
  const {authType, entGeneralName} = enterprise(entId)
  return {...introductionOf(entId), authType, entGeneralName}
})

answer(
  MemberInfo.editUsrIntroduceInfo,
  ({member: {entId}, body: {entLogoUrl, mainProduct = '', ...profile}}) => {
    // Both this and the other refusals below come before the first change is stored. A missing
    // main product is saved as an empty text and so replaces the former one.
    if (mainProduct.length > 20) refuse('主营产品不能超过20字')
    // The begin must be a day at midnight, as in '2012-04-18 00:00:00'; '2012-04-18' alone is
    // refused, and an empty one skips the check.
    if (profile.beginTime && !/^\d{4}-\d\d-\d\d 00:00:00$/.test(profile.beginTime)) refuse('成立日期格式有误')
    // A logo sent back unchanged is already a full address and passes untouched. A new one must
    // name a stored file without any address, because `fileServer` is put in front of it here.
    if (entLogoUrl !== enterprise(entId).entLogoUrl) {
      if (!isStoredFile(entLogoUrl) || entLogoUrl?.startsWith('http')) refuse('图片不存在，请重新上传')
      changeAccounts(entId, {entLogoUrl: `${fileServer}/${entLogoUrl}`})
    }
    changeCard(entId, {mainProduct})
    // The profile goes where `introductionOf` looks first. It replaces the old one as a whole, so
    // a field missing from the body is lost.
    const shop = shopOf(entId)
    if (shop) shop.profile = profile
    else withoutShop.set(entId, profile)
  },
  {right: 'member:comProfile:editUsrIntroduceInfo'},
)

// biome-ignore format: lists of short texts
export const dictionaries = {
  [Dictionary.enterpriseTypes]: ['有限责任公司', '股份有限公司', '国有企业', '合伙企业', '个人独资企业', '个体工商户'],
  [Dictionary.certificateTypes]: [
    '营业执照', '再生资源回收经营备案证明', '危险废物经营许可证', '道路运输经营许可证', '排污许可证', '质量管理体系认证证书',
  ],
}

// One handler serves both endpoints. The certificate types it lists are also the names that
// `checkedEntries` accepts, so changing a text there changes what members can commit.
answer([MemberInfo.selectUserDictionary, Certificate.selectUserDictionary], ({query}) =>
  (byCode(query.get('type'), dictionaries) ?? refuse('字典类型有误')).map(name => ({name})),
)
