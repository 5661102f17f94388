import {Tag} from '@/Kit/Tag'
import {type Code, isYes} from '@/Utils/codes'
import {taxText} from './terms'

export function TaxTag({flag}: {flag?: Code}) {
  const text = taxText(flag)
  return text ? <Tag text={text} tone={isYes(flag) ? undefined : 'orange'} /> : null
}
