import type {ReactNode} from 'react'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import type {LotSummary} from '@/Service/records/lot'
import type {Code} from '@/Utils/codes'
import {TaxTag} from './TaxTag'

export type Goods = Partial<Pick<LotSummary, 'coverImgUrl' | 'goodsName'>> & {taxPriceFlag?: Code}

type Props = {
  goods: Goods
  /** Without the tax tag, as on most cards. */
  untagged?: boolean
  children?: ReactNode
}

/** A lot's picture, tax tag and name, with further lines below the name. */
export function GoodsLine({goods, untagged, children}: Props) {
  return (
    <Row gap={12}>
      <Picture url={goods.coverImgUrl} size={64} />
      <Column fill gap={4}>
        <Row gap={6}>
          {!untagged && <TaxTag flag={goods.taxPriceFlag} />}
          <Text size="large" color="word" bold lines={1}>
            {goods.goodsName}
          </Text>
        </Row>
        {children}
      </Column>
    </Row>
  )
}
