import {type ComponentRef, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {passes} from '@/Kit/Form'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Row} from '@/Kit/Layout'
import type {Close} from '@/Kit/popups'
import {Tabs} from '@/Kit/Tabs'
import {LetterSection} from './LetterSection'
import type {PickedRegion, RegionOptions} from './pickRegion'
import {type RegionNode, regionsOf} from './regionData'

const prompts = ['请选择省', '请选择市', '请选择区']

const picked = (path: RegionNode[]): PickedRegion => ({
  path: path.map(({code, name}) => ({code, name})),
  text: path.map(({name}) => name).join(' '),
  code: path.at(-1)!.code.padEnd(6, '0'),
})

/** One tab and one page for each level. Opened by `pickRegion`, which keeps the table out of the first load. */
export function SelectAddressComp({step = 3, partial, close}: RegionOptions & {close: Close<PickedRegion>}) {
  const [path, setPath] = useState<RegionNode[]>([])
  const [shownLevel, setShownLevel] = useState(0)
  const [width, setWidth] = useState(0)
  const pager = useRef<ComponentRef<typeof ScrollView>>(null)
  const tabs = prompts
    .slice(0, step)
    .map((prompt, level) => path[level]?.name ?? (partial && path[0] ? '全部' : prompt))

  function turnTo(level: number) {
    setShownLevel(level)
    pager.current?.scrollTo({x: level * width, animated: false})
  }

  function choose(level: number, region: RegionNode) {
    const chosen = [...path.slice(0, level), region]
    if (chosen.length === step) return close(picked(chosen))
    setPath(chosen)
    turnTo(level + 1)
  }

  function takeAsItIs() {
    return passes([[path.length === 0, '请至少选择省']]) && close(picked(path))
  }

  return (
    <>
      {partial && (
        <Row spread style={styles.head}>
          <TextButton text="取消" color="gray6" onPress={() => close()} />
          <LayerTitle text="请选择所在地区" />
          <TextButton text="确定" onPress={takeAsItIs} />
        </Row>
      )}
      <Tabs tabs={tabs} tab={shownLevel} onTab={turnTo} />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        style={styles.pager}
        onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}
        onScroll={({nativeEvent}) => width > 0 && setShownLevel(Math.round(nativeEvent.contentOffset.x / width))}>
        {tabs.map((_, level) => (
          <View key={level} aria-hidden={level !== shownLevel} style={[styles.page, {width}]}>
            {level <= path.length && (
              <ScrollView key={path[level - 1]?.code} nestedScrollEnabled>
                {regionsOf(path[level - 1]).map(({title, data}) => (
                  <LetterSection
                    key={title}
                    title={title}
                    places={data}
                    isChosen={region => region.code === path[level]?.code}
                    onChoose={region => choose(level, region)}
                  />
                ))}
              </ScrollView>
            )}
          </View>
        ))}
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  head: {height: 52, paddingHorizontal: 8},
  pager: {height: 440},
  page: {height: '100%'},
})
