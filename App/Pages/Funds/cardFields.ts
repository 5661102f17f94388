import type {Table} from '@/Kit/Fields'
import {textField} from '@/Kit/fieldKinds'
import type {CardEntries} from '@/Service/records/bankAccount'

/** The rows of an outside bank account, for any form that holds one. */
export function cardFields<Values extends CardEntries>(numberLabel = '银行卡号') {
  const fields: Table<CardEntries> = [
    textField('primaryAccount', numberLabel, {required: true, inputMode: 'numeric'}),
    textField('bankNo', '开户行号', {required: true, inputMode: 'numeric'}),
    textField('bankName', '开户行名称', {required: true}),
  ]
  return fields as unknown as Table<Values>
}
