import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {TextButton} from '@/Kit/Button'
import {Chips} from '@/Kit/Chips'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {NavBar} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {type Close, sheet} from '@/Kit/popups'
import {SearchBar} from '@/Kit/SearchBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {GoodsChoice, GoodsGroup} from '@/Service/records/catalogue'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

type Outcome = GoodsChoice | 'reset'

/** One goods, from the category menu or by a part of its name; nothing when the user backs out. */
export const searchGoods = (assetAucStatus: number) =>
  sheet<Outcome>(close => <NewGoodsSearch assetAucStatus={assetAucStatus} close={close} />, {
    name: '搜索品名',
    place: 'full',
  })

function NewGoodsSearch({assetAucStatus, close}: {assetAucStatus: number; close: Close<Outcome>}) {
  const menu = useLoad({load: () => Api.Anon.getGdsListAnon({assetAucStatus}), on: 'mount', quiet: true})
  const names = useLoad({load: () => Api.Anon.getRestGdsListAnon({catId: 0}), on: 'mount', quiet: true})
  const [text, setText] = useState('')
  const [current, setCurrent] = useState(0)
  const matching = (names.data ?? []).filter(({gdsName}) => gdsName.includes(text))

  return (
    <View style={styles.sheet}>
      <NavBar
        title={
          <Row>
            <SearchBar value={text} onChangeText={setText} onSearch={setText} />
          </Row>
        }
        right={<TextButton text="重置" onPress={() => close('reset')} />}
        onBack={() => close()}
      />
      {text ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.matches}>
          {!names.data && <Placeholder of={names} />}
          {matching.map(({gdsGoodsId, gdsName}) => (
            <Tap
              key={gdsGoodsId}
              onPress={() => close({gdsId: gdsGoodsId, name: gdsName})}
              style={[styles.line, Helpers.lineBelow]}>
              <Text size="large" color="word" lines={1}>
                {gdsName}
              </Text>
            </Tap>
          ))}
        </ScrollView>
      ) : menu.data ? (
        <Menu groups={menu.data} current={current} onGroup={setCurrent} onGoods={close} />
      ) : (
        <Placeholder of={menu} />
      )}
    </View>
  )
}

type MenuProps = {groups: GoodsGroup[]; current: number; onGroup: (index: number) => void; onGoods: Close<GoodsChoice>}

function Menu({groups, current, onGroup, onGoods}: MenuProps) {
  return (
    <Row fill gap={0} align="stretch">
      <View role="tablist" style={styles.groups}>
        <ScrollView keyboardShouldPersistTaps="handled">
          {groups.map(({label}, index) => {
            const chosen = index === current
            return (
              <Tap
                key={label}
                role="tab"
                aria-selected={chosen}
                onPress={() => onGroup(index)}
                style={[styles.line, Helpers.center, chosen && styles.chosen]}>
                <Text color={chosen ? 'word' : 'gray6'} bold={chosen} lines={1}>
                  {label}
                </Text>
                {chosen && (
                  <View style={styles.mark}>
                    <Gradient from={Colors.mainTone} to={Colors.paleBlue} />
                  </View>
                )}
              </Tap>
            )
          })}
        </ScrollView>
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" style={Helpers.fill} contentContainerStyle={styles.categories}>
        {groups[current]?.children?.map(({label, children}) => (
          <Column key={label} gap={4}>
            <Text role="heading" color="word" bold>
              {label}
            </Text>
            <Chips
              options={(children ?? []).map(value => ({label: value.label, value}))}
              value={undefined}
              onChange={onGoods}
            />
          </Column>
        ))}
      </ScrollView>
    </Row>
  )
}

const styles = StyleSheet.create({
  sheet: {flex: 1, backgroundColor: Colors.white},
  matches: {paddingHorizontal: 16},
  line: {height: 52, justifyContent: 'center'},
  groups: {width: 93, backgroundColor: Colors.ground},
  chosen: {backgroundColor: Colors.white},
  mark: {position: 'absolute', bottom: 9, width: 32, height: 3, borderRadius: 2, overflow: 'hidden'},
  categories: {padding: 16, gap: Metrics.gap},
})
