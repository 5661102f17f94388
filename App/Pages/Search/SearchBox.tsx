import type {ComponentProps} from 'react'
import {Row} from '@/Kit/Layout'
import {SearchBar} from '@/Kit/SearchBar'

/** The box in the bar of both search screens. */
export const SearchBox = (props: ComponentProps<typeof SearchBar>) => (
  <Row>
    <SearchBar placeholder="搜索品种/品名/会员名/存货地" {...props} />
  </Row>
)
