import {useNavigation} from '@react-navigation/native'
import CircleCheck from 'lucide-react-native/icons/circle-check'
import {useEffect, useEffectEvent, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Dialog} from '@/Kit/dialogs'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column} from '@/Kit/Layout'
import {Sheet, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import type {AuctionDetail} from '@/Service/records/auction'
import {useParams} from '@/State/navigator'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {marketOutcomeOf, outcomeOf} from './signUpRules'

function useReturnFromSignUp() {
  const {souce} = useParams<'AuctionCenterDetails' | 'SuperMarketAucDetail'>()
  const navigation = useNavigation<{setParams: (params: object) => void}>()
  return {due: souce === 'pay', settle: () => navigation.setParams({souce: undefined})}
}

/** Tells how a sign-up stands, once each time that an auction's screen is reached with `souce` "pay". */
export function useSignUpOutcome(auction: AuctionDetail) {
  const {due, settle} = useReturnFromSignUp()
  const tell = useEffectEvent(() => {
    settle()
    showOutcome(auction)
  })
  useEffect(() => {
    if (due) tell()
  }, [due])
}

async function showOutcome(auction: AuctionDetail) {
  const {title, note} = outcomeOf(auction, await Storage.get<number>('payMarginWay'))
  Storage.delete('payMarginWay')
  await sheet(close => <Outcome title={title} note={note} onRead={() => close()} />, {place: 'center'})
}

/** The same in the direct-purchase market, where it comes again with each load of the auction until it was read. */
export function MarketSignUpOutcome({auction}: {auction: AuctionDetail}) {
  const {due, settle} = useReturnFromSignUp()
  const [putOffFor, setPutOffFor] = useState<AuctionDetail>()
  if (!due || putOffFor === auction) return null
  return (
    <Sheet place="center" onClose={() => setPutOffFor(auction)}>
      <Outcome {...marketOutcomeOf(auction)} onRead={settle} />
    </Sheet>
  )
}

function Outcome({title, note, onRead}: {title: string; note?: string; onRead: () => void}) {
  return (
    <Dialog actions={[{text: '我知道了', run: onRead}]}>
      <Column align="center">
        <View style={[Helpers.center, styles.halo]}>
          <CircleCheck size={52} color={Colors.white} fill={Colors.green} />
        </View>
        <LayerTitle text={title} />
        {note ? (
          <Text size="note" color="gray6" align="center">
            {note}
          </Text>
        ) : null}
      </Column>
    </Dialog>
  )
}

const styles = StyleSheet.create({
  halo: {width: 76, height: 76, marginBottom: 6, borderRadius: 38, backgroundColor: Colors.paleGreen},
})
