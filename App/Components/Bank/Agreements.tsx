import {StyleSheet} from 'react-native'
import {type DocumentOptions, openDocument} from '@/Components/Web/openDocument'
import {Tick} from '@/Kit/CheckBox'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Config} from '@/State/Config'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'

/** The link's text, the name of its PDF without the ending, and how the viewer opens it. */
export type Agreement = DocumentOptions & {text: string; file: string}

const openAgreement = ({text, file, ...options}: Agreement) =>
  openDocument(`${Config.documentHost}/czcb/agreement/${file}.pdf`, options)

type Props = {agreements: readonly Agreement[]; agreed: boolean; onChange: (agreed: boolean) => void; lead?: string}

/** The tick by which the member accepts agreements of 稠州银行, with a link to each. */
export function Agreements({agreements, agreed, onChange, lead = '我已阅读并同意'}: Props) {
  return (
    <Row gap={0} align="flex-start">
      <Tap role="checkbox" label={lead} aria-checked={agreed} onPress={() => onChange(!agreed)} style={styles.box}>
        <Tick checked={agreed} />
      </Tap>
      <Text fill size="note" color="gray6" style={styles.words}>
        {lead}
        {agreements.map(agreement => (
          <Text key={agreement.file} role="link" size="note" color="mainTone" onPress={() => openAgreement(agreement)}>
            {agreement.text}
          </Text>
        ))}
      </Text>
    </Row>
  )
}

const styles = StyleSheet.create({
  box: {width: Metrics.touch, height: Metrics.touch, marginLeft: -8, ...Helpers.center},
  words: {paddingTop: 13, paddingBottom: 8},
})
