import {useState} from 'react'
import {View} from 'react-native'
import {chooseUsualAddress} from '@/Components/Address/chooseUsualAddress'
import {buyerCollects} from '@/Components/Lot/terms'
import {pickRegion} from '@/Components/Region/pickRegion'
import {Chips} from '@/Kit/Chips'
import {PickRow} from '@/Kit/Form'
import {Input, type InputProps} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import type {UsualAddress} from '@/Service/records/address'
import type {Purchase} from '@/Service/records/purchase'
import {showToast} from '@/State/feedback'
import {Caption} from './parts'
import {handOver, type Place} from './terms'

type Props = {place: Place; onChange: (changes: Partial<Place>) => void}

type StreetProps = Props & Pick<InputProps, 'placeholder' | 'readOnly'> & {most: number}

function Street({place: {street}, onChange, most, placeholder = '请输入详细地址', readOnly}: StreetProps) {
  function type(text: string) {
    if (text.length > most) showToast(`详细地址不能超过${most}个字`)
    onChange({street: text.replaceAll('\n', '').slice(0, most)})
  }

  return (
    <Column gap={6}>
      <Row spread>
        <Caption text="详细地址" />
        <Text size="small" color="gray9">{`${street.length}/${most}`}</Text>
      </Row>
      <Input
        aria-label="详细地址"
        multiline
        submitBehavior="blurAndSubmit"
        placeholder={placeholder}
        readOnly={readOnly}
        value={street}
        onChangeText={type}
        style={{minHeight: 64}}
      />
    </Column>
  )
}

/** Where a seller hands its goods over: at one of the sources that the buyer accepts, or at the buyer's one place. */
export function SupplyPlace({lot, ...street}: StreetProps & {lot: Purchase}) {
  const {place, onChange} = street
  if (!buyerCollects(lot)) {
    return (
      <Column gap={4}>
        <Caption text="交收地" />
        <Text color="gray6">{handOver(lot, place).address}</Text>
      </Column>
    )
  }
  const sources = (lot.acceptAddrs ?? []).map(({stockAddrStr}) => ({label: stockAddrStr, value: stockAddrStr}))
  return (
    <>
      <Column gap={2}>
        <Caption text="可接受货源地" />
        <Chips options={sources} value={place.region} onChange={region => onChange({region})} />
      </Column>
      <Street {...street} />
    </>
  )
}

/** Where a seller is to deliver: one of the buyer's usual addresses, or one entered by hand. */
export function DeliveryPlace({addresses, place, onChange}: Props & {addresses?: UsualAddress[]}) {
  const [isUsual, setUsual] = useState(false)

  async function pick() {
    const chosen = await chooseUsualAddress(addresses)
    if (chosen === 'custom') return pickOwn()
    if (!chosen) return
    setUsual(true)
    onChange({region: chosen.usualRegion, street: chosen.detailAddr})
  }

  async function pickOwn() {
    onChange({street: ''})
    const region = await pickRegion()
    if (!region) return
    setUsual(false)
    onChange({region: region.text})
  }

  return (
    <>
      <View>
        <PickRow label="配送信息" value={place.region} placeholder="请选择省市区" onPress={pick} />
      </View>
      <Street place={place} onChange={onChange} most={30} readOnly={isUsual} />
    </>
  )
}
