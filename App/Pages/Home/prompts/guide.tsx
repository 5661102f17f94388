/*
 * Lists the steps towards trading in a modal prompt and gives the screen of the one tapped.
 * guideSteps works out the states from the user and the bank address. A state is either a word or
 * a Destination, and the latter both marks the step as open and serves as its target: the tap
 * passes it to close, which ends the prompt with it. The cross, or the end of the visit, gives
 * undefined instead.
 */
import Check from 'lucide-react-native/icons/check'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Compass from 'lucide-react-native/icons/compass'
import X from 'lucide-react-native/icons/x'
import {ScrollView, StyleSheet, View} from 'react-native'
import {h5Address} from '@/Components/Web/h5Address'
import {IconButton} from '@/Kit/Button'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {UserInfo} from '@/Service/records/user'
import type {Destination} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {PromptHead, prompt} from './prompt'
import {guideSteps, type StepState} from './rules'

/** The way from registering to trading. Gives the screen of the step that the member chose. */
export function showGuide(visit: AbortSignal, user: UserInfo) {
  const bankUrl = h5Address('bank/sign', {payCenterComNo: user.payCenterComNo ?? ''}, 'h5HttpsUrl')
  const {entry, bank, permission} = guideSteps(user, bankUrl)
  // The bank step is left out when guideSteps gives no state for it. The numbers follow the
  // position in this list, so the trading permission is then step 3 instead of 4.
  const steps = [
    {title: '注册账号', text: '成为渡鸥网会员', state: 'done' as const},
    {title: '认证入市', text: '提交资质，签署协议', state: entry},
    ...(bank ? [{title: '银行签约', text: '开通资金账户', state: bank}] : []),
    {title: '交易权限', text: '申请买卖权限', state: permission},
  ]
  return prompt<Destination>(
    visit,
    close => (
      <>
        <PromptHead paint="navy" icon={Compass} title="新手指引" text="完成以下步骤，即可开始交易" />
        <View style={styles.close}>
          <IconButton icon={X} label="关闭" color="white" size={20} onPress={() => close()} />
        </View>
        <ScrollView contentContainerStyle={styles.steps}>
          {steps.map((step, index) => (
            <Step key={step.title} {...step} number={index + 1} onOpen={close} />
          ))}
        </ScrollView>
      </>
    ),
    {modal: true},
  )
}

type StepProps = {number: number; title: string; text: string; state: StepState; onOpen: (screen: Destination) => void}

/**
 * Keyed by the word states, plus open, which stands for any state that is a Destination.
 */
const looks = {
  done: {word: '已完成', color: 'green', ground: Colors.ground},
  open: {word: '去完成', color: 'mainTone', ground: Colors.paleBlue},
  ahead: {word: '待完成', color: 'gray9', ground: Colors.ground},
} as const

function Step({number, title, text, state, onOpen}: StepProps) {
  // An object is a Destination, so this test tells an open step from a finished or a later one. It
  // also narrows the type of state, both for the lookup below and for the call to onOpen.
  const isOpen = typeof state === 'object'
  const {word, color, ground} = looks[isOpen ? 'open' : state]
  const picture = (
    <Row gap={10} style={[styles.step, {backgroundColor: ground}]}>
      <View style={[Helpers.center, styles.number, {backgroundColor: Colors[color]}]}>
        {state === 'done' ? (
          <Check size={15} strokeWidth={3} color={Colors.white} />
        ) : (
          <Text color="white" bold>
            {number}
          </Text>
        )}
      </View>
      <Column fill gap={0}>
        <Text size="large" color="word" bold>
          {title}
        </Text>
        <Text size="small" color="gray9" lines={1}>
          {text}
        </Text>
      </Column>
      <Row gap={0}>
        <Text size="note" color={color} bold={isOpen}>
          {word}
        </Text>
        {isOpen && <ChevronRight size={15} color={Colors[color]} />}
      </Row>
    </Row>
  )
  // Only an open step can be tapped; the others are the same picture without a tap target.
  return isOpen ? <Tap onPress={() => onOpen(state)}>{picture}</Tap> : picture
}

/**
 * The cross is taken out of the flow and comes after the head, so it lies over the picture's upper
 * right corner without pushing the steps down.
 */
const styles = StyleSheet.create({
  close: {position: 'absolute', top: -4, right: -4},
  steps: {padding: 16, gap: 10},
  step: {padding: 12, borderRadius: 10},
  number: {width: 26, height: 26, borderRadius: 13},
})
