/*
 * Lists varieties with the place their goods come from, narrowed by category, variety and region.
 * The categories load first, and `Inquiry` is mounted only when there is at least one. From then
 * on a single filter holds the tab, the variety and the region: the tabs, the side sheet and both
 * pickers write to it through `filter.apply`, and its key makes the table load again. A tapped row
 * opens `PriceDetail` with the row's own codes.
 */
import Funnel from 'lucide-react-native/icons/funnel'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {pickRegion} from '@/Components/Region/pickRegion'
import {regionChoice} from '@/Components/Region/regionChoice'
import {run} from '@/Data/run'
import {useFilter} from '@/Data/useFilter'
import {useLoad} from '@/Data/useLoad'
import {IconButton} from '@/Kit/Button'
import {CheckBox} from '@/Kit/CheckBox'
import {DetailScreen} from '@/Kit/DetailScreen'
import {choose, SheetBody} from '@/Kit/dialogs'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {type Close, sheet} from '@/Kit/popups'
import {Tabs} from '@/Kit/Tabs'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Id} from '@/Service/records/common'
import type {PriceCategory} from '@/Service/records/prices'
import {navigator} from '@/State/navigator'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {noData} from '@/Utils/absent'
import {shown} from '@/Utils/words'
import {PickerLabel, PriceTable} from './parts'

const title = '价格查询'
/**
 * Both codes in one object, so the region is lifted in a single step; it also gives the filter its
 * starting values.
 */
const everywhere = {provinceCode: '', cityCode: ''}

export function PriceInquiry() {
  const categories = useLoad({load: () => Api.PremiumUser.getcateList({}), on: 'mount', quiet: true})
  if (categories.data?.length) return <Inquiry categories={categories.data} />
  // An empty array is truthy, so a list without categories becomes `noData`. Before an answer
  // `data` stays undefined, and the screen goes by the load's own state.
  return <DetailScreen title={title} of={{...categories, data: categories.data && noData}} />
}

function Inquiry({categories}: {categories: PriceCategory[]}) {
  // An empty string in any of these fields means that it does not narrow the list.
  const filter = useFilter({tab: 0, catId: '' as Id, ...everywhere})
  const {tab, ...narrowing} = filter.values
  // The `!` holds because the list is not empty, the tab starts at 0, and later tabs are positions
  // in `names`, which has one entry for each category.
  const parentCatId = categories[tab]!.gdsCategoryId
  const names = categories.map(({catName}) => shown(catName))
  const inRegion = Boolean(narrowing.provinceCode || narrowing.cityCode)
  // Starts from the empty filter and not from the current values: a variety belongs to its parent
  // category and must not be sent with another one. The region goes with it.
  const showTab = (tab: number) => filter.apply({...filter.empty, tab})

  async function pickCategory() {
    const picked = await sheet<number>(close => <Categories names={names} tab={tab} close={close} />, {
      title: '品种',
      place: 'right',
    })
    // 0 is a real answer, the first category, so the test is against undefined. Confirming the
    // category already shown also passes through `showTab` and clears variety and region, whereas
    // a tap on the current tab is ignored.
    if (picked !== undefined) showTab(picked)
  }

  async function pickVariety() {
    // Behind the pop-up, so that neither the tab nor the screen changes before the picker opens.
    const varieties = await run(() => Api.PremiumUser.getChildCategoryListById({gdsCategoryId: parentCatId}))
    // A failed answer is no list to build options from, so the picker stays closed and the filter
    // as it was.
    if (failed(varieties)) return
    const options = varieties.map(({catName, gdsCategoryId}) => ({label: shown(catName), value: gdsCategoryId}))
    const catId = await choose([{label: '全部品种', value: ''}, ...options], {
      title: '请选择品种 ',
      chosen: narrowing.catId,
    })
    // Leaving the picker or choosing the same variety again changes nothing, which spares the
    // table a needless load. The empty id passes the first test, so all varieties can be chosen
    // again.
    if (catId !== undefined && catId !== narrowing.catId) filter.apply({catId})
  }

  async function pickPlace() {
    const options = [
      {label: '全部地区', value: false},
      {label: '选择所在地区', value: true},
    ]
    // Has three outcomes: false lifts the region, true goes on to the region picker, and
    // undefined, when nothing was chosen, leaves the filter alone.
    const narrows = await choose(options, {title: '请选择地区', chosen: inRegion})
    if (narrows === false && inRegion) filter.apply(everywhere)
    // Stays falsy unless the user chose to narrow, so the next line ends the other two cases. It
    // also ends a region picker that was left without a choice, and the former region remains.
    const region = narrows && (await pickRegion({partial: true}))
    if (!region) return
    const {code, isProvince} = regionChoice(region)
    // Exactly one field gets the code and the other is emptied. After a city, choosing a province
    // thus clears the city's code, which would otherwise go on narrowing the list.
    filter.apply({provinceCode: isProvince ? code : '', cityCode: isProvince ? '' : code})
  }

  return (
    <Page title={title} white>
      <Row gap={0}>
        <View style={Helpers.fill}>
          <Tabs tabs={names} tab={tab} onTab={tapped => tapped !== tab && showTab(tapped)} />
        </View>
        <IconButton icon={Funnel} size={18} color="gray6" label="筛选" onPress={pickCategory} />
      </Row>
      <Row gap={0}>
        <PickerLabel text="所有品种" narrowed={narrowing.catId !== ''} onPress={pickVariety} />
        <PickerLabel text="所选地区" narrowed={inRegion} onPress={pickPlace} />
      </Row>
      <Row style={[styles.heads, Helpers.lineBelow]}>
        <Text size="note" color="gray9" fill>
          品种
        </Text>
        <Text size="note" color="gray9" fill>
          货源地
        </Text>
      </Row>
      <PriceTable
        query={filter.key}
        load={() => Api.PremiumUser.getAdrrByCatIdList({parentCatId, ...narrowing})}
        onOpen={({catName, catId, cityCode, provinceCode, projectName}) =>
          navigator.navigate('PriceDetail', {name: catName, catid: catId, cityCode, provinceCode, projectName})
        }
        line={({catName, addressOther}) => (
          <Row>
            <Text size="large" color="word" fill lines={1}>
              {catName}
            </Text>
            <Text color="gray6" fill lines={1}>
              {addressOther}
            </Text>
          </Row>
        )}
      />
    </Page>
  )
}

/**
 * The mark is kept here until it is confirmed, so trying out categories does not touch the list
 * behind the sheet. Resetting skips the mark and answers with the first category at once.
 */
function Categories({names, tab, close}: {names: string[]; tab: number; close: Close<number>}) {
  const [marked, setMarked] = useState(tab)
  return (
    <SheetBody
      actions={[
        {text: '重置', run: () => close(0)},
        {text: '确定', run: () => close(marked)},
      ]}>
      <View role="radiogroup">
        {names.map((name, index) => (
          <CheckBox key={index} radio large title={name} checked={index === marked} onChange={() => setMarked(index)} />
        ))}
      </View>
    </SheetBody>
  )
}

/**
 * The extra 22 on the right is the width a row of `PriceTable` gives to its chevron, 16, and the
 * gap before it, 6. It keeps the heads above their columns and must follow when either changes.
 */
const styles = StyleSheet.create({
  heads: {height: 36, paddingLeft: Metrics.padding, paddingRight: Metrics.padding + 22},
})
