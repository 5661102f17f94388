// "融资信息", the first section of both applications.
import {type Checks, filled} from '@/Data/useForm'
import type {Table} from '@/Kit/Fields'
import {countedField, shownField} from '@/Kit/fieldKinds'
import {type FinancingApplyDetail, type FinancingTerms, GullScripType} from '@/Service/records/financing'
import {is} from '@/Utils/codes'
import {applicants, type Kind} from '../applicant'
import {rowKinds, texts} from './rows'

/**
 * Kept apart from `blank` so that `Terms` can take these three as plain strings on top of the
 * stored terms.
 */
const shownTexts = texts('accountNo', 'accountName', 'applicationDescription')

export type Terms = FinancingTerms & typeof shownTexts

/**
 * Figures start as null and not 0, so an amount not given differs from an amount of zero.
 */
const blank: Terms = {
  ...shownTexts,
  ...texts('projectName', 'projectNo', 'repayFundSource', 'acceptIntType'),
  businessApplySum: null,
  businessRate: null,
  direction: null,
  gullScripType: undefined,
}

export const termsIn = (detail: FinancingApplyDetail) => filled(blank, detail.baseDetailInfoRespDTO)

const {typed, printed, detailOnly} = rowKinds<Terms>()

/**
 * The wording follows the kind through `holder` and `scripName`. Both account rows are locked, so
 * their values come from the loaded detail and not from typing.
 */
export function termsFields(kind: Kind): Table<Terms> {
  const {holder, scripName} = applicants[kind]
  return [
    typed('accountNo', `${holder}账号`, {locked: true}),
    typed('accountName', `${holder}户名`, {locked: true}),
    printed(shownField('申请鸥券类型', scripName, {required: true}), {
      as: '申请鸥券类型',
      // Goes by the stored type and not by `kind`; a type that does not match the asset package,
      // an unset one included, prints 采购鸥券.
      reads: ({gullScripType}) => (is(gullScripType, GullScripType.assetPackage) ? '资产包鸥券' : '采购鸥券'),
    }),
    detailOnly('还贷资金来源', terms => terms.repayFundSource),
    printed(countedField('applicationDescription', '申请说明', {required: true, maxLength: 500}), {
      as: '申请说明',
      reads: terms => terms.applicationDescription,
    }),
  ]
}

export const termsChecks: Record<Kind, Checks<Terms>> = {
  company: terms => [
    [!terms.accountName, '请输入企业户名'],
    [!terms.accountNo, '请输入企业账号'],
    [!terms.acceptIntType, '请选择支农用途'],
    [!terms.applicationDescription, '请输入申请说明'],
  ],
  person: terms => [
    [!terms.accountNo, '请填写申请人账号'],
    [!terms.accountName, '请填写申请人户名'],
    [!terms.applicationDescription, '请填写申请说明'],
  ],
}

/**
 * `repayFundSource` and `acceptIntType` are pulled out first and put back for a company; for a
 * person the spread of `false` adds nothing. `gullScripType` comes last so the kind's own type
 * overrides the loaded one.
 */
export const termsToSend = (kind: Kind, {repayFundSource, acceptIntType, ...terms}: Terms) => ({
  ...terms,
  ...(kind === 'company' && {repayFundSource, acceptIntType}),
  project: terms.projectName,
  gullScripType: applicants[kind].gullScripType,
})
