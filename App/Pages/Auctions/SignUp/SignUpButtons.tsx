import Hourglass from 'lucide-react-native/icons/hourglass'
import {StyleSheet} from 'react-native'
import {Button} from '@/Kit/Button'
import {choose, notice} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {AuctionDetail} from '@/Service/records/auction'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {signUpStanding} from './signUpRules'

/** Where the member's sign-up stands, for the row of buttons under a live auction. */
export function SignUpButtons({auction, signNow}: {auction: AuctionDetail; signNow: () => unknown}) {
  async function showReject() {
    const wanted = await choose([{label: '驳回原因', value: true}])
    if (wanted)
      await notice({title: '驳回原因', message: auction.auctionSignDTO?.buyerDepositApplyRemark, ok: '我知道啦'})
  }

  switch (signUpStanding(auction, useUser())) {
    case 'open':
      return <Button text="立即报名" onPress={signNow} style={styles.main} />
    case 'mainOnly':
      return <Barred text="请使用主账号报名" />
    case 'waiting':
      return <Button text="报名成功" disabled style={styles.main} />
    case 'inReview':
      return (
        <Row gap={6} style={[styles.main, styles.inReview]}>
          <Hourglass size={16} color={Colors.amber} />
          <Text size="large" color="word">
            报名待审核
          </Text>
        </Row>
      )
    case 'rejected':
      return (
        <>
          <Button text="重新报名" onPress={signNow} style={styles.main} />
          <Button text="更多" look="plain" onPress={showReject} />
        </>
      )
    default:
      return null
  }
}

/** In the place of a button that this account may not tap. */
export const Barred = ({text = '没有操作权限'}) => <Button text={text} disabled style={styles.main} />

const styles = StyleSheet.create({
  main: {flexGrow: 100},
  inReview: {height: Metrics.touch, justifyContent: 'center', borderRadius: 22, backgroundColor: Colors.ground},
})
