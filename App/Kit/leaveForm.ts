import type {Form} from '@/Data/useForm'
import {navigator, topScreen} from '@/State/navigator'
import {confirm} from './dialogs'

type Typed = Pick<Form<object>, 'changes'>

/** True when nothing has been typed that would be lost, or the member gives it up. A sheet takes it as `mayClose`. */
export const mayDrop = async (form?: Typed) =>
  !form?.changes() || confirm({title: '离开后，未保存的内容将丢失', ok: '仍要离开', cancel: '继续填写', cautious: true})

/** The way back from a form in which much is typed, or from several, for the `onBack` of their page. */
export async function leaveForm(...forms: (Typed | undefined)[]) {
  const typed = forms.find(form => form?.changes())
  if (!typed) return navigator.goBack()
  const screen = topScreen()
  if (await mayDrop(typed)) screen.leave()
}
