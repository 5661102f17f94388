/*
 * Counts down on a button and then replaces the navigation stack with the order's pages, which
 * pressing the button does at once. Both ways run the same `showOrder`, so they end on the same
 * stack.
 */
import {useEffect, useEffectEvent, useState} from 'react'
import {Outcome} from '@/Components/Result/Outcome'
import {ResultPicture} from '@/Components/Result/ResultPicture'
import {Button} from '@/Kit/Button'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Payer} from '@/Service/records/pay'
import {useFocus} from '@/State/focus'
import {type Destination, navigator, tabs, useParams} from '@/State/navigator'
import {is} from '@/Utils/codes'
import {headlineOf} from './results'

/** An order has been paid, or submitted with nothing to pay: five seconds later its detail opens. */
export function PayResultNew() {
  const {id, payer, order, offline} = useParams<'PayResultNew'>()
  const [seconds, setSeconds] = useState(5)

  // Without an `id` the detail is left out and the order list ends up on top.
  function showOrder() {
    const bySeller = is(payer, Payer.seller)
    const detail: Destination[] = id ? [{name: bySeller ? 'SaleOrderDetail' : 'BuyOrderDetail', params: {id}}] : []
    navigator.reset(
      {name: 'Footer', params: {index: tabs.mine}},
      {name: bySeller ? 'SaleOrderManagement' : 'OrderManagement'},
      ...detail,
    )
  }

  useFocus(() => {
    const timer = setInterval(() => setSeconds(left => left - 1), 1000)
    return () => clearInterval(timer)
  })

  // Zero is still shown for a full tick: 5 reaches 0 after five ticks, and the sixth makes it -1.
  const isOver = seconds < 0
  const onOver = useEffectEvent(showOrder)
  // Depending on the boolean rather than on `seconds` keeps later ticks from navigating again.
  useEffect(() => {
    if (isOver) onOver()
  }, [isOver])

  return (
    <Page title="支付结果" white>
      <Column gap={40} style={{padding: 32, paddingTop: 56}}>
        <Outcome
          picture={<ResultPicture of={order || offline ? 'document' : 'payment'} />}
          headline={order ? '订单提交成功' : headlineOf(offline)}
        />
        <Button text={`订单详情 ${Math.max(seconds, 0)}S`} onPress={showOrder} />
      </Column>
    </Page>
  )
}
