import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Questions from 'lucide-react-native/icons/message-circle-question-mark'
import {StyleSheet} from 'react-native'
import {Gradient} from '@/Kit/Gradient'
import {Column, Row} from '@/Kit/Layout'
import {Section} from '@/Kit/Rows'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'

export type CommonQuestion = {question: string; answer: string; more?: string}

const centreQuestions: CommonQuestion[] = [
  {
    question: 'Q.如何参加秒杀？',
    answer:
      '1.交易规则 重点关注保证金规则和付款方式，保证金规则包含双方的保证金比例或金额、是否抵货款、验货和验票后的付',
    more: '详情',
  },
  {question: 'Q.如何确认是秒杀成功？', answer: '如果报名后未出价或者未竞价成功，保证金会在拍卖结果公布后解冻'},
]

export function CommonQuestions({questions = centreQuestions}: {questions?: CommonQuestion[]}) {
  return (
    <Section title="常见问题">
      <Row style={styles.rules}>
        <Gradient from="#F3F8FF" to="#DCEAFE" />
        <Column gap={4} fill>
          <Text size="large" color="mainTone" bold>
            渡鸥网竞价规则？
          </Text>
          <Text size="small" color="mainTone" lines={1}>
            {['报名规则', '出价规则', '成交规则', '查看规则'].join(' | ')}
          </Text>
        </Column>
        <Column>
          <Questions size={36} color={Colors.brightBlue} strokeWidth={1.4} />
        </Column>
      </Row>
      {questions.map(({question, answer, more}) => (
        <Column key={question} gap={4}>
          <Text color="word" bold lines={1}>
            {question}
          </Text>
          <Row align="flex-end" gap={2}>
            <Text size="small" color="gray6" fill lines={2}>
              {answer}
            </Text>
            {more ? (
              <Text size="small" color="mainTone">
                {more}
              </Text>
            ) : null}
          </Row>
        </Column>
      ))}
      <Tap onPress={() => navigator.navigate('Question')} hitSlop={13} style={styles.help}>
        <Text size="note" color="gray6">
          帮助中心
        </Text>
        <ChevronRight size={14} color={Colors.gray9} />
      </Tap>
    </Section>
  )
}

const styles = StyleSheet.create({
  rules: {padding: 12, borderRadius: 8, overflow: 'hidden'},
  help: {flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end'},
})
