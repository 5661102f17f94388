import Phone from 'lucide-react-native/icons/phone'
import {StyleSheet} from 'react-native'
import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {phoneCall} from '@/Device/phoneCall'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {Rows} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {AuctionOf} from '@/Service/records/auction'
import type {Side} from '@/Service/records/common'
import type {Contract} from '@/Service/records/contract'
import {isTradingSubAccount} from '@/Service/records/standing'
import {Colors} from '@/Theme/Colors'
import {is, isYes} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {phrase, withUnit} from '@/Utils/words'

/** The goods, the totals and the other party. */
export function Summary({side, contract}: {side: Side; contract: Contract}) {
  const {price, count, unitName, projectName, username} = contract
  const quantity = is(contract.assetAucStatus, AuctionOf.asset) ? '' : phrase(' ×', withUnit(count, unitName))
  const total = <Money amount={contract.amount} size="regular" />
  return (
    <Card gap={12}>
      <GoodsLine goods={contract}>
        <Row wrap>
          <Text color="gray6">{yuan(price, {per: unitName}) + quantity}</Text>
          {isYes(contract.marketChangeStatus) && <FloatingPriceBadge />}
        </Row>
      </GoodsLine>
      <Divider />
      <Rows
        rows={[
          {label: '合同总额', value: total},
          {label: '实际交收量', value: withUnit(contract.deliverCount, unitName)},
          {label: '实际交收额', value: yuan(contract.deliverPrice)},
        ]}
      />
      <Divider />
      <Rows
        rows={[
          {when: projectName, label: '项目名称', value: projectName},
          {
            when: side === 'sale' && username,
            label: isTradingSubAccount(contract) ? '子账号' : '交易员',
            value: username,
          },
          side === 'buy'
            ? {label: '卖方会员', value: <Party name={contract.partyAName} phone={contract.partyAUserPhone} />}
            : {label: '买方会员', value: <Party name={contract.partyBName} phone={contract.partyBUserPhone} />},
        ]}
      />
    </Card>
  )
}

function Party({name, phone}: {name: string; phone?: string}) {
  return (
    <Tap onPress={() => phone && phoneCall(phone)} hitSlop={12} style={styles.party}>
      <Text color="word" style={{flexShrink: 1}}>
        {name}
      </Text>
      <Phone size={15} color={Colors.mainTone} />
    </Tap>
  )
}

const styles = StyleSheet.create({party: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 6}})
