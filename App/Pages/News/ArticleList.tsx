import {usePagedList} from '@/Data/usePagedList'
import {Card, Column, Row} from '@/Kit/Layout'
import {ListFooter, PagedList} from '@/Kit/PagedList'
import {Picture} from '@/Kit/Picture'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {PageAt} from '@/Service/records/common'
import type {NewsArticle} from '@/Service/records/news'
import {navigator} from '@/State/navigator'
import {usablePicture} from './rules'

async function loadArticles({page, size}: PageAt) {
  const answer = await Api.Article.articleListPage({pageNum: page, pageSize: size})
  return failed(answer) ? answer : {content: answer.list, total: answer.total}
}

export function ArticleList() {
  const list = usePagedList<{content: NewsArticle[]; total: number}>({load: loadArticles, onFocus: 'stay', quiet: true})
  return (
    <PagedList list={list} card={article => <ArticleCard article={article} />} empty={<ListFooter list={list} />} />
  )
}

function ArticleCard({article: {aid, title, createTime, imagePath}}: {article: NewsArticle}) {
  return (
    <Tap onPress={() => navigator.navigate('QuotesDetail', {id: aid})}>
      <Card>
        <Row gap={12} align="stretch">
          <Column fill style={{justifyContent: 'space-between'}}>
            <Text size="large" color="word" bold lines={2}>
              {title}
            </Text>
            <Text size="small" color="gray9">
              {createTime}
            </Text>
          </Column>
          <Picture url={usablePicture(imagePath)} radius={6} style={{width: 90, height: 72}} />
        </Row>
      </Card>
    </Tap>
  )
}
