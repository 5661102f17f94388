import {FloatingPriceBadge} from '@/Components/Contract/FloatingPriceBadge'
import {DealGoods} from '@/Components/Deal/DealGoods'
import {Row} from '@/Kit/Layout'
import {isAsset} from '@/Service/records/auction'
import type {TrdOrder} from '@/Service/records/order'
import {isYes} from '@/Utils/codes'
import {shown} from '@/Utils/words'

export function OrderGoods({order, on}: {order: TrdOrder; on: 'card' | 'detail'}) {
  return (
    <DealGoods
      on={on}
      goods={order}
      price={order.price}
      count={isAsset(order) ? undefined : order.count}
      note={on === 'detail' ? `创建时间：${shown(order.gmtCreate)}` : undefined}>
      {isYes(order.marketChangeStatus) && (
        <Row>
          <FloatingPriceBadge message="生成合同后商品价格可能根据市场行情浮动" />
        </Row>
      )}
    </DealGoods>
  )
}
