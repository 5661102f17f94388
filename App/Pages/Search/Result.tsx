import ChevronDown from 'lucide-react-native/icons/chevron-down'
import {useState} from 'react'
import {Keyboard, StyleSheet} from 'react-native'
import {type Paged, usePagedList} from '@/Data/usePagedList'
import {Card, Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {Placeholder} from '@/Kit/Placeholder'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import {numbered} from '@/Service/records/common'
import type {BizInfoItem} from '@/Service/records/search'
import {useParams} from '@/State/navigator'
import {Colors} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {FeedRow, MatchRow} from './resultRows'
import {SearchBox} from './SearchBox'

export function Result() {
  const {item} = useParams<'Result'>()
  const asked = item?.gdsName || item?.production || ''
  return <Results key={asked} asked={asked} />
}

function Results({asked}: {asked: string}) {
  const [text, setText] = useState(asked)
  // Apart from the box's text, because the cross empties the box and leaves the results.
  const [mixStr, setMixStr] = useState(asked)
  const matches = usePagedList({
    key: mixStr,
    size: 5,
    load: at => Api.Search.bizInfo(numbered(at), {mixStr}),
  })
  const feed = usePagedList({
    key: mixStr,
    load: at => byToken(Api.Home.bizInfo, Api.Anon.bizInfoAnon)({}, at),
  })

  function edit(typed: string) {
    setText(typed)
    setMixStr(typed.trim())
  }

  return (
    <Page
      title={
        <SearchBox value={text} onChangeText={edit} onClear={() => setText('')} onSearch={() => Keyboard.dismiss()} />
      }>
      <PagedList
        list={feed}
        card={item => <FeedRow item={item} />}
        empty={null}
        silentEnd
        onRefresh={matches.refresh}
        header={
          <Column gap={Metrics.gap} style={styles.header}>
            <Matches list={matches} />
            <TitleComp text="更多热销商品" />
          </Column>
        }
      />
    </Page>
  )
}

function Matches({list}: {list: Paged<BizInfoItem>}) {
  if (list.rows.length === 0) {
    return (
      <Card style={styles.empty}>
        <Placeholder of={list} empty="暂无内容" />
      </Card>
    )
  }
  return (
    <Column role="region" aria-label="交易信息" gap={Metrics.gap}>
      <TitleComp text="交易信息" />
      {list.rows.map((item, index) => (
        <MatchRow key={index} item={item} onDue={list.reload} />
      ))}
      {list.hasMore ? (
        <Tap onPress={list.more} style={styles.more}>
          <Text color="mainTone">查看更多</Text>
          <ChevronDown size={16} color={Colors.mainTone} />
        </Tap>
      ) : (
        <Text size="small" color="gray9" align="center">
          没有更多了
        </Text>
      )}
    </Column>
  )
}

const styles = StyleSheet.create({
  header: {paddingTop: Metrics.gap, paddingHorizontal: Metrics.gap},
  empty: {height: 242, padding: 0},
  more: {
    height: Metrics.touch,
    gap: 2,
    flexDirection: 'row',
    ...Helpers.center,
    borderRadius: Metrics.radius,
    backgroundColor: Colors.white,
  },
})
