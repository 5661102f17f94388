import ChevronsRight from 'lucide-react-native/icons/chevrons-right'
import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {shown} from '@/Utils/words'
import {Column, Row} from './Layout'
import {Text} from './Text'
import {useSaid} from './useSaid'

/** `stepStatus` is the index of the current step. */
type Props = {stepData: readonly string[]; stepStatus: number}

/** For a screen reader the bar is one thing, which says what the drawing shows. */
function useSpokenStep({stepData, stepStatus}: Props) {
  const name = `第${stepStatus + 1}步，共${stepData.length}步：${shown(stepData[stepStatus])}`
  useSaid(name)
  return {accessible: true, role: 'group', 'aria-label': name} as const
}

/** Dots joined by lines, with the labels below. */
export function StepBar(props: Props) {
  const {stepData, stepStatus} = props
  const paint = (index: number) => ({backgroundColor: index <= stepStatus ? Colors.mainTone : Colors.paleBlue})
  return (
    <Row gap={0} align="flex-start" {...useSpokenStep(props)}>
      {stepData.map((label, index) => (
        <Column key={label} gap={6} fill>
          <Row gap={0} style={styles.track}>
            <View style={[styles.line, index > 0 && paint(index)]} />
            <View style={index === stepStatus ? styles.currentDot : [styles.dot, paint(index)]} />
            <View style={[styles.line, index < stepData.length - 1 && paint(index + 1)]} />
          </Row>
          <Text size="small" align="center" color={index === stepStatus ? 'word' : 'gray9'}>
            {label}
          </Text>
        </Column>
      ))}
    </Row>
  )
}

/** Numbered steps joined by arrows. More than three have room only with their labels below. */
export function NewStepBar(props: Props) {
  const {stepData, stepStatus} = props
  const Step = stepData.length > 3 ? Column : Row
  return (
    <Row gap={0} style={styles.numbered} {...useSpokenStep(props)}>
      {stepData.map((label, index) => (
        <Fragment key={label}>
          {index > 0 && <ChevronsRight size={16} color={index <= stepStatus ? Colors.mainTone : Colors.disabled} />}
          <Step gap={4} align="center">
            <View style={[Helpers.center, styles.circle, index <= stepStatus && styles.reached]}>
              <Text size="tiny" color="white" bold>
                {index + 1}
              </Text>
            </View>
            <Text size="small" color={index <= stepStatus ? 'mainTone' : 'gray9'}>
              {label}
            </Text>
          </Step>
        </Fragment>
      ))}
    </Row>
  )
}

const styles = StyleSheet.create({
  track: {height: 16},
  line: {flex: 1, height: 2},
  dot: {width: 10, height: 10, borderRadius: 5},
  currentDot: {width: 16, height: 16, borderRadius: 8, borderWidth: 5, borderColor: Colors.mainTone},
  numbered: {justifyContent: 'space-evenly', paddingHorizontal: 6},
  circle: {width: 16, height: 16, borderRadius: 8, backgroundColor: Colors.disabled},
  reached: {backgroundColor: Colors.mainTone},
})
