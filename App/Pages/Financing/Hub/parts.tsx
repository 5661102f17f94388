// What the cards of the hub are made of.
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Clock from 'lucide-react-native/icons/clock'
import type {ReactNode} from 'react'
import {Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {FinancingApplication} from '@/Service/records/financing'
import {isEnterprise} from '@/Service/records/standing'
import {navigator} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {figure} from './rules'

/**
 * `value` is ready text: callers format it first, by `figure` or by `shown` with a '--' fallback.
 * `beside` sits next to the caption, not the value.
 */
type FigureProps = {label: string; value: string; stressed?: boolean; beside?: ReactNode}

/** Half a row: a caption over its value. */
export function Figure({label, value, stressed, beside}: FigureProps) {
  return (
    <Column fill gap={2} role="group" aria-label={label}>
      <Row gap={4} wrap>
        <Text size="small" color="gray6">
          {label}
        </Text>
        {beside}
      </Row>
      <Text size={stressed ? 'title' : 'regular'} color={stressed ? 'red' : 'word'} bold>
        {value}
      </Text>
    </Column>
  )
}

/**
 * The text fills the row, which pushes `children`, such as a status tag or a money link, to the
 * far end. A missing day still goes through `figure`.
 */
export function DatedLine({label, day, children}: {label: string; day?: string; children: ReactNode}) {
  return (
    <Row gap={4}>
      <Clock size={14} color={Colors.gray9} />
      <Text size="note" color="gray6" fill>
        {label + figure(day)}
      </Text>
      {children}
    </Row>
  )
}

export function MoneyLink({application, projectNo}: {application: FinancingApplication; projectNo?: string}) {
  // One word serves the link's text and the screen's parameter: an enterprise reads 还款明细 and
  // passes 还款, another user reads 借款明细 and passes 借款.
  const title = isEnterprise(useUser()) ? '还款' : '借款'
  const {applyAccountName, applyAccountNo} = application
  const open = () => navigator.navigate('MoneyDetail', {title, projectNo, applyAccountName, applyAccountNo})
  return (
    <Tap onPress={open} hitSlop={13}>
      <Row gap={0}>
        <Text size="note" color="mainTone">{`${title}明细`}</Text>
        <ChevronRight size={15} color={Colors.mainTone} />
      </Row>
    </Tap>
  )
}

/**
 * Takes raw numbers, unlike `Figure`, and formats them itself; any of them may be missing.
 */
type LoanProps = {owed?: number; borrowed?: number; usable?: number; link: ReactNode}

/** The figures of a goods-purchase credit, or of one of its projects. */
export function LoanFigures({owed, borrowed, usable, link}: LoanProps) {
  // The amount is nested inside the caption's text, so both run on as one line of text, while
  // `fill` keeps the link at the right.
  return (
    <>
      <Row>
        <Text color="word" fill>
          {'待还本金(元): '}
          <Text size="regular" color="red" bold>
            {figure(owed)}
          </Text>
        </Text>
        {link}
      </Row>
      <Row>
        <Figure label="借款总额(元)" value={figure(borrowed)} />
        <Figure label="剩余可用鸥券(元)" value={figure(usable)} />
      </Row>
    </>
  )
}
