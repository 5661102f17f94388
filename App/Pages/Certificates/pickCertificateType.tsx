import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {useLoad} from '@/Data/useLoad'
import {SheetBody} from '@/Kit/dialogs'
import {Column} from '@/Kit/Layout'
import {Placeholder} from '@/Kit/Placeholder'
import {type Close, sheet} from '@/Kit/popups'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {Dictionary} from '@/Service/records/profile'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** Gives the name of the type that was confirmed, or nothing when the user backs out. */
export const pickCertificateType = (current: string) =>
  sheet<string>(close => <CertificateType current={current} close={close} />, {title: '证书类型'})

function CertificateType({current, close}: {current: string; close: Close<string>}) {
  const [chosen, setChosen] = useState(current)
  const types = useLoad({
    load: () => Api.Certificate.selectUserDictionary({type: Dictionary.certificateTypes}),
    on: 'mount',
    quiet: true,
  })
  return (
    <SheetBody
      actions={[
        {text: '取消', look: 'plain', run: () => close()},
        {text: '确定', run: () => close(chosen)},
      ]}>
      <Column gap={2} role="radiogroup" style={styles.list}>
        {!types.data?.length && <Placeholder of={types} />}
        {types.data?.map(({name}) => (
          <Tap
            key={name}
            role="radio"
            aria-checked={name === chosen}
            onPress={() => setChosen(name)}
            style={[Helpers.center, styles.row, name === chosen && styles.chosen]}>
            <Text size="large" color={name === chosen ? 'mainTone' : 'word'} bold={name === chosen} lines={1}>
              {name}
            </Text>
          </Tap>
        ))}
      </Column>
    </SheetBody>
  )
}

const styles = StyleSheet.create({
  list: {minHeight: 280},
  row: {height: Metrics.touch, borderRadius: 8},
  chosen: {backgroundColor: Colors.paleBlue},
})
