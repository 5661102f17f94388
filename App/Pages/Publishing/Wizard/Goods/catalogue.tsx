// Choosing from the catalogue: a category, then one of its goods. Each list is asked for when it is opened.
import {useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {pickCategory} from '@/Components/Category/pickCategory'
import {run} from '@/Data/run'
import {Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {type Close, sheet} from '@/Kit/popups'
import {SearchBar} from '@/Kit/SearchBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {GoodsEntry} from '@/Service/records/catalogue'
import {Channel, type LotKind} from '@/Service/records/lot'
import {FeeType} from '@/Service/records/posting'
import {showToast} from '@/State/feedback'
import {Helpers} from '@/Theme/Helpers'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {type Goods, goodsOf, noGoodsName, withGoodsName} from './goodsRules'

const inMarket = ({channel}: Goods) => (is(channel, Channel.directPurchase) ? {feeType: FeeType.directPurchase} : {})

const trees = {
  listing: (goods: Goods) => Api.GoodsInst.findUserCategoryListByListing({feeType: FeeType.mall, ...inMarket(goods)}),
  auction: (goods: Goods) =>
    goods.fromAssets
      ? Api.GoodsInst.findUserCategoryListForAss({})
      : Api.GoodsInst.findUserCategoryListByListing(inMarket(goods)),
  purchase: () => Api.PremiumUser.findUserCategoryListByListing({}),
}

export async function chooseCategory(kind: LotKind, goods: Goods): Promise<Partial<Goods> | undefined> {
  if (goodsOf[kind].projectLeads && !goods.projectName) return void showToast('请选择项目')
  const tree = await run(() => trees[kind](goods))
  const path = failed(tree) ? undefined : await pickCategory(tree)
  const leaf = path?.at(-1)
  return (
    leaf && {...noGoodsName, catId: leaf.value, catName: leaf.label, catPath: path?.map(({value}) => String(value))}
  )
}

export async function chooseGoodsName(kind: LotKind, goods: Goods): Promise<Partial<Goods> | undefined> {
  const {catId} = goods
  const entries = catId ? await run(() => Api.Anon.getRestGdsListAnon({catId, ...inMarket(goods)})) : []
  if (failed(entries)) return undefined
  const searchable = Boolean(goodsOf[kind].seller)
  const entry = await sheet<GoodsEntry>(close => <GoodsNames {...{entries, goods, searchable, close}} />, {
    title: searchable ? '品名' : '选择品名',
  })
  if (!entry) return undefined
  const templates = await run(() => Api.GoodsInst.restGetGdsById({gdsGoodsId: entry.gdsGoodsId}))
  return failed(templates) ? undefined : withGoodsName(goods, entry, templates)
}

type Props = {entries: GoodsEntry[]; goods: Goods; searchable: boolean; close: Close<GoodsEntry>}

function GoodsNames({entries, goods, searchable, close}: Props) {
  const [typed, setTyped] = useState('')
  const found = entries.filter(({gdsName}) => shown(gdsName).toLowerCase().includes(typed.toLowerCase()))
  return (
    <>
      {searchable && (
        <Row style={styles.search}>
          <SearchBar value={typed} placeholder="输入品名/请选择" onChangeText={setTyped} onSearch={setTyped} />
        </Row>
      )}
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.list}>
        {found.length === 0 && <NotContent />}
        {found.map(entry => (
          <Tap key={entry.gdsGoodsId} onPress={() => close(entry)} style={styles.row}>
            <Text size="large" color={is(goods.goodsId, entry.gdsGoodsId) ? 'mainTone' : 'word'} lines={1}>
              {entry.gdsName}
            </Text>
          </Tap>
        ))}
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  search: {paddingHorizontal: 16},
  list: {height: 260},
  row: {height: 50, marginHorizontal: 16, justifyContent: 'center', ...Helpers.lineBelow},
})
