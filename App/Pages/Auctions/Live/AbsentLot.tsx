import type {ComponentProps} from 'react'
import {DetailScreen} from '@/Kit/DetailScreen'
import {NotContent} from '@/Kit/NotContent'
import {Page} from '@/Kit/Page'
import {lotWithdrawn} from '@/Service/records/lot'
import {is} from '@/Utils/codes'

type Props = Pick<ComponentProps<typeof DetailScreen>, 'title' | 'of'>

/** Stands in the place of a live lot's page until the lot is there, and where its seller has withdrawn it. */
export function AbsentLot({title, of}: Props) {
  if (!is(of.failure?.errorCode, lotWithdrawn)) return <DetailScreen title={title} of={of} empty="暂无内容" />
  return (
    <Page title={title}>
      <NotContent text="该商品已被撤回" />
    </Page>
  )
}
