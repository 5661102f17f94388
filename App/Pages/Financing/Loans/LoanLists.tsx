import type {ReactNode} from 'react'
import {BankBackdrop} from '@/Components/Bank/BankPage'
import {usePagedList} from '@/Data/usePagedList'
import {Card, Divider, Row} from '@/Kit/Layout'
import {ListScreen} from '@/Kit/ListScreen'
import {Money} from '@/Kit/Money'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {type Answer, failed} from '@/Service/answer'
import type {FinancingOrder, RepaymentItem} from '@/Service/records/financing'
import {isEnterprise} from '@/Service/records/standing'
import {navigator, useParams} from '@/State/navigator'
import {useUser} from '@/State/signedIn'
import type {Code} from '@/Utils/codes'
import {sumMoney} from '@/Utils/decimal'
import {formatNum} from '@/Utils/format'
import {shown} from '@/Utils/words'

/** An enterprise sees the repayments of a project, and a person the loans of the account. */
export function MoneyDetail() {
  const {title, projectNo, applyAccountNo, applyAccountName} = useParams<'MoneyDetail'>()
  const heading = `${shown(title)}明细`
  return isEnterprise(useUser()) ? (
    <WholeList
      title={heading}
      load={() => Api.CZBank.findAssetPackageRepaymentDetails({projectNo})}
      card={item => <ProjectRepayment {...item} />}
    />
  ) : (
    <WholeList
      title={heading}
      load={() => Api.CZBank.findFinancingOrderList({applyAccountNo, applyAccountName})}
      card={order => <LoanOrder {...order} />}
    />
  )
}

export function RepaymentDetail() {
  const {orderNo} = useParams<'RepaymentDetail'>()
  return (
    <WholeList
      title="还款明细"
      load={() => Api.CZBank.findOrderList({orderNo})}
      card={item => <OrderRepayment {...item} />}
    />
  )
}

type Props<Item> = {title: string; load: () => Promise<Answer<Item[]>>; card: (item: Item) => ReactNode}

/** A list that comes in one answer. */
function WholeList<Item>({title, load, card}: Props<Item>) {
  const list = usePagedList({
    quiet: true,
    async load() {
      const answer = await load()
      if (failed(answer)) return answer
      const content = Array.isArray(answer) ? answer : []
      return {content, total: content.length}
    },
  })
  return <ListScreen title={title} backdrop={<BankBackdrop />} list={list} card={card} />
}

const Small = ({children}: {children?: string}) => (
  <Text size="small" color="gray9">
    {children}
  </Text>
)

const partsOf = (principal?: Code, interest?: Code) => `本金${shown(principal)} + 利息${shown(interest)}`

function ProjectRepayment({repayAmountBj, repayAmountLx, repayTime}: RepaymentItem) {
  return (
    <Card gap={4}>
      <Row spread>
        <Money amount={sumMoney([repayAmountBj, repayAmountLx])} color="word" />
        <Small>{repayTime}</Small>
      </Row>
      <Small>{partsOf(repayAmountBj, repayAmountLx)}</Small>
    </Card>
  )
}

function LoanOrder({orderNo, repayAmountBjTotal, repayAmountLxTotal}: FinancingOrder) {
  return (
    <Card gap={4} style={{paddingBottom: 0}}>
      <Row spread>
        <Money amount={sumMoney([repayAmountBjTotal, repayAmountLxTotal])} color="word" />
        <Small>{orderNo}</Small>
      </Row>
      <Small>{partsOf(repayAmountBjTotal, repayAmountLxTotal)}</Small>
      <Tap onPress={() => navigator.navigate('RepaymentDetail', {orderNo})} style={{marginTop: 6}}>
        <Divider />
        <Row spread style={{height: 46}}>
          <Text color="word">还款详情</Text>
          <Text color="mainTone">查看</Text>
        </Row>
      </Tap>
    </Card>
  )
}

function OrderRepayment({productId, repayAmountBj, repayAmountLx, repayTime}: RepaymentItem) {
  return (
    <Card gap={4}>
      <Row spread>
        <Text color="word" bold lines={1}>{`ID: ${shown(productId)}`}</Text>
        <Text size="regular" color="word" bold>
          {formatNum(sumMoney([repayAmountBj, repayAmountLx]))}
        </Text>
      </Row>
      <Row spread wrap>
        <Small>{repayTime}</Small>
        <Small>{partsOf(repayAmountBj, repayAmountLx)}</Small>
      </Row>
    </Card>
  )
}
