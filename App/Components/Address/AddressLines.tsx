import {Column, Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'

export type Lines = {region?: string; street?: string; tagged?: boolean}

/** An address in two lines; `tagged` marks it as the default. */
export function AddressLines({region, street, tagged}: Lines) {
  return (
    <Column fill gap={4}>
      <Row gap={6}>
        {tagged && <Tag text="默认" />}
        <Text size="large" color="word" bold lines={2}>
          {region}
        </Text>
      </Row>
      <Text size="note" color="gray6" lines={1}>
        {street}
      </Text>
    </Column>
  )
}
