/*
 * Opens the financing screens, each as a seeded member whose application suits it. Application
 * codes and project numbers are looked up by username at the time of the visit, so the member in
 * `as` and the one given to the helper have to agree.
 */
import {applicationOf} from '../../../LocalPlatform/financing/store'
import type {Visits} from './visit'

const codeOf = (username: string) => ({applyCode: applicationOf(username).applyCode})

/**
 * Picks the first project with at least one repayment; a member without one makes this throw.
 * `RepaymentDetail` passes the same number as `orderNo`.
 */
const repaidProjectOf = (username: string) =>
  applicationOf(username).projects.find(({repayments}) => repayments.length > 0)!.projectNo

export const financingVisits = {
  ApplyFinancingList: {as: 'borrower'},
  ApplyFinancingCompany: {as: 'workshop', params: () => codeOf('workshop')},
  ApplyFinancingPerson: {as: 'person'},
  ApplyFinancingDetailCompany: {as: 'rival', params: () => ({...codeOf('rival'), isBtn: true})},
  ApplyFinancingDetailPerson: {as: 'confirmingPerson', params: () => ({...codeOf('confirmingPerson'), isBtn: true})},
  EntrustPay: {
    as: 'borrower',
    // The project must belong to the application whose code is sent, so both are read from the
    // same borrower.
    params: () => ({...codeOf('borrower'), projectNo: applicationOf('borrower').projects[0]!.projectNo}),
  },
  MoneyDetail: {as: 'borrower', params: () => ({title: '还款', projectNo: repaidProjectOf('borrower')})},
  RepaymentDetail: {as: 'borrowerPerson', params: () => ({orderNo: repaidProjectOf('borrowerPerson')})},
} satisfies Visits
