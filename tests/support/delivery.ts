import type {Phone} from './Phone'

/** Types on the open plate keyboard and confirms. */
export async function typePlate(app: Phone, plate: string) {
  const keyboard = app.page.getByRole('group', {name: '车牌键盘'})
  for (const key of [...plate, '确定']) await app.button(key, keyboard).click()
}
