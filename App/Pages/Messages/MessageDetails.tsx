/*
 * Shows a single letter in full, with its sender, the sender's unit and the time below the text.
 * The letter is loaded afresh by the id in the route, and `OpenLetter` is drawn once it has come.
 */
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {HtmlView} from '@/Kit/HtmlView'
import {Card, Column, Divider} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {Letter} from '@/Service/records/letter'
import {useParams} from '@/State/navigator'
import {openRouteLink} from '@/State/routeLink'

export function MessageDetails() {
  // The list passes the letter's `messageId` as `item`.
  const {item = ''} = useParams<'MessageDetails'>()
  const loaded = useLoad({load: () => Api.Letter.getLetterDetail(item)})
  return (
    <DetailScreen title="消息" of={loaded}>
      {letter => <OpenLetter letter={letter} />}
    </DetailScreen>
  )
}

function OpenLetter({letter}: {letter: Letter}) {
  const origin = [
    ['发件人：', letter.sender],
    ['发送单位：', letter.senderSys],
    ['时间：', letter.sendTime],
  ]
  // Whichever link in the text is tapped, the target is the letter's own `phoneUrl`, or an empty
  // string if it has none.
  return (
    <Card gap={14}>
      <Text size="regular" color="word" bold>
        {letter.title}
      </Text>
      <HtmlView html={letter.content} size="large" onLinkPress={() => openRouteLink(letter.phoneUrl ?? '')} />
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
  )
}
