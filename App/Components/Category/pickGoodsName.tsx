import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {Chips} from '@/Kit/Chips'
import {DayRange, type Days} from '@/Kit/DayRange'
import {SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Placeholder} from '@/Kit/Placeholder'
import {type Close, sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import type {GoodsEntry} from '@/Service/records/catalogue'
import {Storage} from '@/State/Storage'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'

type Range = {beginTime: string; finishTime: string}

/** Both are missing after the "重置" of a list's drawer. */
type Choice = {goods?: GoodsEntry; range?: Range}

/** Days and asset categories are asked for by no screen at the moment. */
type Options = {
  /** The drawer filters a list: "重置" closes it with an empty choice. Otherwise it stays open. */
  isTrading?: boolean
  /** For ended auctions: a range of days too, which the device keeps until a reset. */
  isEnd?: boolean
  /** 1 for the categories of asset auctions. */
  assetAucStatus?: number | string
}

const rangeKey = 'screenTime'

/** The drawer of goods names by category. Gives nothing when the user backs out. */
export async function pickGoodsName(options: Options = {}) {
  const kept = options.isEnd ? await Storage.get<Range>(rangeKey) : null
  const days = {from: kept?.beginTime ?? '', to: kept?.finishTime ?? ''}
  return sheet<Choice>(close => <DrawerBox {...options} keptDays={days} close={close} />, {
    title: '筛选',
    place: 'right',
  })
}

function DrawerBox({
  isTrading,
  isEnd,
  assetAucStatus,
  keptDays,
  close,
}: Options & {keptDays: Days; close: Close<Choice>}) {
  const groups = useLoad({
    load: () => Api.Search.restCatGdsMinList({assetAucStatus: is(assetAucStatus, AuctionOf.asset) ? 1 : 2}),
    quiet: true,
  })
  const [opened, setOpened] = useState<number>()
  const [goods, setGoods] = useState<GoodsEntry>()
  const [days, setDays] = useState(keptDays)

  function submit() {
    const range = days.from && days.to ? {beginTime: days.from, finishTime: days.to} : undefined
    const complete = passes([
      [!goods && !range, '请选择筛选内容'],
      [!range && (days.from || days.to), '请选择筛选时间'],
    ])
    if (!complete) return
    if (range) Storage.set(rangeKey, range)
    close({goods, range})
  }

  function reset() {
    Storage.delete(rangeKey)
    setGoods(undefined)
    if (isTrading) close({})
  }

  return (
    <SheetBody
      actions={[
        {text: '重置', run: reset},
        {text: '确定', run: submit},
      ]}>
      {isEnd && <DayRange {...days} onChange={setDays} />}
      <View>
        {!groups.data && <Placeholder of={groups} />}
        {groups.data?.map(({catName, detailResDTOS}, index) => {
          const entries = detailResDTOS ?? []
          const isOpen = index === opened
          const Arrow = isOpen ? ChevronUp : ChevronDown
          return (
            <View key={index} style={[Helpers.lineBelow, isOpen && styles.open]}>
              <Tap aria-expanded={isOpen} onPress={() => setOpened(index)} style={styles.head}>
                <Text fill size="large" bold color={goods && entries.includes(goods) ? 'mainTone' : 'word'} lines={1}>
                  {catName}
                </Text>
                <Arrow size={18} color={Colors.gray9} />
              </Tap>
              {isOpen && (
                <Chips
                  options={entries.map(value => ({label: value.gdsName, value}))}
                  value={goods}
                  onChange={setGoods}
                />
              )}
            </View>
          )
        })}
      </View>
    </SheetBody>
  )
}

const styles = StyleSheet.create({
  head: {height: 50, flexDirection: 'row', alignItems: 'center'},
  open: {paddingBottom: 10},
})
