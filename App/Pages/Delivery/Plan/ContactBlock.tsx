import {StyleSheet, View} from 'react-native'
import {choose} from '@/Kit/dialogs'
import {FormRow, InputRow, PickRow} from '@/Kit/Form'
import {digitsOnly} from '@/Kit/Input'
import {Card} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import type {Person} from '@/Service/records/address'
import type {Side} from '@/Service/records/common'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {byHand, type ContactEntry} from './contactRules'
import {type Contacts, loadPerson} from './loads'

export const contactTitles = {buy: '买方联系人', sale: '卖方联系人'}

type Props = {side: Side; contacts: Contacts; entry: ContactEntry; onChange: (entry: ContactEntry) => void}

/** A side's delivery contact person: one of the member's, or one typed by hand. */
export function ContactBlock({side, contacts: {choices, locked}, entry, onChange}: Props) {
  const editable = !entry.entContactId

  async function pick() {
    const options = [...choices, {label: byHand.label, value: byHand.entContactId}]
    const shown = options.find(({label, value}) => label === entry.label && value === entry.entContactId)
    const entContactId = await choose(options, {title: '选择联系人', chosen: shown?.value})
    if (entContactId === byHand.entContactId) return onChange(byHand)
    const choice = choices.find(({value}) => value === entContactId)
    const person = choice && (await loadPerson(choice.value))
    if (person) onChange({...person, label: choice.label, entContactId: choice.value})
  }

  const field = (name: keyof Person) => ({
    value: entry[name],
    onChangeText: (text: string) => onChange({...entry, [name]: text}),
    readOnly: !editable,
    style: [styles.field, !editable && styles.fixed],
  })

  return (
    <Card rows>
      <View style={styles.title}>
        <TitleComp text={contactTitles[side]} />
      </View>
      {locked ? (
        <FormRow label="选择">
          <Text size="large" color="gray6">
            {entry.label}
          </Text>
        </FormRow>
      ) : (
        <PickRow label="选择" value={entry.label} placeholder="请选择" onPress={pick} />
      )}
      <InputRow label="姓名" placeholder="请输入姓名" {...field('contactName')} />
      <InputRow label="身份证号" placeholder="请输入身份证号" accept={/^[a-zA-Z\d]{0,18}$/} {...field('idNo')} />
      <InputRow label="手机号" placeholder="请输入手机号" {...digitsOnly(11)} inputMode="tel" {...field('phone')} />
    </Card>
  )
}

const styles = StyleSheet.create({
  title: {paddingTop: Metrics.padding, paddingBottom: 2},
  field: {textAlign: 'right'},
  fixed: {color: Colors.gray6},
})
