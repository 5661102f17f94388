import {Tag} from '@/Kit/Tag'
import {TaxFlag} from '@/Service/records/lot'

export function TaxTag({flag}: {flag?: number}) {
  if (Number(flag) === TaxFlag.included) return <Tag text="含税" />
  return Number(flag) === TaxFlag.excluded ? <Tag text="不含税" tone="orange" /> : null
}
