import type {Phone} from './Phone'

/** The cards of the list of lots on the top screen, in their order. */
export const lotCards = (app: Phone) => app.page.getByRole('listitem').getByRole('link')

/** The placeholder of the search box above a list of lots. */
export const lotSearchBox = '搜索品种/品名/会员名/存货地'
