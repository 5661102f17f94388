import {useState} from 'react'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import type {Action} from '@/Kit/Button'
import {Actions} from '@/Kit/Button'
import type {FilterField} from '@/Kit/FilterForm'
import {Column, Divider, Row} from '@/Kit/Layout'
import {LinkCard} from '@/Kit/LinkCard'
import {ListScreen} from '@/Kit/ListScreen'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Compensate, Renege} from '@/Service/records/breach'
import type {Side} from '@/Service/records/common'
import {newestFirst, SideCode} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {navigator} from '@/State/navigator'
import {permitted} from '@/State/permitted'
import {useCan} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import {byCode} from '@/Utils/codes'
import {inYuan} from '@/Utils/format'
import {joined, shown} from '@/Utils/words'
import {
  breachTags,
  compensationStates,
  isUndecided,
  mayOpenBreach,
  mayTopUp,
  nameInBreach,
  topUpPage,
} from './breachRules'

export const BuyBreachList = () => <BreachList side="buy" />
export const SaleBreachList = () => <BreachList side="sale" />

const sides = {
  buy: {breach: 'BuyBreachDetail', compensation: 'BuyCompensateDetail', topUp: '补缴保证金'},
  sale: {breach: 'SaleBreachDetail', compensation: 'SaleCompensateDetail', topUp: '缴纳保证金'},
} as const

const noEntries = {number: '', bizCode: '', gmtCreateStart: '', gmtCreateEnd: ''}

const filterFields: FilterField<typeof noEntries>[] = [
  {label: '关联单号', name: 'bizCode'},
  {label: '日期', from: 'gmtCreateStart', to: 'gmtCreateEnd'},
]

function BreachList({side}: {side: Side}) {
  const [tab, setTab] = useState(0)
  const filter = useFilter(noEntries)
  const {number, ...narrowed} = filter.values
  const role = SideCode[side]
  const breaches = usePagedList({
    key: filter.key,
    load: at => Api.Breach.getBreachList({operatorRole: role, renegeNo: number, ...narrowed}, newestFirst(at)),
    enabled: tab === 0,
  })
  const compensations = usePagedList({
    key: filter.key,
    load: at => Api.Breach.getCompensateList({renegeRole: role, compensateNo: number, ...narrowed}, at),
    enabled: tab === 1,
  })

  function onTab(chosen: number) {
    if (chosen !== tab) filter.reset()
    setTab(chosen)
  }

  const frame = {
    title: '违约管理',
    search: {name: 'number', placeholder: '输入违约单号'} as const,
    fields: filterFields,
    tabs: ['我的违约', '收到赔付'],
    ...{filter, tab, onTab},
  }
  return tab === 0 ? (
    <ListScreen {...frame} list={breaches} card={breach => <BreachItem side={side} breach={breach} />} />
  ) : (
    <ListScreen {...frame} list={compensations} card={entry => <CompensateItem side={side} entry={entry} />} />
  )
}

function BreachItem({side, breach}: {side: Side; breach: Renege}) {
  const can = useCan()
  const mayOpen = mayOpenBreach(side, can)
  const isDecided = !isUndecided(breach)
  const open = () => permitted(mayOpen, () => navigator.navigate(sides[side].breach, {id: breach.id}))
  const topUp = () => (breach.dissent ? navigator.open(topUpPage(side, breach)) : showToast('数据异常,请联系管理员'))
  return (
    <CaseCard
      number={`违约单号：${shown(breach.renegeNo)}`}
      tag={byCode(breach.frontStatus, breachTags)}
      title={joined('', isDecided && nameInBreach(breach), breach.renegeTypeStr)}
      sum={isDecided ? inYuan(breach.renegePrice) : undefined}
      notes={[shown(breach.gmtCreate)]}
      onPress={open}
      actions={[
        {when: mayTopUp(side, breach, can), text: sides[side].topUp, look: 'solid', run: topUp},
        {when: mayOpen, text: '查看', look: 'hollow', run: open},
      ]}
    />
  )
}

function CompensateItem({side, entry}: {side: Side; entry: Compensate}) {
  const {compensateNo, compensateAmount, accountAmount} = entry
  const open = () => navigator.navigate(sides[side].compensation, {compensateNo})
  return (
    <CaseCard
      number={`赔付单号：${shown(compensateNo)}`}
      tag={byCode(entry.status, compensationStates)}
      title="竞拍-卖方撤回违约赔付"
      sum={inYuan(compensateAmount)}
      notes={[`服务费：${inYuan(Number(compensateAmount) - Number(accountAmount))}`, shown(entry.gmtCreate)]}
      onPress={open}
      actions={[{text: '查看', run: open}]}
    />
  )
}

type CardProps = {
  number: string
  tag?: {text: string; tone: Tone}
  title: string
  sum?: string
  notes: string[]
  actions: Action[]
  onPress: () => unknown
}

function CaseCard({number, tag, title, sum, notes, actions, onPress}: CardProps) {
  return (
    <LinkCard
      gap={8}
      onPress={onPress}
      foot={
        <Row wrap spread align="flex-end">
          <Column gap={2}>
            {sum ? (
              <Text size="title" color="red" bold>
                {sum}
              </Text>
            ) : null}
            {notes.map(note => (
              <Text key={note} size="small" color="gray9">
                {note}
              </Text>
            ))}
          </Column>
          <Actions small actions={actions} />
        </Row>
      }>
      <Row>
        <Text size="small" color="gray6" fill lines={1}>
          {number}
        </Text>
        {tag && <Tag text={tag.text} tone={tag.tone} />}
      </Row>
      <Divider />
      <Text size="large" color="word" bold lines={2}>
        {title}
      </Text>
    </LinkCard>
  )
}
