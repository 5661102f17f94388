import {View} from 'react-native'
import {InputRow} from '@/Kit/Form'
import {Helpers} from '@/Theme/Helpers'
import {DriverPhoto} from '../Upload/DriverPhoto'
import type {Driver} from './loadRules'

/** Who drives a truck, as given by the side that sends it. */
export function DriverFields({driver, onChange}: {driver: Driver; onChange: (changes: Partial<Driver>) => void}) {
  return (
    <>
      <View style={Helpers.lineBelow}>
        <DriverPhoto url={driver.driverImage} onChange={driverImage => onChange({driverImage})} />
      </View>
      <InputRow
        label="司机姓名"
        placeholder="请输入"
        maxLength={10}
        value={driver.driverName}
        onChangeText={driverName => onChange({driverName})}
        style={atRight}
      />
      <InputRow
        label="司机联系电话"
        placeholder="请输入"
        inputMode="numeric"
        value={driver.driverTele}
        onChangeText={driverTele => onChange({driverTele})}
        style={atRight}
      />
    </>
  )
}

const atRight = {textAlign: 'right'} as const
