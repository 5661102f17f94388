import type {Verdict} from '@/Components/Documents/ReviewState'
import {Card} from '@/Kit/Layout'
import {type RowData, Rows} from '@/Kit/Rows'
import {applicable} from '@/Utils/checks'

/** Heads a tab: where the application stands, and of which `kind` it is. */
export function ReviewCard({review, kind}: {review?: {verdict?: Verdict}; kind: RowData}) {
  const rows = applicable<RowData>([
    {label: '审核意见', value: review?.verdict?.text, color: review?.verdict?.color, when: review},
    kind,
  ])
  if (rows.length === 0) return null
  return (
    <Card>
      <Rows rows={rows} />
    </Card>
  )
}
