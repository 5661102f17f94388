import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Row} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {erase, newEnergyCell, type PlateEntry, plateFault, plateOf, startEntry, typeKey} from './plateRules'
import {VehicleKeyBord} from './VehicleKeyBord'

function VehicleInput({cells, cursor, onSelect}: PlateEntry & {onSelect: (index: number) => void}) {
  return (
    <Row gap={6} style={styles.cells}>
      {cells.map((cell, index) => (
        <Tap
          key={index}
          label={`车牌第${index + 1}位`}
          onPress={() => onSelect(index)}
          style={[styles.cell, index === newEnergyCell && styles.newEnergy, index === cursor && styles.current]}>
          <Text size="title" color="word" bold>
            {cell}
          </Text>
        </Tap>
      ))}
    </Row>
  )
}

function AddVehicle({plate, onSure}: {plate: string; onSure: (plate: string) => void}) {
  const [entry, setEntry] = useState(() => startEntry(plate))

  function finish() {
    const fault = plateFault(plateOf(entry))
    if (fault) showToast(fault)
    else onSure(plateOf(entry))
  }

  return (
    <>
      <VehicleInput {...entry} onSelect={cursor => setEntry({...entry, cursor})} />
      <VehicleKeyBord
        cursor={entry.cursor}
        filled={!entry.cells.slice(0, newEnergyCell).includes('')}
        onKey={key => setEntry(now => typeKey(now, key))}
        onErase={() => setEntry(erase)}
        onDone={finish}
      />
    </>
  )
}

/** A valid licence plate, typed on a keyboard of its own; nothing when the user backs out. */
export function askPlate(plate?: string | null) {
  return sheet<string>(close => <AddVehicle plate={plate ?? ''} onSure={close} />, {name: '车牌号'})
}

const styles = StyleSheet.create({
  cells: {padding: Metrics.padding},
  cell: {...Helpers.fillCenter, height: 48, borderRadius: 6, borderWidth: 1, borderColor: Colors.outline},
  newEnergy: {borderStyle: 'dashed', borderColor: Colors.green, backgroundColor: Colors.paleGreen},
  current: {borderWidth: 2, borderColor: Colors.mainTone},
})
