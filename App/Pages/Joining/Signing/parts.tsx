import {StyleSheet, View} from 'react-native'
import {useEachAnswer} from '@/Data/useEachAnswer'
import {TextButton} from '@/Kit/Button'
import {Tick} from '@/Kit/CheckBox'
import {Card, Row} from '@/Kit/Layout'
import {NewStepBar} from '@/Kit/StepBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {Step} from '@/Service/records/applications'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import type {Application, Flow} from './flow'

/** A step that is over, be it on another phone, makes way for the one that is due. */
export function useStep({moveOn, exit}: Flow, at: Step, application?: Application) {
  useEachAnswer(application, now => {
    const to = moveOn(at, now)
    if (to !== 'stay') exit(...(to ? [to] : []))
  })
}

const steps = ['填写申请', '签署协议', '平台审核'] as const

export function Steps({at}: {at: (typeof steps)[number]}) {
  return (
    <Card>
      <NewStepBar stepData={steps} stepStatus={steps.indexOf(at)} />
    </Card>
  )
}

export function PermissionsLine() {
  return (
    <Row gap={4} style={styles.line}>
      <Text color="gray6">{'如需开通权限请前往 '}</Text>
      <TextButton text="会员权限" onPress={() => navigator.navigate('ApplyJurisdictionIndex')} />
    </Row>
  )
}

/** One way of signing. Without `onChoose` it is the one that has been fixed. */
export function WayBox({text, chosen = true, onChoose}: {text: string; chosen?: boolean; onChoose?: () => void}) {
  return (
    <Tap
      role="radio"
      aria-checked={chosen}
      disabled={!onChoose}
      onPress={onChoose}
      style={[styles.box, chosen && onChoose && styles.chosen]}>
      <View style={!onChoose && styles.fixed}>
        <Tick checked={chosen} />
      </View>
      <Text color={chosen && onChoose ? 'mainTone' : 'word'}>{text}</Text>
    </Tap>
  )
}

const styles = StyleSheet.create({
  line: {marginVertical: -6},
  box: {
    flexGrow: 1,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.ground,
    backgroundColor: Colors.ground,
  },
  fixed: {opacity: 0.4},
  chosen: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
