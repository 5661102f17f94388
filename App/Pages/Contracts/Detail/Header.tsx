import Copy from 'lucide-react-native/icons/copy'
import {StyleSheet} from 'react-native'
import {ContractTags} from '@/Components/Contract/ContractTags'
import {Frozen} from '@/Components/Contract/Frozen'
import {copyText} from '@/Kit/copyText'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus} from '@/Service/records/contract'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {isYes} from '@/Utils/codes'

const statusWords: Record<number, {text: string; color: keyof typeof Colors}> = {
  [ContractStatus.toStart]: {text: '进行中', color: 'mainTone'},
  [ContractStatus.delivering]: {text: '进行中', color: 'mainTone'},
  [ContractStatus.completed]: {text: '已结束', color: 'gray9'},
  [ContractStatus.ended]: {text: '已结束', color: 'gray9'},
  [ContractStatus.overdue]: {text: '已逾期', color: 'red'},
}

export function Header({side, contract}: {side: Side; contract: Contract}) {
  const word = statusWords[contract.status]
  return (
    <Column gap={6} style={styles.header}>
      <Row>
        <Tap onPress={() => copyText(contract.conCode)} style={[Helpers.fill, styles.code]}>
          <Row gap={6}>
            <Text size="large" color="word" bold lines={1}>
              合同编号:{contract.conCode}
            </Text>
            <Copy size={13} color={Colors.mainTone} />
          </Row>
          <Text size="small" color="gray9">
            {contract.gmtCreate}
          </Text>
        </Tap>
        {isYes(contract.freezeStatus) ? (
          <Frozen reasons={contract.freezeReasonList} />
        ) : (
          <Text size="large" color={word?.color} bold>
            {word?.text}
          </Text>
        )}
      </Row>
      <ContractTags contract={contract} variant={side} />
    </Column>
  )
}

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingTop: 12, paddingBottom: 6, backgroundColor: Colors.white},
  code: {minHeight: 44, gap: 3},
})
