import CircleHelp from 'lucide-react-native/icons/circle-question-mark'
import type {ReactNode} from 'react'
import {IconButton} from '@/Kit/Button'
import {Card, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Metrics} from '@/Theme/Metrics'

export type Verdict = {text: string; color: 'amber' | 'red' | 'green' | 'gray9'}

type Props = {
  title?: string
  verdict?: Verdict
  /** Adds the line "驳回原因：". */
  rejection?: {reason?: string} | false
  /** A question mark follows the verdict, and runs this. */
  explain?: () => unknown
  /** Stands at the end of the row: a button. */
  children?: ReactNode
}

/** The card "审核状态" of anything that the platform reviews. */
export function ReviewState({title = '审核状态', verdict, rejection, explain, children}: Props) {
  return (
    <Card gap={0} style={{paddingVertical: 4}}>
      <Row gap={0} style={{minHeight: Metrics.touch}}>
        <Text fill size="large" color="word" bold>
          {title}
        </Text>
        {verdict && (
          <Text color={verdict.color} bold>
            {verdict.text}
          </Text>
        )}
        {explain && (
          <IconButton icon={CircleHelp} size={17} color={verdict?.color} label="查看原因" onPress={explain} />
        )}
        {children}
      </Row>
      {rejection && (
        <Text size="note" color="gray6" style={{paddingBottom: 10}}>
          驳回原因：{rejection.reason}
        </Text>
      )}
    </Card>
  )
}
