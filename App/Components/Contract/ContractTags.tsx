import type {ReactNode} from 'react'
import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import type {Contract} from '@/Service/records/contract'
import {contractTags, type TagVariant} from './tagRules'

type Props = {
  contract: Partial<Contract>
  variant: TagVariant
  /** Stands after the tags. */
  children?: ReactNode
}

export function ContractTags({contract, variant, children}: Props) {
  const tags = contractTags(contract, variant)
  if (tags.length === 0 && !children) return null
  return (
    <Row gap={5} wrap>
      {tags.map(tag => (
        <Tag key={tag.text} {...tag} />
      ))}
      {children}
    </Row>
  )
}
