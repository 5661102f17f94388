import {Tag} from '@/Kit/Tag'
import {TaxFlag} from '@/Service/records/lot'
import {type Code, is} from '@/Utils/codes'

export function TaxTag({flag}: {flag?: Code}) {
  if (is(flag, TaxFlag.included)) return <Tag text="含税" />
  return is(flag, TaxFlag.excluded) ? <Tag text="不含税" tone="orange" /> : null
}
