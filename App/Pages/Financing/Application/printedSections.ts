/*
 * Builds the titled sections of printed rows for an application's detail. The terms come first,
 * then two sections picked by `kind`, each pairing a field table with values filled from the
 * stored record. For a person, the applicant and the emergency contact are both read from
 * `subDetailGrInfoRespDTO`.
 */
import {rowsOf} from '@/Kit/Fields'
import type {FinancingApplyDetail} from '@/Service/records/financing'
import type {Kind} from '../applicant'
import {enterpriseFields, enterpriseIn} from './enterprise'
import {legalRepFields, legalRepIn} from './legalRep'
import {contactFields, contactIn, personFields, personIn} from './person'
import {termsFields, termsIn} from './terms'

export function printedSections(kind: Kind, detail: FinancingApplyDetail, entName?: string) {
  const {subDetailQyInfoRespDTO: company, subDetailGrInfoRespDTO: person} = detail
  const terms = {title: '融资信息', rows: rowsOf(termsFields(kind), termsIn(detail))}
  return kind === 'company'
    ? [
        terms,
        {title: '企业信息', rows: rowsOf(enterpriseFields, enterpriseIn(company, entName))},
        {title: '法定代表人', rows: rowsOf(legalRepFields, legalRepIn(company))},
      ]
    : [
        terms,
        {title: '申请人信息', rows: rowsOf(personFields, personIn(person))},
        {title: '紧急联系人信息', rows: rowsOf(contactFields, contactIn(person))},
      ]
}
