import {StyleSheet, View} from 'react-native'
import {type Form, useValues} from '@/Data/useForm'
import {Helpers} from '@/Theme/Helpers'
import {Tick} from './CheckBox'
import {type Option, SheetBody} from './dialogs'
import {NotContent} from './NotContent'
import {sheet} from './popups'
import {Tap} from './Tap'
import {Text} from './Text'

/** Held in a form, so that the ticks last as long as the load that made it. */
export type Ticks<Value> = {options: readonly (Option<Value> & {ticked?: boolean})[]}

/** The values that are ticked, in the list's order, those that cannot be changed included. */
export const tickedIn = <Value,>({options}: Ticks<Value>) =>
  options.filter(({ticked}) => ticked).map(({value}) => value)

/** 'one' is a radio list; in 'atMostOne' the tick can also be taken away. */
type Takes = 'one' | 'atMostOne' | 'any'

export function CheckList<Value>({form, takes = 'any'}: {form: Form<Ticks<Value>>; takes?: Takes}) {
  const {options} = useValues(form)

  function toggle(tapped: number) {
    const tickOf = (was: boolean | undefined, place: number) =>
      place === tapped ? takes === 'one' || !was : takes === 'any' && was
    form.set({options: options.map((option, place) => ({...option, ticked: tickOf(option.ticked, place)}))})
  }

  if (options.length === 0) return <NotContent text="暂无数据" />
  return (
    <View>
      {options.map(({label, ticked = false, disabled}, place) => (
        <Tap
          key={place}
          role={takes === 'one' ? 'radio' : 'checkbox'}
          aria-checked={ticked}
          disabled={disabled}
          onPress={() => toggle(place)}
          style={[styles.row, Helpers.lineBelow, disabled && styles.disabled]}>
          <Tick checked={ticked} />
          <Text size="large" color="word" bold={ticked} fill>
            {label}
          </Text>
        </Tap>
      ))}
    </View>
  )
}

type Asking<Value> = {
  title: string
  takes?: Takes
  /** Runs on "确定"; the sheet stays open unless it gives true. With it the sheet also has "取消". */
  send?: (ticked: Value[]) => Promise<boolean>
}

/** A check list in a bottom sheet. Gives what was ticked on "确定", or nothing when the user backs out. */
export function askCheckList<Value>(form: Form<Ticks<Value>>, {title, takes, send}: Asking<Value>) {
  return sheet<Value[]>(
    close => {
      async function take() {
        const ticked = tickedIn(form.get())
        if (!send || (await send(ticked))) close(ticked)
      }
      return (
        <SheetBody
          actions={[
            {text: '取消', when: send, look: 'plain', run: () => close()},
            {text: '确定', run: take},
          ]}>
          <CheckList form={form} takes={takes} />
        </SheetBody>
      )
    },
    {title, modal: !send},
  )
}

const styles = StyleSheet.create({
  row: {minHeight: 52, paddingVertical: 8, gap: 10, flexDirection: 'row', alignItems: 'center'},
  disabled: {opacity: 0.4},
})
