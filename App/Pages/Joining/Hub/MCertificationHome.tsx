/*
 * Shows the certification hub, with rows for the qualification, the market entry and, where
 * allowed, giving up the certification. `loadHub` delivers the records, and the functions of
 * `hubRules` turn them into the rows' lines and target screens. Each answer also brings up its
 * notices and, if the server's flag asks for it before a qualification exists, a tour of the first
 * two rows. Removal goes one of two ways: a request on a screen of its own, or an early removal
 * confirmed here, after which the hub may be loaded again.
 */
import type {LucideIcon} from 'lucide-react-native'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import IdCard from 'lucide-react-native/icons/id-card'
import ShieldOff from 'lucide-react-native/icons/shield-off'
import Store from 'lucide-react-native/icons/store'
import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {applyWithFace} from '@/Components/Confirm/operators'
import type {Verdict} from '@/Components/Documents/ReviewState'
import type {Anchor} from '@/Components/Guide/showCoachMark'
import {showCoachTour} from '@/Components/Guide/showCoachTour'
import {h5Address} from '@/Components/Web/h5Address'
import {useEachAnswer} from '@/Data/useEachAnswer'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {confirm} from '@/Kit/dialogs'
import {Card, Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {Reminder} from '@/Service/records/centre'
import {FacePurpose} from '@/Service/records/confirmations'
import {isUpdatePending, QualificationStatus} from '@/Service/records/qualification'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is, isYes} from '@/Utils/codes'
import {showOutcome} from '../showOutcome'
import {
  entryLine,
  entryScreen,
  type Hub,
  isQualified,
  type Notice,
  qualificationLine,
  qualificationScreen,
  removalLine,
  removalWay,
} from './hubRules'
import {loadHub} from './loadHub'

/**
 * Rows and tour share these entries, so both show the same icon and title. `Step` makes no use of
 * `text`, which serves the tour alone.
 */
const steps = {
  qualification: {
    Icon: IdCard,
    title: '提交资质',
    text: '第一步：拍照上传证件，平台自动识别信息，人脸识别后提交审核。',
  },
  entry: {Icon: Store, title: '申请入市', text: '第二步：资质通过后签署入市协议，审核通过即成为认证会员。'},
  removal: {Icon: ShieldOff, title: '解除认证'},
}

/** The member's one entry into certification. */
export function MCertificationHome() {
  const loaded = useLoad({load: loadHub})
  // Until the first answer the rule gets an empty hub, and it is asked anew at each render, so the
  // way follows both the loaded user and the rights.
  const way = removalWay(loaded.data ?? {}, useCan())
  // Needed only for the line of the request row, so it is not loaded for the early way; until it
  // answers, that row stands with its title alone.
  const removal = useLoad({
    load: () => Api.MemberInfo.queryQualificationRemoveInfo({}),
    enabled: way === 'request',
    quiet: true,
  })
  // The tour points at these views. `collapsable={false}` on them keeps Android from flattening
  // them away, which would leave the ref without a native view to measure.
  const qualificationRow = useRef<Anchor>(null)
  const entryRow = useRef<Anchor>(null)

  useEachAnswer(loaded.data, answer => {
    // `announce` is not awaited, so a second notice does not wait for the member's reply to the
    // first.
    for (const notice of answer.notices) announce(notice, answer)
    if (!isYes(answer.info?.operateNotifyFlag) || !is(answer.info?.status, QualificationStatus.none)) return
    // The spots are drawn apart from the rows, so their props have to repeat what `rowsOf` shows:
    // no arrow on the first, the entry line on the second.
    showCoachTour(Reminder.certification, [
      {...steps.qualification, anchor: qualificationRow.current, spot: <Step {...steps.qualification} arrow={false} />},
      {...steps.entry, anchor: entryRow.current, spot: <Step {...steps.entry} line={entryLine(answer)} />},
    ])
  })

  function rowsOf(hub: Hub) {
    // A pending update adds both the dot and the arrow. Without one the row has no arrow, yet a
    // tap still opens its screen.
    const isDue = isUpdatePending(hub.info?.updateFlag)
    return (
      <>
        <View ref={qualificationRow} collapsable={false}>
          <Tap onPress={() => navigator.open(qualificationScreen(hub))}>
            <Step {...steps.qualification} line={qualificationLine(hub)} dot={isDue} arrow={isDue} />
          </Tap>
        </View>
        <View ref={entryRow} collapsable={false}>
          <Tap onPress={() => toApplyMarket(hub)}>
            <Step {...steps.entry} line={entryLine(hub)} />
          </Tap>
        </View>
        {way === 'request' && (
          <Tap onPress={() => toRemoval(hub)}>
            <Step {...steps.removal} line={removalLine(removal.data)} />
          </Tap>
        )}
        {way === 'early' && (
          <Tap onPress={async () => (await removeEarly()) && loaded.reload()}>
            <Step {...steps.removal} />
          </Tap>
        )}
      </>
    )
  }

  return (
    <DetailScreen title="会员认证" of={loaded}>
      {rowsOf}
    </DetailScreen>
  )
}

function toApplyMarket(hub: Hub) {
  if (!isQualified(hub)) return showToast('请先提交资质')
  // Undefined where no screen serves the member, for instance when the user is neither enterprise
  // nor person; the tap then opens nothing.
  const screen = entryScreen(hub)
  if (screen) navigator.open(screen)
}

function toRemoval({user}: Hub) {
  // The removal screen opens only for a user with an `idNo`; others are told to have their
  // qualification updated first.
  if (user?.idNo) navigator.navigate('SubmitQualificationRemove')
  else showToast('您的账户暂无法解除认证，请联系客服更新资质后再进行解除')
}

/**
 * `leadsTo` is split off so that `showOutcome` gets only what it displays. A falsy answer from it
 * ends here, without leading anywhere.
 */
async function announce({leadsTo, ...notice}: Notice, hub: Hub) {
  if (!(await showOutcome(notice))) return
  // Goes through `toApplyMarket`, so the check of the qualification and the choice of the screen
  // hold here as for a tap on the row.
  if (leadsTo === 'entry') return toApplyMarket(hub)
  if (leadsTo === 'form') return navigator.navigate('SubmitQualificationIndex')
  // Only `bank` is left at this point.
  const Bankurl = h5Address('bank/sign', {payCenterComNo: hub.user?.payCenterComNo}, 'h5HttpsUrl')
  navigator.navigate('BankCertification', {Bankurl})
}

/**
 * The caller loads the hub again on a truthy result; a declined confirmation gives false, so
 * nothing is sent and nothing is reloaded.
 */
async function removeEarly() {
  const message = (
    <>
      <Text size="large" color="word" align="center">
        是否确认解除资质认证？
      </Text>
      <Column gap={2}>
        <Text size="note" color="gray6">
          注意：
        </Text>
        <Text size="note" color="gray6">
          1、确保您已与平安银行解约，账户内无任何遗留款项
        </Text>
      </Column>
    </>
  )
  if (!(await confirm({title: '解除认证', message, cautious: true, okFirst: false, modal: false}))) return false
  return applyWithFace('申请', FacePurpose.earlyRemoval, () => Api.MemberInfo.subQualificationRemoveApply(), {
    done: '操作成功',
  })
}

type StepProps = {Icon: LucideIcon; title: string; line?: Verdict; dot?: boolean; arrow?: boolean}

/**
 * Serves both as a row and as the tour's picture of that row, so it handles no press itself: the
 * rows wrap it in `Tap`.
 */
function Step({Icon, title, line, dot, arrow = true}: StepProps) {
  return (
    <Card>
      <Row gap={12}>
        <View style={[Helpers.center, styles.emblem]}>
          <Icon size={26} strokeWidth={1.7} color={Colors.mainTone} />
        </View>
        <Column gap={2} fill>
          <Text size="regular" color="word" bold>
            {title}
          </Text>
          {line && (
            <Text size="note" color={line.color}>
              {line.text}
            </Text>
          )}
        </Column>
        {dot && <View role="img" aria-label="待更新" style={styles.dot} />}
        {arrow && <ChevronRight size={18} color={Colors.disabled} />}
      </Row>
    </Card>
  )
}

/**
 * The dot's negative margin draws the arrow closer: of the row's gap of 12, 4 remain between them.
 */
const styles = StyleSheet.create({
  emblem: {width: 52, height: 52, borderRadius: 14, backgroundColor: Colors.paleBlue},
  dot: {width: 8, height: 8, marginRight: -8, borderRadius: 4, backgroundColor: Colors.red},
})
