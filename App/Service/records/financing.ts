// 鸥券, the credit of 稠州银行: the application, the projects that it pays, and their repayment. Sums are in yuan.
import type {Code} from '@/Utils/codes'
import type {PageResult} from './common'

/** The platform words each in `applyStatusStr`; 8, 10 and 11 are further waits. */
export const ApplyStatus = {
  void: -1,
  draft: 0,
  withPlatform: 1,
  toConfirm: 2,
  platformRejected: 3,
  withBank: 4,
  bankRejected: 5,
  toSign: 6,
  granted: 7,
  withLender: 8,
  lenderRejected: 9,
  amountsFixed: 10,
  closing: 11,
} as const

export const LiftStatus = {terminated: 3} as const

/** An enterprise applies for the first, a person for the second. */
export const GullScripType = {assetPackage: 1, goodsPurchase: 2} as const

export const ProjectPayStatus = {unpaid: 0, inReview: 1, rejected: 2, toConfirm: 3, paid: 5} as const

/** With `repaid` and `clearing` there is nothing left to repay. */
export const PayBackStatus = {open: 0, repaid: 1, partly: 2, clearing: 3} as const

export type FinancingApplication = {
  applyCode: string
  applyStatus?: number
  applyStatusStr?: string
  liftStatus?: number
  gullScripType?: number
  putoutDate?: string
  /** The credit line. */
  businessSum?: number
  remainAmount?: number
  /** The reasons of the platform, the bank and the lender. */
  applyRejectDesc?: string
  statusDesc?: string
  financeRejectDesc?: string
  /** These four are of a goods-purchase credit. */
  projectNo?: string
  preRepaySumAmount?: number
  loanAmount?: number
  canUserBalance?: number
  applyAccountNo?: string
  applyAccountName?: string
}

export type AssetPackageProject = {
  projectNo: string
  projectName?: string
  payStatus?: number
  payStatusStr?: string
  payBackStatus?: number
  payBackStatusStr?: string
  projectStartTime?: string
  projectEndTime?: string
  /** Borrowed, still to repay, and still usable. */
  projectAmount?: number
  projectPrincipal?: number
  canUserBalance?: number
}

/** A member has at most one current application. */
export type FinancingApply = {
  listBaseInfoRespDTO?: FinancingApplication
  totalPrincipal?: number
  /** Awaits the bank's clearing. */
  a2Amount?: number
  projectList?: PageResult<AssetPackageProject>
}

type Texts<Name extends string> = {[Field in Name]?: string | null}

/** What the platform has filled in goes back unchanged. */
export type FinancingTerms = Texts<'accountNo' | 'accountName' | 'applicationDescription'> &
  Texts<'projectName' | 'projectNo' | 'repayFundSource' | 'acceptIntType'> & {
    businessApplySum?: Code | null
    businessRate?: Code | null
    direction?: Code | null
    gullScripType?: number
  }

/** Income, assets and capital are in ten thousand yuan. */
export type EnterpriseInfo = Texts<'entName' | 'nationality' | 'qyOrgType' | 'qyEconomyType' | 'qyMostBusiness'> &
  Texts<'qyLicensedate' | 'qyLicenseMaturity' | 'qyCountryCode' | 'qyRegionCode' | 'qyRegionStr' | 'qyRegisterAdd'> &
  Texts<'qyOfficeTel' | 'qyFinanceDeptTel' | 'qyEmployeeNumber' | 'qyPreviousIncome' | 'qyPreviousAsset'> &
  Texts<'qyLoanCardNo' | 'qyLoanCardPassword' | 'qyRegisterCapital' | 'qyRcCurrency'> & {
    qyLoanFlag?: Code
    qyPrivate?: Code
    qyBackGroundFlag?: Code
  }

type SpouseInfo = Texts<'poCustomerName' | 'poSex' | 'poMobileTelephone' | 'poCertType' | 'poCertId'>

/** The last three are the addresses of documents. */
export type LegalRepInfo = SpouseInfo &
  Texts<'grFullName' | 'grSex' | 'grBirthday' | 'grCertType' | 'grCertId' | 'grCertEnddate' | 'grEduExperience'> &
  Texts<'grMarriage' | 'grCountryCode' | 'grRegionStr' | 'grRegionCode' | 'grFamilyAdd' | 'grMobileTelephone'> &
  Texts<'enterpriseCreditAuthorization' | 'companyBylaws' | 'resolutionDocument'>

/** `nationality` is the ethnic group, and `whethen1` the relation to the business that the applicant runs. */
export type ApplicantInfo = SpouseInfo &
  Texts<'name' | 'nationality' | 'marriage' | 'regionStr' | 'regionCode' | 'nativePlace' | 'eduexperience'> &
  Texts<'yearIncome' | 'familyYearIncome' | 'scope' | 'startTime'> &
  Texts<'certType' | 'certId' | 'customerName' | 'whethen1' | 'entType'>

export type EmergencyContact = Texts<'relativeName' | 'relativeTelephone' | 'relationShip'>

export type FinancingApplyDetail = {
  baseDetailInfoRespDTO?: FinancingTerms & {applyStatus?: number}
  subDetailQyInfoRespDTO?: EnterpriseInfo & LegalRepInfo
  subDetailGrInfoRespDTO?: ApplicantInfo & EmergencyContact
}

/** Empty for an application that is still to be made. */
export type OfApplication = {applyCode: string}

export type TermsToSave = OfApplication &
  FinancingTerms & {
    project?: string | null
    entId?: number
    entName?: string
    entGeneralName?: string
    authType?: number
  }

export type Confirmed = OfApplication & {verifyCode: string; mobile?: string}

type SignRecord = {signUrl?: string}

/** Despite its name, the list may be one record. */
export type PersonSignInfo = {signRecordInfoDTOList?: SignRecord | SignRecord[]}

export type ProjectPayInfo = {
  applyCode?: string
  projectNo?: string
  accountNo?: string
  accountName?: string
  projectName?: string
  assessAmount?: number
  businessSum?: number
  canUserBalance?: number
  /** The balance of the member's own funds (劣后入金). */
  a2AvilBalance?: number
  /** Lowers the part of the credit line that a payment may use. */
  a3AvilBalance?: number
  /** The two parts of a payment that has been applied for: own funds and 鸥券. */
  payA2AvilBalance?: number
  payUserBalance?: number
  applyStatus?: number
  payStatus?: number
}

export type ProjectPayment = Confirmed & {projectNo: string; payA2AvilBalance: string; payUserBalance: string}

/** How the principal of a repayment is entered. */
export const PayBackLimit = {inSteps: 1, free: 2} as const

/** The quote of a repayment. */
export type UserPayDetailInfo = {
  a2Amount?: number
  /** Still to repay. */
  payPrincipal?: number
  countPayInterest?: number
  countPayAmount?: number
  phoneNum?: string
  payBackLimitStatus?: number
  /** The step. */
  payBackLimitAmount?: number
}

export type QuoteQuery = {projectNo: string; principalAmount?: string}

export type Repayment = QuoteQuery & {verifyCode: string; password?: string}

/** `Bj` is principal and `Lx` interest. */
export type RepaymentItem = {repayAmountBj?: Code; repayAmountLx?: Code; repayTime?: string; productId?: string}

export type FinancingOrder = {orderNo: string; repayAmountBjTotal?: Code; repayAmountLxTotal?: Code}

export type LoanAccount = Pick<FinancingApplication, 'applyAccountNo' | 'applyAccountName'>
