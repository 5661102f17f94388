/*
 * Lists the member's service fee statements page by page, with a search by project and a filter by
 * date. The filter's values go into each request, and its key is also the key of the list. What a
 * card says, how urgent it looks and where it leads are read from the statement's stage, so the
 * rules for the states stay in the stages module.
 */
import {StyleSheet} from 'react-native'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {Button} from '@/Kit/Button'
import type {FilterField} from '@/Kit/FilterForm'
import {Column, Divider, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {ListScreen} from '@/Kit/ListScreen'
import {Money} from '@/Kit/Money'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {newestFirst} from '@/Service/records/common'
import {type RestAccount, type StatementFilter, StatementStatus} from '@/Service/records/memberServices'
import {navigator} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {isAbsent} from '@/Utils/absent'
import {is} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {screenOf, stageOf} from './stages'

/**
 * The filter starts from these values: no project name and no limit on the dates.
 */
const noFilter: StatementFilter = {startDate: '', endDate: '', projectName: ''}

/**
 * The names are fields of StatementFilter. The date entry fills two of them at once, and
 * `projectName` is also the field of the search bar, so both places edit the same value.
 */
const fields: FilterField<StatementFilter>[] = [
  {label: '项目名称', name: 'projectName'},
  {label: '对账时间', from: 'startDate', to: 'endDate', bare: true},
]

export function ServiceFeeSettlement() {
  const filter = useFilter(noFilter)
  const statements = usePagedList({
    key: filter.key,
    // newestFirst adds the order to the page being asked for, and the filter values travel
    // separately from it.
    load: at => Api.MemberInfo.getRestAccountPage(filter.values, newestFirst(at)),
  })
  return (
    <ListScreen
      title="服务费对账结算"
      filter={filter}
      search={{name: 'projectName', placeholder: '请输入项目名称'}}
      fields={fields}
      list={statements}
      card={statement => <StatementCard statement={statement} />}
    />
  )
}

function StatementCard({statement}: {statement: RestAccount}) {
  // `due` marks a statement that waits for the member: its button is solid and reads 处理, while
  // others get a plain 查看.
  const {listed, due} = stageOf(statement)
  // Shared by the card and its button, so a tap on either leads to the same screen. screenOf
  // chooses that screen from the statement.
  const open = () => navigator.open(screenOf(statement))
  return (
    <LinkCard
      onPress={open}
      foot={
        <>
          <Divider />
          <Row spread style={styles.foot}>
            <Text color={is(statement.accountRestStatus, StatementStatus.done) ? 'gray9' : 'amber'}>{listed}</Text>
            <Button small text={due ? '处理' : '查看'} look={due ? 'solid' : 'plain'} onPress={open} />
          </Row>
        </>
      }>
      <Row>
        <Text size="small" color="gray6" fill lines={1}>{`结算单号:${shown(statement.accountNo)}`}</Text>
        <Text size="small" color="gray9">
          {statement.accountDate}
        </Text>
      </Row>
      <Text size="large" color="word" bold lines={1}>{`项目名称:${shown(statement.projectName)}`}</Text>
      <Row align="flex-start">
        <Fee label="服务费预结金额" badge="预" amount={statement.currentFeePrice} />
        <Fee label="服务费结算金额" badge="实" amount={statement.currentRealFeePrice} />
      </Row>
      <Column gap={2}>
        <Text size="small" color="gray9">
          结算周期
        </Text>
        <Text color="word">{statement.cycleDate}</Text>
      </Column>
    </LinkCard>
  )
}

/**
 * The card uses this twice, for the advance amount with the badge 预 and for the settled one with
 * 实.
 */
function Fee({label, badge, amount}: {label: string; badge: string; amount?: number}) {
  // A missing amount is shown as a grey -- and never reaches Money, so a fee that is not known yet
  // does not look like a sum.
  return (
    <Column fill gap={2}>
      <Row gap={4}>
        <Text size="small" color="gray9">
          {label}
        </Text>
        <Text size="tiny" color="amber" align="center" style={styles.badge}>
          {badge}
        </Text>
      </Row>
      {isAbsent(amount) ? (
        <Text size="title" color="gray9">
          --
        </Text>
      ) : (
        <Money amount={amount} color="word" />
      )}
    </Column>
  )
}

/**
 * The negative margins take 6 off the space above and below the foot. The badge is a circle: a
 * line of 16 plus two borders of 1 makes it 18 high, equal to its width, and the radius is half of
 * that.
 */
const styles = StyleSheet.create({
  foot: {marginVertical: -6},
  badge: {width: 18, lineHeight: 16, borderRadius: 9, borderWidth: 1, borderColor: Colors.orange},
})
