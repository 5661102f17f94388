import ChevronRight from 'lucide-react-native/icons/chevron-right'
import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'
import {notice} from '@/Kit/dialogs'
import {Card, Divider, Row} from '@/Kit/Layout'
import {Rows, Section} from '@/Kit/Rows'
import {Tag} from '@/Kit/Tag'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import type {Explanation, Term} from './terms'

/** A tap beside it closes it too. */
export const explain = (explanation: Explanation) => notice({...explanation, modal: false})

const QuestionMark = () => <CircleHelp size={14} color={Colors.gray9} />

function TermValue({term: {value, explain: explanation, onPress, link, arrow, tag}}: {term: Term}) {
  const run = explanation ? () => explain(explanation) : onPress
  const content = (
    <>
      <Text color="word" style={styles.text}>
        {value}
      </Text>
      {tag ? <Tag text={tag} tone="green" /> : null}
      {link ? <Text color="mainTone">{link}</Text> : null}
      {arrow && <ChevronRight size={16} color={Colors.gray9} />}
      {explanation ? <QuestionMark /> : null}
    </>
  )
  if (!run) return <View style={styles.value}>{content}</View>
  return (
    <Tap onPress={run} hitSlop={12} style={styles.value}>
      {content}
    </Tap>
  )
}

export function TermRows({terms, blank}: {terms: readonly Term[]; blank?: boolean}) {
  const rows = applicable(terms).map(term => ({
    label: term.label,
    value: term.explain || term.onPress || term.tag ? <TermValue term={term} /> : term.value,
  }))
  return <Rows rows={rows} blank={blank} />
}

/** A section for `SectionTabs` that holds nothing but terms. */
export const termSection = (title: string, terms: readonly Term[]) => ({
  title,
  content: (
    <Section title={title}>
      <TermRows terms={terms} />
    </Section>
  ),
})

function Figure({term: {label, value, explain: explanation, tag}}: {term: Term}) {
  const content = (
    <>
      <Text size="large" color="word" align="center" bold>
        {value}
      </Text>
      <Row gap={2}>
        <Text size="small" color="gray9">
          {label}
        </Text>
        {explanation ? <QuestionMark /> : null}
      </Row>
      {tag ? <Tag text={tag} tone="orange" /> : null}
    </>
  )
  if (!explanation) return <View style={styles.figure}>{content}</View>
  return (
    <Tap onPress={() => explain(explanation)} style={styles.figure}>
      {content}
    </Tap>
  )
}

/** A lot's key figures side by side, above its main terms. */
export function KeyTerms({figures, terms}: {figures: readonly Term[]; terms: readonly Term[]}) {
  return (
    <Card gap={12}>
      <Row gap={0} align="flex-start" style={styles.figures}>
        {applicable(figures).map((term, index) => (
          <Fragment key={term.label}>
            {index > 0 && <View style={styles.between} />}
            <Figure term={term} />
          </Fragment>
        ))}
      </Row>
      {terms.length > 0 && (
        <>
          <Divider />
          <TermRows terms={terms} />
        </>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  value: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4},
  text: {flexShrink: 1},
  figures: {marginHorizontal: -10},
  figure: {flex: 1, minHeight: Metrics.touch, alignItems: 'center', gap: 3},
  between: {width: StyleSheet.hairlineWidth, height: 26, marginTop: 8, backgroundColor: Colors.outline},
})
