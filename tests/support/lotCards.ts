import type {Phone} from './Phone'

/** The cards of the list of lots on the top screen, in their order. */
export const lotCards = (app: Phone) => app.page.getByRole('listitem').getByRole('link')

/** Types into a search box and presses the keyboard's search key. */
export async function searchFor(app: Phone, placeholder: string, text: string) {
  await app.type(placeholder, text)
  await app.field(placeholder).press('Enter')
}
