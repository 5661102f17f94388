/*
 * Lists the functions open to this viewer as menu rows and can point a new member to one of them
 * with a coach mark. `guideFor` picks the row from the labels on show, and `useGuide` returns a
 * ref that is attached to that row alone. Once the page has settled and the screen is in focus,
 * the hook scrolls to the row and shows the mark. The answer is remembered on the device, and an
 * opt-out is also sent to the server.
 */
import {useEffect, useEffectEvent, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {type Anchor, showCoachMark} from '@/Components/Guide/showCoachMark'
import {run} from '@/Data/run'
import {Card} from '@/Kit/Layout'
import {MenuRow} from '@/Kit/MenuRow'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {isUpdatePending} from '@/Service/records/qualification'
import {useFocused} from '@/State/focus'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {functionEntries, type Viewer} from './entries'
import {follow} from './follow'
import {rowIcon} from './icons'
import {guideFor} from './standing'

type Props = {
  viewer: Viewer
  updateFlag?: number
  /** The page has loaded, so its rows no longer move. */
  settled: boolean
  /**
   * Must resolve when the scrolling is over, as the mark is placed at the row right after it.
   */
  scrollTo: (row: Anchor) => Promise<void>
}

/** The list "常用功能", and the guide that points a new member to one of its rows. */
export function Functions({viewer, updateFlag, settled, scrollTo}: Props) {
  const entries = functionEntries(viewer)
  const labels = entries.map(({label}) => label)
  // Waits for `settled`, because rows that still move would leave the mark pointing at the wrong
  // place.
  const guide = viewer.user && viewer.premiumOffered && settled ? guideFor(viewer.user, labels) : undefined
  const anchor = useGuide(guide, scrollTo)
  // `collapsable={false}` keeps Android from dropping the plain wrapper view, which the ref needs
  // in order to find the row on screen.
  return (
    <Card rows>
      <View style={styles.title}>
        <TitleComp text="常用功能" />
      </View>
      {entries.map(({label, to}) => (
        <View key={label} ref={label === guide?.row ? anchor : undefined} collapsable={false}>
          <MenuRow
            title={label}
            Icon={rowIcon(label)}
            detail={
              label === '会员认证' &&
              isUpdatePending(updateFlag) && <View role="img" aria-label="待更新" style={styles.dot} />
            }
            onPress={() => follow(viewer, to)}
          />
        </View>
      ))}
    </Card>
  )
}

/** Shows the guide once in the screen's life; its button ends all guides on this device. Gives the ref for its row. */
function useGuide(guide: ReturnType<typeof guideFor>, scrollTo: Props['scrollTo']) {
  const anchor = useRef<Anchor>(null)
  // A ref and not state: it must outlive renders, but changing it need not cause one.
  const shown = useRef(false)
  // Turns false as soon as the screen loses focus, which ends the turn in the effect below.
  const due = useFocused() && Boolean(guide)

  // As an effect event it sees the latest guide without making the effect run again. `turn` is an
  // object so that the cleanup can end a call that is still waiting.
  const show = useEffectEvent(async (turn: {over: boolean}) => {
    const row = anchor.current
    if (!guide || !row || shown.current || (await Storage.get('mineShowGuide'))) return
    await scrollTo(row)
    // Focus may be lost during the scrolling. Leaving before `shown` is set lets the guide try
    // again at the next focus.
    if (turn.over) return
    // Set before waiting for the answer, so that a return to the screen meanwhile does not open a
    // second mark.
    shown.current = true
    const Icon = rowIcon(guide.row)
    const spot = (
      <Card rows>
        <MenuRow title={guide.row} Icon={Icon} />
      </Card>
    )
    const answer = await showCoachMark(row, {Icon, title: guide.title, text: guide.text, spot, optOut: true})
    // Without an answer nothing is stored, so the guide may come again when the screen is next
    // mounted.
    if (!answer) return
    Storage.set('mineShowGuide', 1)
    // Only an opt-out reaches the server, under the reminder that belongs to this guide.
    if (answer.optedOut) await run(() => Api.MemberInfo.editNotifyFlag({bizType: guide.reminder}))
  })

  // Each run gets its own `turn`, so a cleanup ends its own call and not a later one.
  useEffect(() => {
    const turn = {over: false}
    if (due) show(turn)
    return () => {
      turn.over = true
    }
  }, [due])
  return anchor
}

const styles = StyleSheet.create({
  title: {paddingTop: Metrics.padding, paddingBottom: 4},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: Colors.red},
})
