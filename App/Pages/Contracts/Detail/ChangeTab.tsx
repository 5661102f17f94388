import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {notice} from '@/Kit/dialogs'
import {Card, Row} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {Text} from '@/Kit/Text'
import {Timeline} from '@/Kit/Timeline'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import type {ContractChange} from '@/Service/records/contractDetail'
import {Colors} from '@/Theme/Colors'
import type {TabProps} from '../tabProps'

export function ChangeTab({side, contract}: TabProps) {
  const changes = useLoad({load: () => Api.Contract.findContractChangeList({conId: contract.conId})})
  return (
    <>
      {side === 'sale' && <TitleComp text="变更列表" />}
      {changes.data?.length ? (
        <Card>
          <Timeline
            newest="first"
            moments={changes.data.map(change => ({time: change.createTime, body: <ChangeItem {...change} />}))}
          />
        </Card>
      ) : (
        <Placeholder of={changes} empty="暂无内容" />
      )}
    </>
  )
}

function ChangeItem({description, remark}: ContractChange) {
  return (
    <Row style={styles.box}>
      <Text color="word" fill style={styles.description}>
        {description}
      </Text>
      {remark ? <TextButton text="查看原因" onPress={() => notice({message: remark})} /> : null}
    </Row>
  )
}

const styles = StyleSheet.create({
  box: {paddingHorizontal: 12, borderRadius: 8, backgroundColor: Colors.ground},
  description: {paddingVertical: 12},
})
