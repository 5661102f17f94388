import {createContext, type ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import {Tabs} from './Tabs'
import {useDrawn} from './useDrawn'
import {useSectionTabs} from './useSectionTabs'

type Props = {
  /** Above the tab bar, from edge to edge. */
  head: ReactNode
  /** Cards between the head and the tab bar. Like all that follows, they are drawn after the head. */
  lower?: ReactNode
  /** The `content` of each is cards, in a padded column. */
  sections: readonly {title: string; content: ReactNode; when?: unknown}[]
  /** Cards after the last section. */
  children?: ReactNode
}

/** For a part of the page that leads to a section, by its title. */
export const JumpToSection = createContext<((title: string) => void) | undefined>(undefined)

/** A scrolling page whose tab bar sticks to the top, marks the section in view and scrolls to the one tapped. */
export function SectionTabs({head, lower, sections, children}: Props) {
  const {bottom} = useSafeAreaInsets()
  const shown = applicable(sections)
  const isWhole = useDrawn()
  const {scroller, tab, onTab, onScroll, onHeadLayout, onSectionLayout} = useSectionTabs(shown.length)
  const jumpTo = (wanted: string) => onTab(shown.findIndex(({title}) => title === wanted))
  return (
    <ScrollView
      ref={scroller}
      stickyHeaderIndices={[1]}
      onScroll={onScroll}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled">
      <View onLayout={onHeadLayout}>
        <JumpToSection value={jumpTo}>{head}</JumpToSection>
        {isWhole && lower ? <View style={styles.lower}>{lower}</View> : null}
      </View>
      <View>{isWhole && <Tabs tabs={shown.map(({title}) => title)} tab={tab} onTab={onTab} tight />}</View>
      {isWhole &&
        shown.map(({title, content}, index) => (
          <View key={title} onLayout={event => onSectionLayout(index, event)} style={styles.section}>
            {content}
          </View>
        ))}
      <View style={[styles.section, {paddingBottom: Metrics.gap + bottom}]}>{isWhole && children}</View>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  lower: {paddingBottom: Metrics.gap, paddingHorizontal: Metrics.gap, gap: Metrics.gap},
  section: {paddingTop: Metrics.gap, paddingHorizontal: Metrics.gap, gap: Metrics.gap},
})
