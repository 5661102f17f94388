import {choose} from '@/Kit/dialogs'
import {section, type Table} from '@/Kit/Fields'
import {pickField, textField} from '@/Kit/fieldKinds'
import {digitsOnly} from '@/Kit/Input'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import {byHand, type ContactEntry} from './contactRules'
import {type Contacts, loadPerson} from './loads'

export const contactTitles = {buy: '买方联系人', sale: '卖方联系人'}

async function pickContact(choices: Contacts['choices'], entry: ContactEntry) {
  const options = [...choices, {label: byHand.label, value: byHand.entContactId}]
  const shown = options.find(({label, value}) => label === entry.label && value === entry.entContactId)
  const entContactId = await choose(options, {title: '选择联系人', chosen: shown?.value})
  if (entContactId === byHand.entContactId) return byHand
  const choice = choices.find(({value}) => value === entContactId)
  const person = choice && (await loadPerson(choice.value))
  return person && !failed(person) ? {...person, label: choice.label, entContactId: choice.value} : undefined
}

/** A side's delivery contact person: one of the member's, or one typed by hand. */
export function contactFields(side: Side, {choices, locked}: Contacts): Table<ContactEntry> {
  const isLocked = (entry: ContactEntry) => locked || Boolean(entry.entContactId)
  return [
    section(contactTitles[side], [
      pickField('选择', {locked, text: entry => entry.label, pick: entry => pickContact(choices, entry)}),
      textField('contactName', '姓名', {locked: isLocked}),
      textField('idNo', '身份证号', {locked: isLocked, accept: /^[a-zA-Z\d]{0,18}$/}),
      textField('phone', '手机号', {locked: isLocked, ...digitsOnly(11), inputMode: 'tel'}),
    ]),
  ]
}
