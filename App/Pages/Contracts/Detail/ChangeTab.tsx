import {StyleSheet, View} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import type {ContractChange} from '@/Service/records/contractDetail'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {type TabProps, useTabData} from './useTabData'

export function ChangeTab({side, contract}: TabProps) {
  const changes = useTabData(contract, () => Api.Contract.findContractChangeList({conId: contract.conId}))
  return (
    <>
      {side === 'sale' && <TitleComp text="变更列表" />}
      {changes.data?.length ? (
        <Card gap={0} style={styles.log}>
          {changes.data.map((change, index) => (
            <ChangeItem key={index} {...change} />
          ))}
        </Card>
      ) : (
        <Placeholder of={changes} empty="暂无内容" />
      )}
    </>
  )
}

function ChangeItem({createTime, description, remark}: ContractChange) {
  return (
    <Row gap={10} align="stretch">
      <Column gap={3} align="center">
        <View style={styles.dot} />
        <View style={styles.rule} />
      </Column>
      <Column gap={6} fill style={styles.entry}>
        <Text size="note" color="gray9">
          {createTime}
        </Text>
        <Row style={styles.box}>
          <Text color="word" fill style={styles.description}>
            {description}
          </Text>
          {remark ? <TextButton text="查看原因" onPress={() => notice({message: remark})} /> : null}
        </Row>
      </Column>
    </Row>
  )
}

const styles = StyleSheet.create({
  log: {paddingBottom: 0},
  dot: {width: 11, height: 11, marginTop: 3, borderRadius: 6, borderWidth: 2.5, borderColor: Colors.mainTone},
  rule: {flex: 1, width: 1, backgroundColor: Colors.border},
  entry: {paddingBottom: Metrics.padding},
  box: {paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground},
  description: {paddingVertical: 12},
})
