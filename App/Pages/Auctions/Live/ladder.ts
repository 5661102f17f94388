import type {Check} from '@/Utils/checks'
import {type Numeric, toThousandths} from '@/Utils/decimal'
import {isHidden} from '@/Utils/format'

export type Ladder = {unitPrice: Numeric; bidLadder: Numeric}

/** Whole steps away from the start price, below it too: the platform judges those. Without a step nothing is. */
const onLadder = (price: Numeric, {unitPrice, bidLadder}: Ladder) =>
  (toThousandths(price) - toThousandths(unitPrice)) % toThousandths(bidLadder) === 0

export const bidChecks = (price: string, ladder: Ladder): Check[] => [
  [!Number(price), '请输入价格'],
  // A start price that is hidden gives nothing to count from.
  [!isHidden(ladder.unitPrice) && !onLadder(price, ladder), '输入的价格必须是阶梯价格的整数倍'],
]
