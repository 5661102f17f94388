import type {Side} from '@/Service/records/common'
import {ContractSignStatus, type ContractText} from '@/Service/records/contractDetail'
import {EsignType} from '@/Service/records/lot'
import {
  hasSeal,
  isEnterprise,
  isMainAccount,
  isPerson,
  isPremium,
  isSubAccount,
  isUncertified,
  mainAccountHasSeal,
} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import type {Can} from '@/State/signedIn'
import type {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'

const statusColors: Record<number, keyof typeof Colors> = {
  [ContractSignStatus.signed]: 'mainTone',
  [ContractSignStatus.toSign]: 'amber',
  [ContractSignStatus.lapsed]: 'red',
  [ContractSignStatus.void]: 'gray9',
  [ContractSignStatus.complete]: 'mainTone',
}

/** What a document shows of its electronic signing; without a `color`, no status. */
export function signingOf(document: ContractText, side: Side, can: Can) {
  if (!is(document.esignType, EsignType.electronic)) return {}
  const {hour, min} = document
  const status = side === 'buy' ? document.conGenBuyerSignStatus : document.conGenSellerSignStatus
  return {
    color: statusColors[status],
    deadline: Number(hour) > 0 && Number(min) > 0 ? `${hour}小时${min}分后不支持进行电子签` : undefined,
    offered:
      is(status, ContractSignStatus.toSign) &&
      (can('buy:contractManager:buyerDealESign') || can('sale:contractManager:sellerDealESign')),
  }
}

export type Signer = Pick<UserInfo, 'authType' | 'usrRoleType' | 'esignStatus' | 'parentEsignStatus' | 'memberType'>

/** Signing takes an e-seal and a premium membership. What this user has to do next. */
export function signingStep(user: Signer) {
  if (isUncertified(user)) return isSubAccount(user) ? 'askAdministrator' : 'openSeal'
  if (!isEnterprise(user) && !isPerson(user)) return undefined
  if (!hasSeal(user)) {
    const dependsOnParent = isEnterprise(user) && isSubAccount(user)
    return dependsOnParent && !mainAccountHasSeal(user) ? 'askAdministrator' : 'openSeal'
  }
  if (isPremium(user)) return 'sign'
  return isMainAccount(user) ? 'buyPremium' : 'checkPremium'
}
