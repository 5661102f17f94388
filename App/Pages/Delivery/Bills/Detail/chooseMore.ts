import {choose} from '@/Kit/dialogs'

/** The menu behind "更多". */
export const chooseMore = <Entry extends string>(entries: readonly Entry[]) =>
  choose(entries.map(entry => ({label: entry, value: entry})))
