// In what a person's account differs from an enterprise's.
import {confirmBySmsAndFace} from '@/Components/Bank/bankSms'
import {accepted} from '@/Data/run'
import {Api} from '@/Service/Api'
import {CustomerType, type CzcbAccDetail} from '@/Service/records/bankAccount'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'
import {enterpriseFields, personFields} from './accountFields'
import {enterpriseChecks, labelledEnterprise, labelledPerson, personChecks, withStandIns} from './openingRules'

const opened = {loading: '提交中...', done: '开户成功'}

const person = {
  accountProperty: CustomerType.person,
  fields: personFields,
  checks: personChecks,
  labelled: labelledPerson,
  open: (values: CzcbAccDetail) =>
    confirmBySmsAndFace('申请', () => Api.Pay.accPersonalFaceCheck(values), values.verifyCode ?? '', opened),
}

const enterprise = {
  accountProperty: CustomerType.enterprise,
  fields: enterpriseFields,
  checks: enterpriseChecks,
  labelled: labelledEnterprise,
  open: (values: CzcbAccDetail) => accepted(() => Api.Pay.accComSubmit(withStandIns(values)), opened),
}

/** A member who is not certified is neither, and has no form. */
export const customerFor = (user: UserInfo | null) =>
  isPerson(user) ? person : isEnterprise(user) ? enterprise : undefined
