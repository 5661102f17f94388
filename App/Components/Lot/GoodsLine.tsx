import type {ReactNode} from 'react'
import {Column, Row} from '@/Kit/Layout'
import {Picture} from '@/Kit/Picture'
import {Text} from '@/Kit/Text'
import type {LotSummary} from '@/Service/records/lot'
import {TaxTag} from './TaxTag'

type Props = {goods: Pick<LotSummary, 'coverImgUrl' | 'taxPriceFlag' | 'goodsName'>; children?: ReactNode}

/** A lot's picture, tax tag and name, with further lines below the name. */
export function GoodsLine({goods, children}: Props) {
  return (
    <Row gap={12}>
      <Picture url={goods.coverImgUrl} size={64} />
      <Column fill gap={4}>
        <Row gap={6}>
          <TaxTag flag={goods.taxPriceFlag} />
          <Text size="large" color="word" bold lines={1}>
            {goods.goodsName}
          </Text>
        </Row>
        {children}
      </Column>
    </Row>
  )
}
