import {type ComponentRef, useEffect, useRef, useState} from 'react'
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {joined} from '@/Utils/words'
import {Badge} from './Tag'
import {Tap} from './Tap'
import {Text} from './Text'

/** A count of 0 is left out, unless `zero`. `many` stands for one of 100 and more; without it every count is written out. */
export type Tab = string | {title: string; count?: number; many?: string; zero?: boolean}

type Props = {
  tabs: readonly Tab[]
  tab: number
  onTab: (index: number) => void
  /** Fits five titles of four characters on a phone. */
  tight?: boolean
}

/** Spreads over the width, and scrolls sideways when the titles need more: the further on the chosen tab, the further. */
export function Tabs({tabs, tab, onTab, tight}: Props) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)
  const [barWidth, setBarWidth] = useState(0)
  const [titlesWidth, setTitlesWidth] = useState(0)
  const {width} = useWindowDimensions()
  const size = tight && width < 340 ? 'note' : 'large'
  const offset = (Math.max(titlesWidth - barWidth, 0) * tab) / Math.max(tabs.length - 1, 1)
  useEffect(() => {
    scroller.current?.scrollTo({x: offset})
  }, [offset])

  return (
    <View
      role="tablist"
      onLayout={event => setBarWidth(event.nativeEvent.layout.width)}
      style={[styles.bar, Helpers.lineBelow]}>
      <ScrollView
        ref={scroller}
        onContentSizeChange={setTitlesWidth}
        horizontal
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}>
        {tabs.map((entry, index) => {
          const {title, count, many, zero}: Exclude<Tab, string> = typeof entry === 'string' ? {title: entry} : entry
          const chosen = index === tab
          return (
            <Tap
              key={index}
              role="tab"
              label={count ? joined('', title, count) : undefined}
              aria-selected={chosen}
              onPress={() => onTab(index)}
              style={[styles.tab, tight && styles.tight]}>
              <Text size={size} color={chosen ? 'mainTone' : 'gray6'} bold={chosen}>
                {title}
              </Text>
              <Badge count={count} many={many ?? String(count)} zero={zero} />
              {chosen && <View style={styles.line} />}
            </Tap>
          )
        })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {backgroundColor: Colors.white},
  row: {flexGrow: 1},
  tab: {flexGrow: 1, height: Metrics.touch, paddingHorizontal: 12, gap: 3, flexDirection: 'row', ...Helpers.center},
  tight: {paddingHorizontal: 4},
  line: {position: 'absolute', bottom: 2, width: 22, height: 3, borderRadius: 2, backgroundColor: Colors.mainTone},
})
