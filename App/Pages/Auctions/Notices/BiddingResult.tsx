import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Gavel from 'lucide-react-native/icons/gavel'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {openDocument} from '@/Components/Web/openDocument'
import {useFilter} from '@/Data/useFilter'
import {usePagedList} from '@/Data/usePagedList'
import {Card, Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {SearchBar} from '@/Kit/SearchBar'
import {Tabs} from '@/Kit/Tabs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import type {AuctionNotice} from '@/Service/records/auctionNotice'
import {numbered} from '@/Service/records/common'
import {showToast} from '@/State/feedback'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {phrase, withUnit} from '@/Utils/words'

const announcements = {
  title: '秒杀公告',
  load: byToken(Api.Auction.getTrdAnnOuIdsPage, Api.Anon.getTrdAnnPage),
  searched: 'aucOrder',
  date: 'beginTime',
} as const

const results = {
  title: '结果公示',
  load: byToken(Api.Auction.getTrdResultAnnOuIdsPage, Api.Anon.getTrdResultAnnPage),
  searched: 'aucCode',
  date: 'aucDate',
} as const

type Kind = typeof announcements | typeof results

/** The auctions' announcements and published results. */
export function BiddingResult() {
  const [tab, setTab] = useState(0)
  return (
    <Page title="秒杀公告">
      <Tabs tabs={[announcements.title, results.title]} tab={tab} onTab={setTab} />
      <AuctionResult key={tab} kind={tab === 0 ? announcements : results} />
    </Page>
  )
}

function AuctionResult({kind}: {kind: Kind}) {
  const search = useFilter({text: ''})
  const {text} = search.values
  const notices = usePagedList({
    key: search.key,
    load: at => kind.load(text ? {[kind.searched]: text} : {}, numbered(at)),
    onFocus: 'stay',
  })
  return (
    <>
      <Row style={styles.search}>
        <SearchBar
          placeholder="请输入秒杀单号"
          value={text}
          onChangeText={text => search.type({text})}
          onSearch={text => search.apply({text})}
        />
      </Row>
      <PagedList list={notices} card={notice => <NoticeCard notice={notice} kind={kind} />} />
    </>
  )
}

function NoticeCard({notice, kind}: {notice: AuctionNotice; kind: Kind}) {
  const openFile = () =>
    notice.fileUrl ? openDocument(notice.fileUrl, {title: kind.title}) : showToast('暂无公告文件')
  return (
    <Tap onPress={openFile}>
      <Card>
        <Row>
          <View style={[Helpers.center, styles.icon]}>
            <Gavel size={15} color={Colors.mainTone} />
          </View>
          <Text fill size="large" color="word" bold lines={1}>
            {notice.anncName}
          </Text>
          <Text color="mainTone">{withUnit(notice.aucTurnover, notice.unitName)}</Text>
          <ChevronRight size={16} color={Colors.disabled} />
        </Row>
        <Row spread>
          <Text size="small" color="gray6" lines={1}>
            {phrase('秒杀单号 ', notice.aucOrder)}
          </Text>
          <Text size="small" color="gray9">
            {notice[kind.date]}
          </Text>
        </Row>
      </Card>
    </Tap>
  )
}

const styles = StyleSheet.create({
  search: {paddingVertical: 4, paddingHorizontal: Metrics.gap, backgroundColor: Colors.white},
  icon: {width: 26, height: 26, borderRadius: 8, backgroundColor: Colors.paleBlue},
})
