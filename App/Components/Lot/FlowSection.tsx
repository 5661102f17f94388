/*
 * Draws a titled section with a row of steps, each an icon in a disc above its text, with chevrons
 * between them. The steps are only a picture and cannot be tapped; `right` is handed on to the
 * section.
 */
import type {LucideIcon} from 'lucide-react-native'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import {Fragment, type ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'

/**
 * The text also serves as the React key, so no two steps of one flow may share it.
 */
export type FlowStep = readonly [icon: LucideIcon, text: string]

/** The steps from this page to the goods, as a picture. */
export function FlowSection({title, steps, right}: {title: string; steps: readonly FlowStep[]; right?: ReactNode}) {
  // Each chevron belongs to the step after it and is left out at index 0, so 4 steps have 3
  // chevrons.
  return (
    <Section title={title} right={right}>
      <Row gap={0} spread align="flex-start">
        {steps.map(([Icon, text], index) => (
          <Fragment key={text}>
            {index > 0 && <ChevronRight size={12} color={Colors.disabled} style={styles.arrow} />}
            <Column gap={6} align="center">
              <View style={[Helpers.center, styles.disc]}>
                <Icon size={18} color={Colors.mainTone} />
              </View>
              <Text size="small" color="gray6">
                {text}
              </Text>
            </Column>
          </Fragment>
        ))}
      </Row>
    </Section>
  )
}

/**
 * The row is aligned at its top, so the arrow is lowered to the middle of the disc: (38 - 12) / 2
 * = 13. A change of either size needs a new margin.
 */
const styles = StyleSheet.create({
  disc: {width: 38, height: 38, borderRadius: 19, backgroundColor: Colors.paleBlue},
  // Gives way on the smallest phones.
  arrow: {flexShrink: 1, marginTop: 13},
})
