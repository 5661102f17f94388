import {StyleSheet, View} from 'react-native'
import {chooseUsualAddress} from '@/Components/Address/chooseUsualAddress'
import {loadUsualAddresses} from '@/Components/Address/usualAddresses'
import {type PickedRegion, pickRegion} from '@/Components/Region/pickRegion'
import {run} from '@/Data/run'
import {type Form, useValue} from '@/Data/useForm'
import {section, type Table} from '@/Kit/Fields'
import {passes} from '@/Kit/Form'
import {
  choiceField,
  countedField,
  customField,
  pickField,
  radioField,
  shownField,
  type TextOptions,
} from '@/Kit/fieldKinds'
import {NoticeBar} from '@/Kit/NoticeBar'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {plainText} from '@/Kit/textInput'
import {step} from '@/Kit/Wizard'
import {Api} from '@/Service/Api'
import {allOf, failed} from '@/Service/answer'
import {DeliveryType, type LotKind} from '@/Service/records/lot'
import {Places} from '@/Service/records/posting'
import type {Can} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import type {PostingKind} from '../../kinds'
import {buttonsOn, type Carried, named} from '../frame'
import {RowList} from '../RowList'
import {saving} from '../saving'
import {
  type Delivery,
  deliveryBody,
  deliveryChecks,
  deliveryOf,
  isCollected,
  isDelivered,
  isSettledOffline,
  namesSources,
  nowhere,
  openDelivery,
  pickedPlace,
  type Source,
  usualPlace,
} from './deliveryRules'

const required = true
const ofGoods = {required, when: (delivery: Delivery) => !delivery.isAsset}

const offlineNotice = () => (
  <View style={styles.notice}>
    <NoticeBar text="线下交收情况平台不予参与。出现违约情况，需双方自行决断，平台不具备裁决职能" />
  </View>
)

const modes = (kind: LotKind): Table<Delivery> => [
  shownField('交收方式', '线下交收', {required, when: delivery => is(delivery.onlySettlement, DeliveryType.offline)}),
  choiceField('deliveryType', '交收方式', ({lists}) => lists.SETTLEMENT, {
    required,
    when: delivery => !delivery.onlySettlement,
  }),
  customField(offlineNotice, {when: delivery => is(delivery.deliveryType, DeliveryType.offline)}),
  choiceField('distributionType', '配送方式', ({lists}) => lists.DISTRIBUTION, {
    ...ofGoods,
    onChange: form => form.set(deliveryOf[kind].redistributed),
  }),
  choiceField('weightType', '计重方式', ({lists}) => lists.WEIGHING, ofGoods),
  shownField('发票方式', '线下发票', {required, when: isSettledOffline}),
  choiceField('receiptType', '发票方式', ({lists}) => lists.INVOICE, {
    required,
    when: delivery => !isSettledOffline(delivery),
  }),
]

/** The usual addresses are read at each opening. */
async function chooseAddress(): Promise<Partial<Delivery> | undefined> {
  const addresses = await run(loadUsualAddresses)
  if (failed(addresses)) return undefined
  const chosen = await chooseUsualAddress(addresses.content)
  if (chosen === 'custom') return {isCustom: true, place: nowhere, street: ''}
  return chosen && {isCustom: false, place: usualPlace(chosen), street: chosen.detailAddr ?? ''}
}

async function chooseDistrict() {
  const region = await pickRegion()
  return region && {place: pickedPlace(region.text, region.code), street: ''}
}

const address = (label: string, {clean}: TextOptions<Delivery> = {}): Table<Delivery> => [
  pickField(label, {required, text: ({isCustom, place}) => (isCustom ? '自定义' : place.text), pick: chooseAddress}),
  pickField('填写地址', {
    required,
    when: delivery => delivery.isCustom,
    placeholder: '请选择省/市/区',
    text: ({place}) => place.text,
    pick: chooseDistrict,
  }),
  countedField('street', '', {
    maxLength: 20,
    placeholder: '请输入详细地址',
    locked: delivery => !delivery.isCustom,
    clean,
  }),
]

function SourceBox({form, source}: {form: Form<Delivery>; source: Form<Source>}) {
  const text = useValue(source, held => held?.stockAddrStr)

  const isNew = ({path}: PickedRegion) =>
    passes([[form.get().sources.some(({cityCode}) => is(cityCode, path[1]?.code)), '不可以添加相同的地址']])

  async function pick() {
    const region = await pickRegion({step: 2, accepts: isNew})
    const [province, city] = region?.path ?? []
    if (!province || !city) return
    source.set({
      province: province.name,
      provinceCode: province.code,
      city: city.name,
      cityCode: city.code,
      stockAddrStr: region?.text,
    })
  }

  return (
    <Tap onPress={pick} style={styles.source}>
      <Text color={text ? 'word' : 'gray9'} lines={1}>
        {text || '请选择省/市/区'}
      </Text>
    </Tap>
  )
}

const sourceKinds = [
  {label: '不限', value: Places.one},
  {label: '特定地区', value: Places.regions},
]

const sources: Table<Delivery> = [
  radioField('acceptAddrType', '可接受货源地', sourceKinds, {required, onChange: form => form.set({sources: [{}]})}),
  customField(
    form => (
      <RowList<Delivery, Source> form={form} name="sources" label="货源地" bare blank={{}}>
        {source => <SourceBox form={form} source={source} />}
      </RowList>
    ),
    {when: namesSources},
  ),
]

const remark = (options: TextOptions<Delivery>) =>
  section<Delivery>('', [countedField('remake', '备注', {maxLength: 50, ...options})])

const tables: Record<LotKind, Table<Delivery>> = {
  listing: [...modes('listing'), section('', address('存货地')), remark({placeholder: '请输入内容'})],
  auction: [
    ...modes('auction'),
    section('', address('存货地', {clean: plainText})),
    remark({placeholder: '请输入内容', clean: plainText}),
  ],
  purchase: [
    ...modes('purchase'),
    section('', sources, {when: isCollected}),
    section('', address('交收地'), {when: isDelivered}),
    remark({placeholder: '请输入'}),
  ],
}

export function deliveryStep(kind: PostingKind, can: Can) {
  const save = (delivery: Delivery, carried: Carried) =>
    saving(() => kind.delivery.save({...named(kind.name, carried), ...deliveryBody(kind.name, delivery, carried.id)}))
  return step<Carried, Delivery, unknown>({
    label: '交收信息',
    async load({id}) {
      const answers = await allOf([kind.delivery.load(id), Api.GoodsInst.getRestCode()])
      return failed(answers) ? answers : openDelivery(kind.name, ...answers, can)
    },
    fields: tables[kind.name],
    checks: deliveryChecks(kind.name),
    save,
    draft: save,
    may: buttonsOn(kind.name, 'Trans', can),
  })
}

const styles = StyleSheet.create({
  notice: {paddingTop: 10},
  source: {height: Metrics.touch, justifyContent: 'center'},
})
