import {GullScripType} from '@/Service/records/financing'
import {BankSms} from '@/Service/records/pay'
import {isEnterprise, isPerson} from '@/Service/records/standing'
import type {UserInfo} from '@/Service/records/user'

/** In what an enterprise's financing differs from a person's. */
export const applicants = {
  company: {
    wizard: 'ApplyFinancingCompany',
    detail: 'ApplyFinancingDetailCompany',
    holder: '申请企业',
    gullScripType: GullScripType.assetPackage,
    scripName: '资产包鸥券',
    confirmationSms: BankSms.companyFinancing,
    rights: [
      'base:permissions:financingApplySaveApplyInfo',
      'base:permissions:financingApplySaveApplyQyInfo',
      'base:permissions:financingApplySaveApplyQyLegalPersonInfo',
    ],
  },
  person: {
    wizard: 'ApplyFinancingPerson',
    detail: 'ApplyFinancingDetailPerson',
    holder: '申请人',
    gullScripType: GullScripType.goodsPurchase,
    scripName: '采货鸥券',
    confirmationSms: BankSms.personFinancing,
    rights: [
      'base:permissions:financingApplySaveApplyQyLegalPersonInfo',
      'base:permissions:financingApplySaveApplyGrInfo',
      'base:permissions:financingApplySaveApplyGrEmergencyPersonInfo',
    ],
  },
} as const

/**
 * The union of 'company' and 'person', taken from the keys of the table, so an entry that is added
 * or renamed there changes this type with it.
 */
export type Kind = keyof typeof applicants

/**
 * The three fields are all optional, so a whole user record, a part of one, or null fits.
 * `applicantOf` tests for an enterprise first: a viewer who passed both tests would get the
 * company entry, and the person test is reached only when the first one fails.
 */
export type Viewer = Partial<Pick<UserInfo, 'authType' | 'authenticateFlag' | 'czcbAcc'>> | null

/** Nothing for a member who is not certified as either. */
export const applicantOf = (user: Viewer) =>
  isEnterprise(user) ? applicants.company : isPerson(user) ? applicants.person : undefined
