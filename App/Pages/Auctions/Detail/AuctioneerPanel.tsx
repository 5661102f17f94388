import Gavel from 'lucide-react-native/icons/gavel'
import Megaphone from 'lucide-react-native/icons/megaphone'
import {type ComponentRef, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {AlbumPicture} from '@/Components/Lot/Album'
import {useTimeLeft} from '@/Kit/CountDown'
import {Card, Column, Row} from '@/Kit/Layout'
import {NotContent} from '@/Kit/NotContent'
import {Tabs} from '@/Kit/Tabs'
import {Text} from '@/Kit/Text'
import {animated} from '@/Kit/useEntrance'
import type {LiveState} from '@/Pages/Auctions/Live/liveState'
import type {AuctionDetail} from '@/Service/records/auction'
import {type AuctioneerMessage, Pause} from '@/Service/records/bidding'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {timestampToDateTime} from '@/Utils/dates'
import {shown} from '@/Utils/words'

type Props = Pick<LiveState, 'messages' | 'announcement'> & {auctioneer: AuctionDetail['assetAuctioneer']}

export function AuctioneerPanel({auctioneer, messages, announcement}: Props) {
  const [tab, setTab] = useState(0)
  return (
    <Card rows style={styles.panel}>
      <Tabs tabs={['拍卖师发言', '拍卖师信息']} tab={tab} onTab={setTab} />
      {tab === 0 ? (
        <>
          {announcement ? <Announcement {...announcement} /> : null}
          <Messages messages={messages} />
        </>
      ) : (
        <View style={Helpers.fillCenter}>
          <AuctioneerCard auctioneer={auctioneer} />
        </View>
      )}
    </Card>
  )
}

export function AuctioneerCard({auctioneer}: Pick<Props, 'auctioneer'>) {
  return (
    <Column gap={4} align="center">
      <AlbumPicture urls={[auctioneer?.licenseUrl ?? '']} index={0} label="拍卖师证书" whole style={styles.licence} />
      <Text size="large" color="word" bold>
        {auctioneer?.midUserName}
      </Text>
      <Text size="small" color="gray9">{`拍卖师证号：${shown(auctioneer?.licenseNumber)}`}</Text>
    </Column>
  )
}

export function Announcement({pauseStatus, at}: NonNullable<LiveState['announcement']>) {
  const seconds = Math.max(Math.ceil(useTimeLeft(at, {every: 250}) / 1000), 1)
  return (
    <Row gap={6} style={styles.announcement}>
      <Megaphone size={15} color={Colors.amber} />
      <Text size="note" color="word">
        拍卖将在
        <Text size="note" color="red" bold>{`${seconds}s`}</Text>
        {is(pauseStatus, Pause.announced) ? '暂停' : '开始'}
      </Text>
    </Row>
  )
}

export function Messages({messages}: {messages: AuctioneerMessage[]}) {
  const list = useRef<ComponentRef<typeof ScrollView>>(null)
  if (messages.length === 0) {
    return (
      <View style={[Helpers.fillCenter, styles.empty]}>
        <NotContent text="暂无发言" />
      </View>
    )
  }
  return (
    <ScrollView
      ref={list}
      nestedScrollEnabled
      onContentSizeChange={() => list.current?.scrollToEnd({animated})}
      contentContainerStyle={styles.messages}>
      {messages.map(({msgText, msgTimeStamp}, index) => (
        <Row key={index} align="flex-start">
          <View style={[Helpers.center, styles.hammer]}>
            <Gavel size={15} color={Colors.mainTone} />
          </View>
          <Column gap={3} align="flex-start" fill>
            <Text size="small" color="gray9">
              {timestampToDateTime(Number(msgTimeStamp))}
            </Text>
            <Text size="note" color="word" style={styles.bubble}>
              {msgText}
            </Text>
          </Column>
        </Row>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  panel: {height: 260, paddingHorizontal: 0},
  licence: {width: 175, height: 125, marginBottom: 4},
  announcement: {paddingVertical: 7, paddingHorizontal: Metrics.padding, backgroundColor: Colors.paleOrange},
  empty: {overflow: 'hidden'},
  messages: {padding: Metrics.padding, gap: Metrics.gap},
  hammer: {width: 28, height: 28, borderRadius: 14, backgroundColor: Colors.paleBlue},
  bubble: {
    paddingVertical: 7,
    paddingHorizontal: 10,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: Colors.ground,
  },
})
