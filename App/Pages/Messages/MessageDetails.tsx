import {useLoad} from '@/Data/useLoad'
import {HtmlView} from '@/Kit/HtmlView'
import {Card, Column, Divider} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {useParams} from '@/State/navigator'
import {openRouteLink} from '@/State/routeLink'

export function MessageDetails() {
  const {item = ''} = useParams<'MessageDetails'>()
  const {data: letter} = useLoad({key: item, load: () => Api.Letter.getLetterDetail(item)})
  const origin = [
    ['发件人：', letter?.sender],
    ['发送单位：', letter?.senderSys],
    ['时间：', letter?.sendTime],
  ]
  return (
    <Page title="消息" scroll>
      <Card gap={14}>
        <Text size="regular" color="word" bold>
          {letter?.title}
        </Text>
        <HtmlView html={letter?.content} size="large" onLinkPress={() => openRouteLink(letter?.phoneUrl ?? '')} />
        <Divider />
        <Column gap={4}>
          {origin.map(([label, value]) => (
            <Text key={label} size="note" color="gray9">
              {label}
              {value}
            </Text>
          ))}
        </Column>
      </Card>
    </Page>
  )
}
