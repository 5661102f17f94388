import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Copy from 'lucide-react-native/icons/copy'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import {use} from 'react'
import {StyleSheet, View} from 'react-native'
import {AlbumPicture} from '@/Components/Lot/Album'
import {Actions, IconButton} from '@/Kit/Button'
import {copyText} from '@/Kit/copyText'
import {choose} from '@/Kit/dialogs'
import {Column, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {sheet} from '@/Kit/popups'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {CalendarBill} from '@/Service/records/bill'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {mayNeedTransfer} from '@/Service/records/pay'
import {useCan} from '@/State/signedIn'
import {Colors, tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {joined, phrase, shown, withUnit} from '@/Utils/words'
import {Go} from '../Go'
import {billMenuOf, billScreen, billStateOf, frameOf} from './deliveryRules'

/** What a bank transfer for the bill has to carry. */
function openRemarks({billNo}: CalendarBill) {
  const remark = `提单号：${shown(billNo)}`
  return sheet(
    () => (
      <Row style={styles.remark}>
        <Text size="large" color="word" bold fill>
          {remark}
        </Text>
        <Tap onPress={() => copyText(remark)} style={styles.link}>
          <Copy size={14} color={Colors.mainTone} />
          <Text color="mainTone">复制</Text>
        </Tap>
      </Row>
    ),
    {title: '线下打款备注'},
  )
}

function Driver({driverImage, driverName, driverTele}: CalendarBill) {
  const lines = [`司机姓名：${shown(driverName)}`, `司机电话：${shown(driverTele)}`]
  return (
    <Column gap={4}>
      <Row gap={0}>
        <Text size="note" color="gray6">
          司机照片：
        </Text>
        <AlbumPicture urls={[driverImage]} index={0} label="司机照片" radius={5} style={styles.photo} />
      </Row>
      {lines.map(line => (
        <Text key={line} size="note" color="gray6">
          {line}
        </Text>
      ))}
    </Column>
  )
}

type Props = {
  side: Side
  contract: Contract
  bill: CalendarBill
  unitName: string
  onEdit: () => unknown
  onCancel: () => unknown
}

/** One bill of lading on a day's card. */
export function BillItem({side, contract, bill, unitName, onEdit, onCancel}: Props) {
  const can = useCan()
  const go = use(Go)
  const menu = go ? billMenuOf(side, contract, bill, can) : []
  const state = billStateOf(side, bill, can)
  const button = state?.button
  const frame = [styles.bill, {borderColor: `${tones[frameOf(bill)].color}33`}]

  async function openMenu() {
    const chosen = await choose(menu)
    if (chosen) await (chosen === 'edit' ? onEdit() : onCancel())
  }

  return (
    <LinkCard
      gap={6}
      style={frame}
      onPress={go ? () => go(billScreen(side, bill)) : undefined}
      foot={
        <>
          {bill.driverImage ? <Driver {...bill} /> : null}
          <Text size="note" color="gray6">
            {joined(
              ',',
              phrase('提单', withUnit(bill.billPlanCount, unitName)),
              phrase('实际交收', withUnit(bill.billCount, unitName)),
            )}
          </Text>
          {state && (
            <Row spread>
              <Text bold style={{color: tones[state.tone].color}}>
                {state.text}
              </Text>
              {button && go && <Actions small actions={[{text: button.text, run: () => go(button.opens)}]} />}
            </Row>
          )}
          {mayNeedTransfer(contract) && (
            <Tap onPress={() => openRemarks(bill)} style={[styles.link, styles.remarkLink]}>
              <Text size="note" color="mainTone">
                线下打款备注查看
              </Text>
              <ChevronRight size={14} color={Colors.mainTone} />
            </Tap>
          )}
          {menu.length > 0 && (
            <View style={styles.menu}>
              <IconButton icon={Ellipsis} label="提单操作" size={20} color="gray6" onPress={openMenu} />
            </View>
          )}
        </>
      }>
      <Row gap={6} style={menu.length > 0 && styles.besideMenu}>
        <Text size="large" color="word" bold lines={1}>
          {bill.driverCar ? `卡车·${bill.driverCar}` : '卡车'}
        </Text>
        {bill.driverImage ? <Tag text="已认证" tone="orange" /> : null}
      </Row>
    </LinkCard>
  )
}

const styles = StyleSheet.create({
  bill: {padding: Metrics.gap, borderRadius: 10, borderWidth: 1},
  menu: {position: 'absolute', top: 0, right: 2},
  besideMenu: {paddingRight: 36},
  photo: {width: 56, height: 56},
  link: {minHeight: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 4},
  remarkLink: {alignSelf: 'flex-start', marginTop: -6, marginBottom: -12},
  remark: {margin: 16, marginBottom: 96, paddingHorizontal: 14, borderRadius: 10, backgroundColor: Colors.ground},
})
