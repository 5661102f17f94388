/*
 * Asks the member to choose one of several accounts, in a sheet that is awaited like a function
 * call. `selectAccount` hands the sheet's `close` to the list as `onConfirm`, so the username of
 * the tapped row becomes the answer that the caller receives.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Crown from 'lucide-react-native/icons/crown'
import {ScrollView, StyleSheet, View} from 'react-native'
import {Column} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {BoundAccount} from '@/Service/records/login'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** Which of the accounts that share a mobile number is to be logged in; nothing when the user backs out. */
export const selectAccount = (accounts: BoundAccount[]) =>
  sheet<string>(close => <SelectAccount accounts={accounts} onConfirm={close} />, {title: '选择账户'})

/**
 * A row without a username shows a toast and leaves the sheet open; confirming an empty name would
 * look to `useLogin` like backing out. As the name can be missing it can't serve as the key
 * either, so rows are keyed by position, which holds while the list keeps its order.
 */
function SelectAccount({accounts, onConfirm}: {accounts: BoundAccount[]; onConfirm: (username: string) => void}) {
  return (
    <>
      <Text size="note" color="gray6" align="center">
        您的手机号绑定多个渡鸥网账户,请选择登录账户:
      </Text>
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {accounts.map(({username, entLogoUrl, premiumMemberFlag, loginTime}, index) => (
          <Tap
            key={index}
            onPress={() => (username ? onConfirm(username) : showToast('请选择账户'))}
            style={styles.row}>
            <View>
              <Picture url={entLogoUrl} standIn="head" size={46} radius={23} />
              {premiumMemberFlag ? (
                <View role="img" aria-label="高级会员" style={[Helpers.center, styles.badge]}>
                  <Crown size={10} color={Colors.gold} fill={Colors.gold} />
                </View>
              ) : null}
            </View>
            <Column fill gap={2}>
              <Text size="regular" color="word" bold lines={1}>
                {username}
              </Text>
              <Text size="small" color="gray9" lines={1}>
                上次登录时间：{loginTime}
              </Text>
            </Column>
            <ChevronRight size={18} color={Colors.disabled} />
          </Tap>
        ))}
      </ScrollView>
    </>
  )
}

/**
 * The list takes at least 260 and at most 460 in height, and longer lists scroll within that. The
 * badge is placed against the box around the 46 wide picture: with `right: -4` and a width of 20
 * it spans 30 to 50 across, so it overlaps the picture's lower right corner and sticks out a
 * little.
 */
const styles = StyleSheet.create({
  list: {minHeight: 260, maxHeight: 460},
  rows: {padding: 16, gap: Metrics.gap},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Metrics.gap,
    padding: Metrics.padding,
    borderRadius: Metrics.radius,
    backgroundColor: Colors.ground,
  },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -3,
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: Colors.white,
    backgroundColor: Colors.paleGold,
  },
})
