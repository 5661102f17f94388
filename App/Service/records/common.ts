/** Identifiers are numbers in records and texts when they come from a link. */
export type Id = number | string

export type Side = 'buy' | 'sale'

export const otherSide = (side: Side): Side => (side === 'buy' ? 'sale' : 'buy')

export const sideWords = {buy: '买方', sale: '卖方'} as const

/** Who applies, objects or is in breach. */
export const SideCode = {buy: 1, sale: 2} as const

/** `directionType`: the side for which a list is asked or a change is made. */
export const Direction = {sale: '1', buy: '2'} as const

/** `bizType`: the kind of lot that a search has found, or that an order comes from. */
export const BizType = {listing: 1, auction: 2, purchase: 5} as const

/** One page of a list; pages count from 1. An empty one may have no `content`. */
export type PageResult<Row> = {content?: Row[]; total: number; pageCount: number}

/** What `usePagedList` asks its `load` for. Both go out: a list that is read anew asks for all its pages as one. */
export type PageAt = {page: number; size: number}

/** The query of a paged list. `sort` terms read "gmtCreate,desc". */
export type PageQuery = PageAt & {sort?: string | string[]}

/** The paging of lists whose path holds its own query. */
export type Paging = {pageNumber: number; pageSize: number}

export type Outcome = {result: boolean}

/** Newest first, as nearly every list is sorted. */
export const newestFirst = (at: PageAt): PageQuery => ({...at, sort: 'gmtCreate,desc'})

export const numbered = ({page, size}: PageAt): Paging => ({pageNumber: page, pageSize: size})
