/*
 * Supplies the spouse's part of the applicant form: blank values, rows and checks. The applicant
 * section spreads the blank into its own and shows the rows while the marital status counts as
 * married.
 */
import type {Table} from '@/Kit/Fields'
import type {Check} from '@/Utils/checks'
import {certTypeOptions, grCertTypeOptions, grSexOptions, isMarried, labelIn} from './codeLists'
import {rowKinds, texts} from './rows'

export const noSpouse = texts('poCustomerName', 'poSex', 'poMobileTelephone', 'poCertType', 'poCertId')

type Spouse = typeof noSpouse

export const sexText = (code: string) => labelIn(grSexOptions, code) ?? '女'

const {typed, coded} = rowKinds<Spouse>()

export const spouseFields: Table<Spouse> = [
  typed('poCustomerName', '配偶姓名'),
  coded('poSex', '配偶性别', grSexOptions, {title: '选择性别', reads: ({poSex}) => sexText(poSex)}),
  typed('poMobileTelephone', '配偶电话', {inputMode: 'tel', placeholder: '配偶电话'}),
  coded('poCertType', '配偶证件类型', grCertTypeOptions, {
    reads: ({poCertType}) => labelIn(certTypeOptions, poCertType),
  }),
  typed('poCertId', '配偶证件编号', {as: '配偶证件号码'}),
]

/** The marital status, and the spouse if there is one. */
export function marriageChecks(marriage: string, spouse: Spouse): Check[] {
  // Without a spouse the answer is a single pair, which trips when no status was chosen. The
  // spouse's fields are then not demanded, even if left empty.
  if (!isMarried(marriage)) return [[!marriage, '请选择婚姻状态']]
  return [
    [!spouse.poCustomerName, '请输入配偶姓名'],
    [!spouse.poSex, '请选择配偶性别'],
    [!spouse.poMobileTelephone, '请输入配偶电话'],
    [!spouse.poCertType, '请选择配偶证件类型'],
    [!spouse.poCertId, '请输入配偶证件编号'],
  ]
}
