import {View} from 'react-native'
import {FormRow, InputRow, PickRow} from '@/Kit/Form'
import {Text} from '@/Kit/Text'
import type {BillAddDTO} from '@/Service/records/bill'
import {Helpers} from '@/Theme/Helpers'
import {askPlate} from '../Plate/askPlate'
import {DriverPhoto} from '../Upload/DriverPhoto'

type Props = {
  load: BillAddDTO
  unitName: string
  withTruck: boolean
  withDriver: boolean
  onChange: (changes: Partial<BillAddDTO>) => void
  onCount: (typed: string) => void
}

const atRight = {textAlign: 'right'} as const

/** The rows of one truck load in the editor. */
export function LoadFields({load, unitName, withTruck, withDriver, onChange, onCount}: Props) {
  async function typePlate() {
    const driverCar = await askPlate(load.driverCar)
    if (driverCar) onChange({driverCar})
  }

  return (
    <>
      {withTruck && (
        <FormRow label="车型">
          <Text size="large" color="word">
            {load.driverType}
          </Text>
        </FormRow>
      )}
      {withDriver && (
        <>
          <View style={Helpers.lineBelow}>
            <DriverPhoto url={load.driverImage} onChange={driverImage => onChange({driverImage})} />
          </View>
          <InputRow
            label="司机姓名"
            placeholder="请输入"
            maxLength={10}
            value={load.driverName}
            onChangeText={driverName => onChange({driverName})}
            style={atRight}
          />
          <InputRow
            label="司机联系电话"
            placeholder="请输入"
            inputMode="numeric"
            value={load.driverTele}
            onChangeText={driverTele => onChange({driverTele})}
            style={atRight}
          />
        </>
      )}
      {withTruck && (
        <PickRow label="车牌" required value={load.driverCar} placeholder="如：津A888888" onPress={typePlate} />
      )}
      <InputRow
        label="计划交收量"
        required
        placeholder="如 123"
        inputMode="decimal"
        enterKeyHint="done"
        value={load.billPlanCount}
        onChangeText={onCount}
        right={unitName}
        style={atRight}
      />
    </>
  )
}
