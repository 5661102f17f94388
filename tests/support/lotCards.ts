import type {Phone} from './Phone'

/** The cards of the list of lots on the top screen, in their order. */
export const lotCards = (app: Phone) => app.page.getByRole('listitem').getByRole('link')
