import {ScrollView, StyleSheet, View} from 'react-native'
import {validUntil} from '@/Components/Premium/validUntil'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {Card, Column, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {PremiumEntry} from '@/Service/records/user'
import {navigator} from '@/State/navigator'
import {Metrics} from '@/Theme/Metrics'
import {isYes} from '@/Utils/codes'
import {Benefits, gold, Holder, NightBar, night} from './parts'
import {termOf} from './purchaseRules'

const renew = () => navigator.navigate('PremiumUserPay', {type: PremiumEntry.renewal})

export function UserCenterRecord() {
  const loaded = useLoad({load: () => Api.PremiumUser.queryMemberRecord({})})
  const record = loaded.data
  const renewable = isYes(record?.renewStatus)
  const term = record && termOf(record)
  return (
    <Page
      actions={[
        {text: '立即续费', look: 'solid', when: renewable, run: renew},
        {text: '订单记录', look: 'hollow', run: () => navigator.navigate('DetailsRecord')},
      ]}>
      <ScrollView>
        <View style={styles.header}>
          <Gradient {...night} />
          <NightBar title="会员中心" />
          <Row style={styles.holder}>
            <Holder />
            {term ? <Tag text={term} tone="gold" /> : null}
          </Row>
        </View>
        <Column gap={Metrics.gap} style={styles.cards}>
          <Card style={styles.membership}>
            <Gradient {...gold} />
            <Row>
              <Column gap={4} fill>
                <Text size="title" bold style={styles.onGold}>
                  渡鸥网高级会员
                </Text>
                <Text size="note" style={styles.onGold}>
                  {validUntil(record)}
                </Text>
              </Column>
              {renewable && <Button text="立即续费" look="plain" small onPress={renew} />}
            </Row>
          </Card>
          {loaded.failure && <Placeholder of={loaded} />}
          <Benefits />
        </Column>
      </ScrollView>
    </Page>
  )
}

const styles = StyleSheet.create({
  header: {paddingBottom: 64},
  holder: {paddingHorizontal: 20, paddingTop: 8},
  cards: {marginTop: -56, padding: Metrics.gap},
  membership: {padding: 20},
  onGold: {color: '#5C3B0A'},
})
