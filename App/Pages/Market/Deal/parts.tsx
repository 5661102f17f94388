import TriangleAlert from 'lucide-react-native/icons/triangle-alert'
import {type ComponentProps, type ReactNode, useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {GoodsLine} from '@/Components/Lot/GoodsLine'
import {lowestPrice} from '@/Components/Lot/terms'
import {Column, Row} from '@/Kit/Layout'
import {Money} from '@/Kit/Money'
import {NumberField} from '@/Kit/NumberField'
import {Text} from '@/Kit/Text'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {formatNum} from '@/Utils/format'
import {phrase, withUnit} from '@/Utils/words'
import type {FieldRule} from './sheetRules'
import type {DealLot} from './terms'

/** A sheet does not wait below the login for whoever signs in next. */
export function useCloseWithLogin(close: () => void) {
  const user = useUser()
  useEffect(() => {
    if (!user) close()
  }, [user, close])
}

export function LotHead({lot, withLadder}: {lot: DealLot; withLadder?: boolean}) {
  const ladder = (withLadder && lot.goodsInstPriceSectionDTOList) || []
  return (
    <GoodsLine goods={lot}>
      <Money amount={lot.instPrice} from={lowestPrice(lot)} per={lot.unitName} />
      {ladder.map(({overCount, price}) => (
        <Text key={overCount} size="small" color="gray6">
          {phrase('采购量到达', withUnit(overCount, lot.unitName), formatNum(price), '元') + phrase(' /', lot.unitName)}
        </Text>
      ))}
    </GoodsLine>
  )
}

export const Caption = ({text}: {text: string}) => (
  <Text size="large" color="word" bold>
    {text}
  </Text>
)

/** A label with its unit, the control beside it, and the note below both. */
export function Labelled({label, unit, note, children}: FieldRule & {children: ReactNode}) {
  return (
    <Column gap={4}>
      <Row spread>
        <Row gap={4} align="baseline">
          <Caption text={label} />
          <Text size="small" color="gray9">
            {phrase('(', unit, ')')}
          </Text>
        </Row>
        {children}
      </Row>
      {note ? (
        <Text size="small" color="gray9" align="right">
          {note}
        </Text>
      ) : null}
    </Column>
  )
}

export function NumberRow({unit, note, ...field}: FieldRule & ComponentProps<typeof NumberField>) {
  return (
    <Labelled label={field.label} unit={unit} note={note}>
      <NumberField placeholder="请输入" style={styles.field} {...field} />
    </Labelled>
  )
}

export function RiskNotes({notes}: {notes: string[]}) {
  if (notes.length === 0) return null
  return (
    <Column gap={6} style={styles.risks}>
      <Text size="note" color="amber" bold>
        风险提醒
      </Text>
      {notes.map(note => (
        <Row key={note} gap={6} align="flex-start">
          <TriangleAlert size={13} color={Colors.amber} style={styles.warning} />
          <Text fill size="small" color="gray6">
            {note}
          </Text>
        </Row>
      ))}
    </Column>
  )
}

const styles = StyleSheet.create({
  field: {width: 200},
  risks: {padding: 12, borderRadius: 10, backgroundColor: Colors.paleOrange},
  warning: {marginTop: 2},
})
