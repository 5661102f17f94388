/*
 * Draws one posting as a card in a list, with its state, price, quantity and place taken from
 * cardFace. An auction is first asked for its part in a union, which can suppress the card or take
 * away its link and buttons. The buttons and the menu are chosen from the posting and the viewer's
 * rights, then turned into runnable actions by actionsOf. `onChanged` goes with them, and the fee
 * reminder calls it too once it has been silenced for good.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {DealState} from '@/Components/Deal/DealCard'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {Place} from '@/Components/Lot/Place'
import {run} from '@/Data/run'
import {Actions, TextButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {Column, Divider, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {Money} from '@/Kit/Money'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {Channel} from '@/Service/records/lot'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {navigator} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {isPresent} from '@/Utils/absent'
import {is, isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {cardButtons, detailOf, menuButtons, remindsOfTopUp} from '../buttons'
import {actionsOf} from '../deeds'
import type {PostingKind} from '../kinds'
import {cardFace, unionPart} from './cardFace'

type Props = {kind: PostingKind; posting: OwnPosting; onChanged: () => unknown}

/** Without `isSecure` it has no buttons. */
export function PostingCard({isSecure, ...props}: Props & {isSecure: boolean}) {
  // The rest is kept as one object so that it can be passed whole to CardButtons.
  const {kind, posting, onChanged} = props
  // Must stay above the early return below, as React needs the same hooks in the same order at
  // each render.
  const can = useCan()
  // Three outcomes count: `half` draws nothing, `none` is an ordinary card, and any other value
  // draws a card that cannot be opened and has no buttons.
  const union = kind.name === 'auction' ? unionPart(posting) : 'none'
  if (union === 'half') return null

  const {state, price, quantity, place} = cardFace(kind.name, posting)
  const detail = union === 'none' && detailOf(kind.name, posting, can)
  // The reminder does not depend on `isSecure` or on the union; only the buttons do. Without a
  // detail to open, `onPress` is undefined.
  return (
    <LinkCard
      onPress={detail ? () => navigator.open(detail) : undefined}
      foot={
        <>
          {remindsOfTopUp(posting, can) && <FeeReminder onSilenced={onChanged} />}
          {isSecure && union === 'none' && <CardButtons {...props} />}
        </>
      }>
      <Row wrap gap={5}>
        <MarketTag kind={kind} posting={posting} />
        <Text size="small" color="gray6" lines={1}>
          {`${kind.codeLabel}：${shown(posting[kind.keys.code])}`}
        </Text>
        {kind.name === 'listing' && isYes(posting.isAucChange) && <Tag text="变更" tone="red" />}
        <View style={styles.right}>
          <DealState state={state} />
        </View>
      </Row>
      <Divider />
      <GoodsLine goods={{...posting, goodsName: shown(posting.goodsName)}}>
        {isPresent(price) && <Money amount={price} per={posting.unitName} size="regular" unformatted />}
        <Row spread>
          <Text size="small" color="gray6">
            {quantity}
          </Text>
          <Place name={place} />
        </Row>
      </GoodsLine>
    </LinkCard>
  )
}

function MarketTag({kind: {markets, keys}, posting}: Omit<Props, 'onChanged'>) {
  if (!markets || !keys.channel) return null
  // Only direct purchase has a tag of its own; the other channels are shown as the mall.
  if (!is(posting[keys.channel], Channel.directPurchase)) return <Tag text={markets[Channel.mall]} />
  return <Tag text={markets[Channel.directPurchase]} tone="orange" />
}

function CardButtons({kind, posting, onChanged}: Props) {
  // These hooks and the state below come before the return for an empty row, so their order holds
  // when the buttons vanish.
  const [can, user] = [useCan(), useUser()]
  const [isMore, setMore] = useState(false)
  const menu = menuButtons(kind.name, posting, can)
  // `isMore` is passed on as well, so unfolding the menu can also change which buttons stand in
  // the row.
  const buttons = actionsOf(cardButtons(kind.name, posting, {user, can}, isMore), kind, posting, onChanged)
  // Leaves out the whole row when there is neither a menu nor a button.
  if (!menu && buttons.length === 0) return null

  const Arrow = isMore ? ChevronUp : ChevronDown
  // A button keeps the look it was given and is plain otherwise. In the menu the text is the key,
  // so no two entries may share one. There `run` is the entry's own action and hides the imported
  // function of that name.
  return (
    <>
      <Row gap={0}>
        {menu && (
          <Tap aria-expanded={isMore} onPress={() => setMore(!isMore)} style={styles.more}>
            <Text size="note" color="gray6">
              更多
            </Text>
            <Arrow size={14} color={Colors.gray6} />
          </Tap>
        )}
        <View style={Helpers.fill}>
          <Actions small actions={buttons.map(button => ({...button, look: button.look ?? 'plain'}))} />
        </View>
      </Row>
      {menu && isMore && (
        <Row wrap gap={20} style={styles.menu}>
          {actionsOf(menu, kind, posting, onChanged).map(({text, run}) => (
            <TextButton key={text} text={text} onPress={run} />
          ))}
        </Row>
      )}
    </>
  )
}

function FeeReminder({onSilenced}: {onSilenced: () => unknown}) {
  // Kept in this component alone: closing without the tick hides the reminder only until the card
  // is mounted anew.
  const [isRead, setRead] = useState(false)
  const [forGood, setForGood] = useState(false)
  if (isRead) return null

  async function close() {
    // Only a ticked box sends the request. If it fails, the reminder stays with its tick, and the
    // button can be pressed again.
    if (forGood && failed(await run(() => Api.Auction.closeInBackPayRemind()))) return
    setRead(true)
    // Comes last, after the request has succeeded. A plain close changes nothing on the platform,
    // so the list is not told.
    if (forGood) onSilenced()
  }

  return (
    <Column gap={0} style={styles.reminder}>
      <Text size="note" color="amber">
        请按合同总额补缴服务费
      </Text>
      <Row spread>
        <CheckBox title="不再提醒" checked={forGood} onChange={setForGood} />
        <TextButton text="我知道了" onPress={close} />
      </Row>
    </Column>
  )
}

/**
 * The margin of -6 above and below takes 12 off the height that the 更多 tap claims in its row,
 * while the tap itself keeps its full size.
 */
const styles = StyleSheet.create({
  right: {marginLeft: 'auto'},
  more: {height: Metrics.touch, marginVertical: -6, paddingRight: 6, flexDirection: 'row', alignItems: 'center'},
  menu: {paddingHorizontal: Metrics.gap, borderRadius: 8, backgroundColor: Colors.ground},
  reminder: {paddingTop: 10, paddingHorizontal: Metrics.gap, borderRadius: 8, backgroundColor: Colors.paleOrange},
})
