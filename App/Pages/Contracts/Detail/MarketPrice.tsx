import {ScrollView, StyleSheet} from 'react-native'
import {run} from '@/Data/run'
import {Actions} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NotContent} from '@/Kit/NotContent'
import {sheet} from '@/Kit/popups'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {AccomPanyMarket} from '@/Service/records/contractDetail'
import {useCan} from '@/State/signedIn'
import {Helpers} from '@/Theme/Helpers'
import {yuan} from '@/Utils/format'
import {mayChangePrice, maySeePriceRecord} from '../rights'
import type {TabProps} from '../tabProps'
import {ModifyPrice} from './ModifyPrice'
import {priceRange} from './priceRules'

/** The floating price in force; the seller changes it here. */
export function MarketPrice({side, contract, reload}: TabProps) {
  const can = useCan()

  async function editPrice() {
    if (await sheet<true>(close => <ModifyPrice contract={contract} done={() => close(true)} />, {title: '修改价格'}))
      await reload()
  }

  async function showRecord() {
    const prices = await run(() => Api.Contract.getAccomPanyMarketList({conNo: contract.conCode}))
    if (!failed(prices)) await sheet(() => <PriceRecord prices={prices} />, {title: '价格记录'})
  }

  return (
    <Section
      title="随行就市"
      rows={[
        {label: '价格增幅:', value: priceRange(contract)},
        {label: '合同单价:', value: yuan(contract.price)},
        {label: '随行就市价:', value: yuan(contract.currentMarketChangePrice), color: 'red'},
      ]}>
      {side === 'sale' && (
        <Actions
          small
          actions={[
            {when: mayChangePrice(can), text: '修改价格', look: 'hollow', run: editPrice},
            {
              when: maySeePriceRecord(can),
              text: '查看记录',
              look: 'plain',
              run: showRecord,
            },
          ]}
        />
      )}
    </Section>
  )
}

function PriceRecord({prices}: {prices: AccomPanyMarket[]}) {
  return (
    <ScrollView style={styles.record}>
      {prices.map(({sellerUserName, marketPrice, gmtCreate}, index) => (
        <Column key={index} gap={2} style={[styles.entry, Helpers.lineBelow]}>
          <Row>
            <Text size="large" color="word" fill lines={1}>
              {sellerUserName}
            </Text>
            <Money amount={marketPrice} size="regular" />
          </Row>
          <Text size="small" color="gray9">
            {gmtCreate}
          </Text>
        </Column>
      ))}
      {prices.length === 0 && <NotContent />}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  record: {height: 320},
  entry: {marginHorizontal: 16, paddingVertical: 12},
})
