import {useRef, useState} from 'react'
import {View} from 'react-native'
import {chooseOperator} from '@/Components/Confirm/operators'
import type {Anchor} from '@/Components/Guide/showCoachMark'
import {showCoachTour} from '@/Components/Guide/showCoachTour'
import {onceCertified} from '@/Components/Qualification/asMember'
import {accepted} from '@/Data/run'
import {useEachAnswer} from '@/Data/useEachAnswer'
import {useLoad} from '@/Data/useLoad'
import {Page} from '@/Kit/Page'
import {Placeholder} from '@/Kit/Placeholder'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {Reminder} from '@/Service/records/centre'
import {type ApplyRole, OperatorsFor, RoleDirection} from '@/Service/records/permissions'
import type {FaceCheckMan} from '@/Service/records/qualification'
import {useFocus} from '@/State/focus'
import {Metrics} from '@/Theme/Metrics'
import {isYes} from '@/Utils/codes'
import {confirmedBy} from './application'
import {BuyerCard, roleIcons, SellerCard} from './RoleCard'
import {submitApplication} from './requests'

const sides = ['buy', 'sale'] as const
const titles = ['买方权限', '卖方权限']

/** The member's trading roles, and how far the application for each has come. */
export function ApplyJurisdictionIndex() {
  const [tab, setTab] = useState(0)
  const side = sides[tab]!
  const roles = useLoad({
    key: side,
    load: () => Api.MemberInfo.listApplyRole({directionType: RoleDirection[side]}),
    quiet: true,
  })
  const operators = useLoad({load: () => Api.MemberInfo.findFaceCheckMan(OperatorsFor.buyerRole), quiet: true})
  const lastOperator = useRef<FaceCheckMan>(undefined)
  const guideDue = useRef(false)
  const bar = useRef<Anchor>(null)

  useFocus(() => {
    guideDue.current = true
    lastOperator.current = undefined
  })

  useEachAnswer(roles.data, ({operateNotifyFlag}) => {
    if (!guideDue.current || !isYes(operateNotifyFlag)) return
    guideDue.current = false
    showGuide(bar.current)
  })

  const show = (index: number) => (index === tab ? roles.reload() : setTab(index))

  async function applyToBuy({id, entApplyRole}: ApplyRole) {
    const operator = await chooseOperator(operators.data ?? [], lastOperator.current)
    if (!operator) return
    lastOperator.current = operator
    const application = {applyRoleId: id, entApplyRoleId: entApplyRole?.id ?? '', ...confirmedBy(operator)}
    if (await submitApplication(application)) await roles.reload()
  }

  async function dismiss({entApplyCat}: ApplyRole) {
    if (entApplyCat && (await accepted(() => Api.MemberInfo.readEntApplyRole(entApplyCat.id)))) await roles.reload()
  }

  const cards = roles.data?.applyList ?? []
  return (
    <Page
      title="申请权限"
      scroll
      tab={tab}
      header={
        <View ref={bar} collapsable={false}>
          <Tabs tabs={titles} tab={tab} onTab={show} />
        </View>
      }>
      {cards.length === 0 && <Placeholder of={roles} />}
      {cards.map(role =>
        side === 'buy' ? (
          <BuyerCard key={role.id} role={role} onApply={() => onceCertified(() => applyToBuy(role))} />
        ) : (
          <SellerCard key={role.id} role={role} onDismiss={() => dismiss(role)} />
        ),
      )}
    </Page>
  )
}

function showGuide(anchor: Anchor | null) {
  const spot = (tab: number) => (
    <View style={{borderRadius: Metrics.radius, overflow: 'hidden'}}>
      <Tabs tabs={titles} tab={tab} onTab={() => {}} />
    </View>
  )
  // biome-ignore format: one stop a line
  return showCoachTour(Reminder.permission, [
    {anchor, spot: spot(1), arrowAt: '73%', Icon: roleIcons.sale, title: '我要卖货', text: '填写保证金与交易品种，审核通过后即可发布挂牌和竞价。'},
    {anchor, spot: spot(0), arrowAt: '23%', Icon: roleIcons.buy, title: '我要买货', text: '选择操作人完成人脸识别，审核通过后即可下单和参与竞价。'},
  ])
}
