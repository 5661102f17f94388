import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {type BillMarks, tagsOf} from './tagRules'

/** What holds a bill up. */
export function BillTags({marks}: {marks: BillMarks}) {
  const tags = tagsOf(marks)
  return tags.length > 0 ? (
    <Row wrap gap={4}>
      {tags.map(({text, tone}) => (
        <Tag key={text} text={text} tone={tone} />
      ))}
    </Row>
  ) : null
}
