import {StyleSheet} from 'react-native'
import {ContractNumber} from '@/Components/Contract/ContractNumber'
import {ContractTags} from '@/Components/Contract/ContractTags'
import {Frozen} from '@/Components/Contract/Frozen'
import {Card, Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {Side} from '@/Service/records/common'
import {type Contract, ContractStatus, frozenStatus} from '@/Service/records/contract'
import {Colors} from '@/Theme/Colors'
import {isYes} from '@/Utils/codes'

const statusWords: Record<number, {text: string; color: keyof typeof Colors}> = {
  [ContractStatus.toStart]: {text: '进行中', color: 'mainTone'},
  [ContractStatus.delivering]: {text: '进行中', color: 'mainTone'},
  [ContractStatus.completed]: {text: '已结束', color: 'gray9'},
  [ContractStatus.ended]: {text: '已结束', color: 'gray9'},
  [ContractStatus.overdue]: {text: '已逾期', color: 'red'},
  [frozenStatus]: {text: '冻结', color: 'red'},
}

/** A band across the screen, or a `card` among others. */
export function Header({side, contract, card}: {side: Side; contract: Contract; card?: boolean}) {
  const word = statusWords[contract.status]
  const Frame = card ? Card : Column
  return (
    <Frame gap={6} style={!card && styles.header}>
      <Row>
        <ContractNumber conCode={contract.conCode} time={contract.gmtCreate} />
        {isYes(contract.freezeStatus) ? (
          <Frozen reasons={contract.freezeReasonList} />
        ) : (
          <Text size="large" color={word?.color} bold>
            {word?.text}
          </Text>
        )}
      </Row>
      <ContractTags contract={contract} variant={side} />
    </Frame>
  )
}

const styles = StyleSheet.create({
  header: {paddingHorizontal: 16, paddingTop: 12, paddingBottom: 6, backgroundColor: Colors.white},
})
