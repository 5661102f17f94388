/*
 * Shows the result of an application in a bottom sheet and hands the user's choice back as a
 * promise. The caller's `Outcome` is spread into the sheet's props together with `close`, and
 * whatever `close` receives decides the answer. The look depends on `rejected` alone, while the
 * text and the reason each appear when they are filled.
 */
import Check from 'lucide-react-native/icons/check'
import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import X from 'lucide-react-native/icons/x'
import {StyleSheet, View} from 'react-native'
import {Button, IconButton} from '@/Kit/Button'
import {Gradient} from '@/Kit/Gradient'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column} from '@/Kit/Layout'
import {type Close, sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

export type Outcome = {title: string; text?: string; rejected?: boolean; reason?: string; button: string}

/** Tells in a bottom sheet what has become of an application; true when its button was tapped. */
export async function showOutcome(outcome: Outcome) {
  // The main button closes with true and the cross closes with no value. Comparing with true turns
  // the second case into false, so callers get a plain boolean.
  return (await sheet<true>(close => <OutcomeSheet {...outcome} close={close} />)) === true
}

const looks = {
  good: {Icon: Check, ground: Colors.paleBlue, from: Colors.brightBlue, to: Colors.deepBlue},
  bad: {Icon: TriangleAlert, ground: Colors.paleOrange, from: Colors.orange, to: Colors.red},
}

function OutcomeSheet({title, text, rejected, reason, button, close}: Outcome & {close: Close<true>}) {
  // A missing `rejected` counts as good news: the check mark on blue. A `reason` does not switch
  // the look by itself.
  const {Icon, ground, from, to} = looks[rejected ? 'bad' : 'good']
  return (
    <Column gap={20} style={styles.sheet}>
      <Gradient from={ground} to={Colors.white} vertical />
      <View style={[Helpers.center, styles.emblem]}>
        <Gradient from={from} to={to} />
        <View>
          <Icon size={44} strokeWidth={2.4} color={Colors.white} />
        </View>
      </View>
      <Column gap={6}>
        <LayerTitle text={title} />
        {text ? (
          <Text color="gray6" align="center">
            {text}
          </Text>
        ) : null}
      </Column>
      {reason ? (
        <View style={styles.reason}>
          <Text color="deepRed">驳回原因：{reason}</Text>
        </View>
      ) : null}
      <Button text={button} onPress={() => close(true)} style={styles.button} />
      <View style={styles.close}>
        <IconButton icon={X} label="关闭" color="gray9" onPress={() => close()} />
      </View>
    </Column>
  )
}

/**
 * `overflow: 'hidden'` clips the gradients to the rounded shapes; the emblem is a circle because
 * its radius 44 is half of 88. The top padding of 52 leaves room for the cross, which lies outside
 * the column's flow.
 */
const styles = StyleSheet.create({
  sheet: {padding: 16, paddingTop: 52, borderTopLeftRadius: 16, borderTopRightRadius: 16, overflow: 'hidden'},
  emblem: {width: 88, height: 88, borderRadius: 44, alignSelf: 'center', overflow: 'hidden'},
  reason: {padding: 12, borderRadius: 8, backgroundColor: Colors.paleRed},
  button: {marginTop: 16},
  close: {position: 'absolute', top: 4, right: 4},
})
