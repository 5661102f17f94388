import type {Side} from '@/Service/records/common'
import {ContractSignStatus, type ContractText} from '@/Service/records/contractDetail'
import {EsignType} from '@/Service/records/lot'
import type {UserInfo} from '@/Service/records/user'
import {AccountRole, MemberType} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import type {Colors} from '@/Theme/Colors'

const statusColors: Record<number, keyof typeof Colors> = {
  [ContractSignStatus.signed]: 'mainTone',
  [ContractSignStatus.toSign]: 'amber',
  [ContractSignStatus.lapsed]: 'red',
  [ContractSignStatus.void]: 'gray9',
  [ContractSignStatus.complete]: 'mainTone',
}

/** What a document shows of its electronic signing; without a `color`, no status. */
export function signingOf(document: ContractText, side: Side, can: Can) {
  if (document.esignType !== EsignType.electronic) return {}
  const {hour, min} = document
  const status = side === 'buy' ? document.conGenBuyerSignStatus : document.conGenSellerSignStatus
  return {
    color: statusColors[status],
    deadline: Number(hour) > 0 && Number(min) > 0 ? `${hour}小时${min}分后不支持进行电子签` : undefined,
    offered:
      status === ContractSignStatus.toSign &&
      (can('buy:contractManager:buyerDealESign') || can('sale:contractManager:sellerDealESign')),
  }
}

export type Signer = Pick<UserInfo, 'authType' | 'usrRoleType' | 'esignStatus' | 'parentEsignStatus' | 'memberType'>

const certified = {not: 1, company: 2, person: 3}
const sealOpened = 3

/** Signing takes an e-seal and a premium membership. What this user has to do next. */
export function signingStep({authType, usrRoleType, esignStatus, parentEsignStatus, memberType}: Signer) {
  const isSubAccount = usrRoleType === AccountRole.sub
  if (authType === certified.not) return isSubAccount ? 'askAdministrator' : 'openSeal'
  if (authType !== certified.company && authType !== certified.person) return undefined
  if (esignStatus !== sealOpened) {
    const dependsOnParent = authType === certified.company && isSubAccount
    return dependsOnParent && parentEsignStatus !== sealOpened ? 'askAdministrator' : 'openSeal'
  }
  if (memberType === MemberType.premium) return 'sign'
  return usrRoleType === AccountRole.main ? 'buyPremium' : 'checkPremium'
}
