/*
 * Opens the account, deposit, withdrawal and bank screens, most of them as the buyer and with
 * fixed parameters. Only the withdrawal's detail depends on a stored record.
 */
import {WithdrawalStatus} from '@/Service/records/withdrawal'
import {publicAddresses} from '../../../LocalPlatform/core/addressBook'
import {withdrawals} from '../../../LocalPlatform/funds/withdrawals'
import type {Visits} from './visit'

/**
 * Searches from the end, so the last matching withdrawal in the list is taken. Without a match the
 * result is undefined despite the `!`, and `CashDetail` throws on reading its `id`.
 */
const toReview = () => withdrawals.findLast(({currentStatus}) => currentStatus === WithdrawalStatus.awaitsMainAccount)!

// biome-ignore format: one line a route
export const fundVisits = {
  AccountList: {as: 'buyer'},
  AccountListOld: {as: 'buyer'},
  Deposit: {as: 'buyer'},
  WithdrawalApplication: {as: 'buyer', params: () => ({whichBank: '2'})},
  WithdrawalSuccess: {as: 'buyer', params: () => ({price: '12000.5'})},
  WithdrawalFailed: {as: 'buyer'},
  CashList: {as: 'buyer', params: () => ({whichBank: '2'})},
  CashDetail: {as: 'buyer', params: () => ({id: toReview().id})},
  BankCertification: {as: 'entered', params: () => ({Bankurl: `${publicAddresses.h5HttpsUrl}#/bank/sign?payCenterComNo=PC1173`})},
  BankCardManagement: {as: 'buyer'},
  BankCardManagementInfo: {as: 'buyer', params: () => ({type: 2})},
  BankCard: {as: 'buyer'},
  AddBankCard: {as: 'person'},
  BankAccount: {as: 'entered'},
  BankRouter: {as: 'buyer'},
  BankIogout: {as: 'buyer'},
} satisfies Visits
