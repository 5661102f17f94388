import {Column, Divider} from '@/Kit/Layout'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import type {templateRows} from './templateWording'

export function TemplateGroups({groups}: {groups: ReturnType<typeof templateRows>}) {
  return (
    <Column gap={10}>
      {groups.map(({title = '', stacked, rows}) => (
        <Column key={title} gap={10}>
          {title ? <Divider /> : null}
          {title ? (
            <Text color="word" bold>
              {title}
            </Text>
          ) : null}
          {stacked ? (
            rows.map(({label, value}) => (
              <Column key={label} gap={2}>
                <Text color="gray9">{label}</Text>
                <Text color="word">{value}</Text>
              </Column>
            ))
          ) : (
            <Rows rows={rows} />
          )}
        </Column>
      ))}
    </Column>
  )
}
