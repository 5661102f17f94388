/*
 * Lets a main account look through a posting and decide on it. Two screens read the id under their
 * own parameter name and pass it with their kind to a shared component, which loads the posting
 * and derives the buttons from it and the viewer. The content stands in one run of cards and
 * sections, not in tabs. Rows worded as in the detail come from wording, and those that differ
 * come from reviewRows, chosen by the kind's name.
 */
import {StyleSheet} from 'react-native'
import {Gallery} from '@/Components/Lot/Gallery'
import {TermRows} from '@/Components/Lot/TermRows'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Card} from '@/Kit/Layout'
import {Rows, Section} from '@/Kit/Rows'
import type {Id} from '@/Service/records/common'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {reviewButtons} from '../buttons'
import {actionsOf} from '../deeds'
import {auction, listing} from '../kinds'
import {Attachments, Block, targetsRow} from './blocks'
import {reviewedTerms, reviewedTrade} from './reviewRows'
import {goodsRows, modeRows, stockRows} from './wording'

export function Audit() {
  return <PostingReview title="审核" kind={listing} id={useParams<'Audit'>().instId} />
}

export function AucAudit() {
  return <PostingReview title="秒杀发盘审核" kind={auction} id={useParams<'AucAudit'>().aucId} />
}

/** A sub-account's posting, to which a message has called its main account. */
function PostingReview({title, kind, id = ''}: {title: string; kind: typeof listing | typeof auction; id?: Id}) {
  // The type admits only a listing or an auction. That is why the targets key is used below
  // without a check, and why `reviewedTrade[name]` has an entry.
  const {name, keys} = kind
  // Read during rendering, since the callback for the buttons may not call hooks.
  const viewer = {can: useCan(), user: useUser()}
  const loaded = useLoad({load: () => kind.detail(id), quiet: true})

  // The targets row is given no text of its own here, so without members it falls back to the
  // default in targetsRow.
  return (
    <DetailScreen
      title={title}
      of={loaded}
      actions={posting => actionsOf(reviewButtons(name, posting, viewer), kind, posting, loaded.reload)}>
      {posting => (
        <>
          <Card style={styles.pictures}>
            <Gallery pictures={posting[keys.pictures]} />
          </Card>
          <Card>
            <Rows rows={[{label: '当前状态：', value: posting.statusStr, color: 'red'}]} />
          </Card>
          <Card gap={12}>
            <TermRows terms={[...goodsRows(posting), ...stockRows(posting)]} />
            <Block label="商品描述">{posting.description}</Block>
            <Block label="上传附件">
              <Attachments files={posting[keys.files]} />
            </Block>
          </Card>
          <Section title="交易信息">
            <TermRows blank terms={[...reviewedTrade[name](posting), targetsRow(posting[keys.targets])]} />
          </Section>
          <Section title="交收信息">
            <TermRows terms={modeRows(posting)} />
            <Block label="备注">{posting.remake}</Block>
          </Section>
          <Section title="合同约定">
            <TermRows terms={reviewedTerms(name, posting)} />
          </Section>
        </>
      )}
    </DetailScreen>
  )
}

const styles = StyleSheet.create({pictures: {padding: 0}})
