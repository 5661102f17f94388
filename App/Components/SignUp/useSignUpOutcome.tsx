/*
 * Shows a dialog about the sign-up when the auction screen is reached after paying. The route
 * parameter `souce` triggers an effect, which clears the parameter and then opens the dialog. The
 * title and note come from `outcomeOf`, given the auction and the stored margin way.
 */
import {useNavigation} from '@react-navigation/native'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import {useEffect, useEffectEvent} from 'react'
import {StyleSheet, View} from 'react-native'
import {Dialog} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {AuctionDetail} from '@/Service/records/auction'
import {useParams} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {outcomeOf} from './signUpRules'

/** Tells how a sign-up stands, once each time that an auction's screen is reached with `souce` "pay". */
export function useSignUpOutcome(auction: AuctionDetail) {
  // The key is spelled `souce` in the route's parameters too; reading and clearing must use the
  // same spelling.
  const {souce} = useParams<'AuctionCenterDetails'>()
  const navigation = useNavigation<{setParams: (params: object) => void}>()
  const due = souce === 'pay'
  const tell = useEffectEvent(() => {
    // Clearing the parameter turns `due` false again. Otherwise a second arrival with "pay" would
    // not change `due`, and the effect would stay silent.
    navigation.setParams({souce: undefined})
    showOutcome(auction)
  })
  // `tell` is an effect event, so it sees the auction of the latest render, while a reloaded
  // auction doesn't run the effect again.
  useEffect(() => {
    if (due) tell()
  }, [due])
}

async function showOutcome(auction: AuctionDetail) {
  // The stored way is read before it is deleted, so it counts for this one outcome and can't
  // colour a later one.
  const {title, note} = outcomeOf(auction, await Storage.get<number>('payMarginWay'))
  Storage.delete('payMarginWay')
  await sheet(
    close => (
      <Dialog actions={[{text: '我知道了', run: () => close()}]}>
        <Column align="center">
          <View style={[Helpers.center, styles.halo]}>
            <CircleCheck size={52} color={Colors.white} fill={Colors.green} />
          </View>
          <Text role="heading" size="regular" color="word" align="center" bold>
            {title}
          </Text>
          {note ? (
            <Text size="note" color="gray6" align="center">
              {note}
            </Text>
          ) : null}
        </Column>
      </Dialog>
    ),
    {place: 'center'},
  )
}

/**
 * The radius is half of 76, which makes the halo a circle.
 */
const styles = StyleSheet.create({
  halo: {width: 76, height: 76, marginBottom: 6, borderRadius: 38, backgroundColor: Colors.paleGreen},
})
