import Trash from 'lucide-react-native/icons/trash'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {type Form, type NameFor, partOf, setEntry, useValue} from '@/Data/useForm'
import {Button, IconButton} from '@/Kit/Button'
import {FormBlock} from '@/Kit/Form'
import {Input, type InputProps} from '@/Kit/Input'
import {Column, Row} from '@/Kit/Layout'
import {withoutRow} from '@/Kit/quickTaps'
import {Colors} from '@/Theme/Colors'
import {Fonts} from '@/Theme/Fonts'
import {type Printable, shown} from '@/Utils/words'

type Props<Values, Item> = {
  form: Form<Values>
  name: NameFor<Values, Item[]>
  /** Names the buttons, and heads the list unless it is `bare`. */
  label: string
  bare?: boolean
  blank: Item
  children: (item: Form<Item>) => ReactNode
}

/** A list of a form to which rows are added, and from which any can be removed. */
export function RowList<Values, Item>({form, name, label, bare, blank, children}: Props<Values, Item>) {
  const list = partOf(form, name) as Form<unknown> as Form<Item[]>
  const count = useValue(list, items => items.length)
  const remove = (index: number) => setEntry(form, name, withoutRow(list.get(), index))
  return (
    <FormBlock label={bare ? '' : label}>
      {Array.from({length: count}, (_, index) => (
        <Row key={index} gap={0} style={styles.row}>
          <Column fill gap={0} style={styles.cells}>
            {children(partOf(list, index))}
          </Column>
          <IconButton
            icon={Trash}
            size={17}
            color="gray9"
            label={`删除${label}${index + 1}`}
            onPress={() => remove(index)}
          />
        </Row>
      ))}
      <Button
        small
        look="hollow"
        text="+ 添加"
        onPress={() => setEntry(form, name, [...list.get(), blank])}
        style={styles.add}
      />
    </FormBlock>
  )
}

type CellProps<Item> = InputProps & {item: Form<Item>; name: keyof Item; clean?: (text: string) => string | undefined}

/** One input of such a row. */
export function Cell<Item>({item, name, clean, ...input}: CellProps<Item>) {
  // The last row is asked once more after it has been removed.
  const value = useValue(item, values => shown(values?.[name] as Printable))

  function take(text: string) {
    const taken = clean ? clean(text) : text
    if (taken !== undefined) setEntry(item, name, taken)
  }

  return <Input {...input} value={value} onChangeText={take} style={styles.cell} />
}

const styles = StyleSheet.create({
  row: {paddingLeft: 12, borderRadius: 8, overflow: 'hidden', backgroundColor: Colors.ground},
  // Hides the line under the last of them.
  cells: {marginBottom: -1},
  cell: {fontSize: Fonts.medium, borderBottomWidth: 1, borderBottomColor: Colors.white},
  add: {alignSelf: 'flex-start', marginVertical: -6},
})
