import {FormRow, InputRow, PickRow} from '@/Kit/Form'
import {Text} from '@/Kit/Text'
import type {BillAddDTO} from '@/Service/records/bill'
import {askPlate} from '../Plate/askPlate'
import {DriverFields} from './DriverFields'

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
      {withDriver && <DriverFields driver={load} onChange={onChange} />}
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
