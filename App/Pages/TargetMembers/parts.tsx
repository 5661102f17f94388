/*
 * Shares the small pieces of the target member pages: a separator, a helper that returns a new
 * list with or without an entry, and a search field.
 */
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {TextButton} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {SearchBar} from '@/Kit/SearchBar'
import {plainText} from '@/Kit/textInput'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

/** Between a member's contact person and the phone. */
export const between = '  |  '

/** The list with the entry at its end, or without it. */
export const ticked = <Entry,>(list: Entry[], entry: Entry, on: boolean) =>
  on ? [...list, entry] : list.filter(other => other !== entry)

type Props = {placeholder?: string; maxLength?: number; onSearch: (name: string) => unknown}

/**
 * Keeps the typed text to itself and reports it only on a search, by the keyboard or the button.
 * Where `plainText` gives null or undefined, the field keeps its former text.
 */
export function NameSearch({placeholder = '请输入', maxLength = 30, onSearch}: Props) {
  const [name, setName] = useState('')
  return (
    <Row style={styles.row}>
      <SearchBar
        placeholder={placeholder}
        maxLength={maxLength}
        value={name}
        onChangeText={typed => setName(plainText(typed) ?? name)}
        onSearch={onSearch}
      />
      <TextButton text="搜索" onPress={() => onSearch(name)} />
    </Row>
  )
}

const styles = StyleSheet.create({
  row: {paddingVertical: 2, paddingHorizontal: Metrics.gap, backgroundColor: Colors.white},
})
