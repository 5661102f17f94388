import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {AddressCard} from '@/Components/Address/AddressCard'
import {Button, TextButton} from '@/Kit/Button'
import {DetailScreen} from '@/Kit/DetailScreen'
import {notice} from '@/Kit/dialogs'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {AddressFor} from '@/Service/records/address'
import {AuctionOf, MarginWay} from '@/Service/records/auction'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {navigator, useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {isCollected} from './confirmationRules'
import {signUpRows} from './signUpRows'
import {useSignUp} from './useSignUp'

const askToContactOffice = () =>
  notice({title: '请联系中台进行报名审核', message: `客服 ${Config.phone}`, ok: '确定', modal: false})

/** The five steps to an asset auction. An offline margin is registered here; an online one goes on to `SignUp`. */
export function AssetSignUp() {
  const params = useParams<'AssetSignUp'>()
  const {aucId = '', count = '', assetAucOfflineStatus, assetAucStatus} = params
  const {loaded, auction, amounts, addressLines, register, requote} = useSignUp(params, MarginWay.offline)
  if (!auction) return <DetailScreen title="报名支付" of={loaded} />

  const marginWay = Number(assetAucOfflineStatus)
  const offline = is(marginWay, MarginWay.offline)
  const shownCount = is(assetAucStatus, AuctionOf.asset) ? count : undefined

  async function confirmSign() {
    if (!(await askToContactOffice())) return
    if (offline) await register()
    else navigator.navigate('SignUp', {aucId, count})
  }

  return (
    <Page title="报名支付" scroll actions={[requote]}>
      <View>
        <Step number={1} title={`${is(marginWay, MarginWay.online) ? '线上' : '线下'}支付保证金`}>
          <Text color="word" bold>
            保证金信息
          </Text>
          <Rows rows={signUpRows(auction, amounts, {count: shownCount, offline})} />
          {offline && (
            <>
              <Divider />
              <Text color="word" bold>
                保证金支付说明
              </Text>
              <Text size="note" color="gray6">{`保证金支付说明：${shown(auction.buyerDepositDesc)}`}</Text>
            </>
          )}
        </Step>
        <Step number={2} title="下载并签署《竞买协议》">
          <Row>
            <Column fill gap={4}>
              <Text color="word" bold>
                竞买协议
              </Text>
              <Text size="note" color="gray6">
                请下载并签署竞买协议
              </Text>
            </Column>
            <TextButton text="下载协议" onPress={() => showToast('请前往PC端下载《竞买协议》')} />
          </Row>
        </Step>
        <Step number={3} title="确认报名申请">
          {/* The confirmation to which an online margin leads has a card of its own. */}
          {offline && auction && !isCollected(auction) && (
            <AddressCard {...addressLines} chooser={{type: AddressFor.assetSignUp, aucId, count}} />
          )}
          <Button text="确认报名申请" disabled={!amounts} onPress={confirmSign} />
        </Step>
        <Step number={4} title="联系中台审核">
          <Text color="word" selectable>{`客服 ${Config.phone}`}</Text>
        </Step>
        <Step number={5} last>
          <Text color="word">完成以上步骤后即可参与竞价</Text>
        </Step>
      </View>
    </Page>
  )
}

function Step({number, title, last, children}: {number: number; title?: string; last?: boolean; children: ReactNode}) {
  return (
    <Row gap={10} align="stretch">
      <Column gap={0} align="center">
        <Text size="small" color="white" align="center" bold style={styles.number}>
          {number}
        </Text>
        {!last && <View style={styles.line} />}
      </Column>
      <Column fill style={styles.content}>
        {title ? (
          <Text role="heading" size="large" color="word" bold>
            {title}
          </Text>
        ) : null}
        <Card>{children}</Card>
      </Column>
    </Row>
  )
}

const styles = StyleSheet.create({
  number: {width: 22, lineHeight: 22, borderRadius: 11, overflow: 'hidden', backgroundColor: Colors.mainTone},
  line: {flex: 1, width: 2, opacity: 0.2, backgroundColor: Colors.mainTone},
  content: {paddingBottom: 16},
})
