import CircleX from 'lucide-react-native/icons/circle-x'
import {type ComponentRef, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {IconButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {NavBar} from '@/Kit/Page'
import type {Close} from '@/Kit/popups'
import {SearchBar} from '@/Kit/SearchBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {LetterSection} from './LetterSection'
import type {StockPlace} from './pickStockPlace'
import {stockPlaceSections} from './stockPlaces'

/** The provinces, with a search field and a letter index. */
export function AddressPopup({chosen, close}: {chosen: StockPlace; close: Close<StockPlace>}) {
  const [search, setSearch] = useState('')
  const {bottom} = useSafeAreaInsets()
  const list = useRef<ComponentRef<typeof ScrollView>>(null)
  const tops = useRef(new Map<string, number>())
  const searching = search.trim() !== ''
  const sections = stockPlaceSections(search)

  const searchBox = (
    <Row gap={0}>
      <SearchBar
        placeholder="搜索存货地"
        maxLength={100}
        value={search}
        onChangeText={setSearch}
        onSearch={setSearch}
      />
      {search ? <IconButton icon={CircleX} label="清除" color="gray9" size={18} onPress={() => setSearch('')} /> : null}
    </Row>
  )

  return (
    <View style={styles.popup}>
      <NavBar title={searchBox} onBack={() => close()} />
      <View style={Helpers.fill}>
        <ScrollView
          key={String(searching)}
          ref={list}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{paddingBottom: bottom}}>
          {sections.map(({title, data}) => (
            <LetterSection
              key={title}
              title={searching ? undefined : title}
              places={data}
              isChosen={({name}) => name === chosen.name}
              onChoose={({id, name}) => close({id, name})}
              onLayout={({nativeEvent}) => tops.current.set(title, nativeEvent.layout.y)}
            />
          ))}
        </ScrollView>
        {!searching && (
          <View style={styles.index}>
            {sections.map(({title}) => (
              <Tap
                key={title}
                style={styles.letter}
                onPress={() => list.current?.scrollTo({y: tops.current.get(title), animated: false})}>
                <Text size="small" color="mainTone" bold>
                  {title}
                </Text>
              </Tap>
            ))}
          </View>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  popup: {flex: 1, backgroundColor: Colors.white},
  index: {position: 'absolute', top: 0, right: 0, bottom: 0, justifyContent: 'center'},
  letter: {width: Metrics.touch, height: 28, ...Helpers.center},
})
