import type {ComponentProps, ReactNode} from 'react'
import type {Loaded} from '@/Data/useLoad'
import {noData} from '@/Utils/absent'
import type {Action} from './Button'
import {Page} from './Page'
import {Placeholder} from './Placeholder'

type Props<Data> = Omit<ComponentProps<typeof Page>, 'actions' | 'footer' | 'children'> & {
  of: Loaded<Data>
  /** In the place of "暂无数据", when the platform has no such record or none was asked for. */
  empty?: ReactNode
  actions?: (data: Data) => readonly Action[]
  footer?: (data: Data) => ReactNode
  children?: (data: Data) => ReactNode
}

/**
 * The frame of a screen that shows one load: loading, failed with "重新加载", empty, or its cards and buttons.
 *
 *     const order = useLoad({load: () => Api.Order.getTrdOrderDetail({id})})
 *     <DetailScreen title="订单详情" of={order} actions={buttonsOf}>{order => <Card>…</Card>}</DetailScreen>
 *
 * A screen whose content draws its own `Page`, as a form does, returns it without children until the data is there.
 */
export function DetailScreen<Data>({of, empty, actions, footer, children, scroll = true, ...page}: Props<Data>) {
  const {data} = of
  const shown = data !== undefined && data !== noData
  return (
    <Page {...page} scroll={scroll} actions={shown ? actions?.(data) : undefined} footer={shown && footer?.(data)}>
      {shown ? children?.(data) : <Placeholder of={of} empty={empty} />}
    </Page>
  )
}
