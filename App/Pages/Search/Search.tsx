/*
 * Takes a search typed into the bar or picked from two groups of chips, and opens the result
 * screen for it. Typed text goes through search, which trims it and stores it among the recent
 * texts before showResults navigates. A tapped chip, recent or hot, calls showResults directly and
 * leaves the stored list as it is.
 */
import Trash from 'lucide-react-native/icons/trash'
import {type ReactNode, useState} from 'react'
import {Keyboard, StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {IconButton, TextButton} from '@/Kit/Button'
import {Page} from '@/Kit/Page'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {type Tone, tones} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {SearchBox} from './SearchBox'
import {useRecentSearches} from './useRecentSearches'

/**
 * The one way to the result screen: the text travels as gdsName inside the route's item, whether
 * it was typed or is a category's name.
 */
function showResults(gdsName: string) {
  Keyboard.dismiss()
  navigator.navigate('Result', {item: {gdsName}})
}

export function Search() {
  const [text, setText] = useState('')
  const recent = useRecentSearches()
  const hot = useLoad({load: () => Api.Search.listAll(), on: 'mount', quiet: true})

  async function search() {
    // A text of spaces only counts as empty here, and " 废钢 " is stored and searched as "废钢".
    const wanted = text.trim()
    if (!wanted) return showToast('请输入搜索内容')
    // Awaited, so the text is already stored when the result screen opens.
    await recent.add(wanted)
    showResults(wanted)
  }

  return (
    <Page
      white
      scroll
      title={<SearchBox value={text} onChangeText={setText} onClear={() => setText('')} onSearch={search} />}
      right={<TextButton text="搜索" onPress={search} />}>
      <Suggestions
        title="最近搜索"
        texts={recent.texts}
        tone="gray"
        right={<IconButton icon={Trash} size={18} color="gray9" label="清空最近搜索" onPress={recent.clear} />}
      />
      <Suggestions title="热门搜索" texts={hot.data?.map(category => category.catName) ?? []} tone="blue" />
    </Page>
  )
}

/**
 * With no texts, as before the first load or after clearing, the title stays above an empty row.
 * The index is the key, so two equal names do not clash.
 */
function Suggestions({title, texts, tone, right}: {title: string; texts: string[]; tone: Tone; right?: ReactNode}) {
  return (
    <View>
      <View style={styles.title}>
        <TitleComp text={title} right={right} />
      </View>
      <View style={styles.chips}>
        {texts.map((text, index) => (
          <Tap key={index} onPress={() => showResults(text)} style={styles.touch}>
            <Text size="note" align="center" lines={1} style={[styles.chip, tones[tone]]}>
              {text}
            </Text>
          </Tap>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  title: {height: Metrics.touch, justifyContent: 'center'},
  chips: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 10},
  touch: {minWidth: Metrics.touch, maxWidth: '100%', height: Metrics.touch, justifyContent: 'center'},
  chip: {paddingVertical: 7, paddingHorizontal: 14, borderRadius: 16, overflow: 'hidden'},
})
