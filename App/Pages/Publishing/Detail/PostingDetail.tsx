/*
 * Shows one posting in full, for three screens that differ only in the kind they pass. The shared
 * component loads the posting by its id through the kind, and DetailScreen hands the result both
 * to the function that makes the buttons and to the body. The body sorts the rows built in
 * detailRows, wording and blocks into four tabs. Where kinds keep a value under different fields,
 * the kind's `keys` name the field to read, so the components here need few branches of their own.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {TermRows} from '@/Components/Lot/TermRows'
import {attributes} from '@/Components/Lot/terms'
import {useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {notice} from '@/Kit/dialogs'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Rows, Section} from '@/Kit/Rows'
import {SectionTabs} from '@/Kit/SectionTabs'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import type {OwnPosting} from '@/Service/records/ownPosting'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {byCode} from '@/Utils/codes'
import {shown} from '@/Utils/words'
import {detailButtons} from '../buttons'
import {actionsOf} from '../deeds'
import {auction, listing, type PostingKind, purchase} from '../kinds'
import {cardFace} from '../List/cardFace'
import {TemplateGroups} from '../Wizard/Templates/TemplateGroups'
import {templateRows} from '../Wizard/Templates/templateWording'
import {Attachments, Block, Thumbnails, targetsRow, Videos} from './blocks'
import {deliveryRows, ownerRows, termRows, tradeRows} from './detailRows'
import {goodsRows} from './wording'

export const ListingDetails = () => <PostingDetail kind={listing} />
export const OfferByAuctionDetails = () => <PostingDetail kind={auction} />
export const BuyingDetails = () => <PostingDetail kind={purchase} />

function PostingDetail({kind}: {kind: PostingKind}) {
  // All three kinds read their id through the listing's parameter type. An absent id becomes an
  // empty string.
  const {id = ''} = useParams<'ListingDetails'>()
  // The hooks must run here and not in `actions` below, which is a plain callback and may not call
  // any.
  const viewer = {can: useCan(), user: useUser()}
  const loaded = useLoad({load: () => kind.detail(id), quiet: true})

  // The buttons depend on the loaded posting and on the viewer, and each deed is given `reload` as
  // its last argument, bound to this screen's load.
  return (
    <DetailScreen
      title={kind.detailTitle}
      of={loaded}
      scroll={false}
      actions={posting => actionsOf(detailButtons(kind.name, posting, viewer), kind, posting, loaded.reload)}>
      {posting => <GoodsDetail kind={kind} posting={posting} />}
    </DetailScreen>
  )
}

type Props = {kind: PostingKind; posting: OwnPosting}

/** A posting in the four sections in which it was written. */
function GoodsDetail({kind, posting}: Props) {
  const {name, keys} = kind
  // Handed down to termRows, which ties it to the one margin row that stands for offline payment.
  const explainMargin = () =>
    notice({title: '线下保证金说明', message: posting.buyerDepositDesc, ok: '确定', modal: false})
  // A kind without a targets key gets no row at all. A kind with the key but without members still
  // gets one, with the text given here. The array lets both cases be spread below.
  const targets = keys.targets ? [targetsRow(posting[keys.targets], '共0 个定向会员')] : []

  // The template comes before the rows and only for an auction; the restricted members close the
  // list.
  const trade = (
    <Section title="交易信息">
      {name === 'auction' && <RuleTemplate offer={posting} />}
      <TermRows terms={[...tradeRows(name, posting), ...targets]} />
    </Section>
  )
  const delivery = (
    <Section title="交收信息">
      <TermRows terms={deliveryRows(name, posting)} />
      <Block label="备注">{posting.remake}</Block>
    </Section>
  )
  const terms = (
    <Section title="合同约定">
      <TermRows terms={termRows(name, posting, explainMargin)} />
    </Section>
  )
  return (
    <SectionTabs
      head={<Head kind={kind} posting={posting} />}
      sections={[
        {title: '商品信息', content: <Goods kind={kind} posting={posting} />},
        {title: '交易信息', content: trade},
        {title: '交收信息', content: delivery},
        {title: '合同约定', content: terms},
      ]}
    />
  )
}

/**
 * The status text is the platform's own, while its colour is that of the list's card for the same
 * posting, or gray where the card has no state.
 */
function Head({kind: {name, codeLabel, keys, markets}, posting}: Props) {
  // Stays empty for a kind that lacks markets or a channel field. The row below depends on
  // `markets` alone, not on whether a name was found.
  const market = markets && keys.channel && byCode(posting[keys.channel], markets)
  return (
    <Card style={styles.head}>
      <Row wrap spread>
        <Text color="word" bold>{`${codeLabel}：${shown(posting[keys.code])}`}</Text>
        <Text color={cardFace(name, posting).state?.color ?? 'gray9'} bold>
          {posting.statusStr}
        </Text>
      </Row>
      <Divider />
      <Rows
        rows={[
          {label: '创建时间：', value: posting.gmtCreate},
          {label: '发布时间：', value: posting.onShelfTime, when: posting.onShelfTime},
          {label: '发布市场', value: market, when: markets},
        ]}
      />
    </Card>
  )
}

function Goods({kind: {name, keys}, posting}: Props) {
  // Only a listing's own attributes are read. For the other kinds the list is empty and its block
  // is left out.
  const custom = name === 'listing' ? attributes(posting.userAttribute) : []
  const described = posting.descriptionImgDTOList ?? []
  // The defaults give arrays where a field is undefined, because both lengths are read below.
  const [videos = [], files = []] = [posting[keys.videos], posting[keys.files]]
  // An auction without videos has no video block, and with videos the block has no label. The
  // other kinds keep the labelled block even when it is empty. The owner's rows are left out for a
  // purchase.
  return (
    <Card gap={12}>
      <TermRows terms={goodsRows(posting)} />
      {custom.length > 0 && (
        <Block label="自定义属性">
          <TermRows terms={custom} />
        </Block>
      )}
      <Block label="商品描述">{shown(posting.description, '无')}</Block>
      {described.length > 0 && (
        <Block label="商品描述图片">
          <Thumbnails files={described} />
        </Block>
      )}
      <Block label="商品说明">{shown(posting.goodsDesc, '无')}</Block>
      <Block label="上传图片">
        <Thumbnails files={posting[keys.pictures]} hasMain />
      </Block>
      {(name !== 'auction' || videos.length > 0) && (
        <Block label={name === 'auction' ? undefined : '上传视频'}>
          <Videos files={videos} />
        </Block>
      )}
      <Block label="上传附件">{files.length > 0 ? <Attachments files={files} /> : '无'}</Block>
      {name !== 'purchase' && (
        <Block>
          <TermRows terms={ownerRows(posting, name)} />
        </Block>
      )}
    </Card>
  )
}

/**
 * Starts folded. The template's rows are worked out only while it is open, so a folded one costs
 * nothing.
 */
function RuleTemplate({offer}: {offer: OwnPosting}) {
  const [isOpen, setOpen] = useState(false)
  // The capital letter matters: JSX takes a lower-case name for a built-in element, not for this
  // variable.
  const Arrow = isOpen ? ChevronUp : ChevronDown
  const toggle = (
    <Tap aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} hitSlop={12}>
      <Row gap={4}>
        <Text color="mainTone">查看</Text>
        <Arrow size={16} color={Colors.gray9} />
      </Row>
    </Tap>
  )
  return (
    <>
      <Rows rows={[{label: '竞价模板', value: toggle}]} />
      {isOpen && (
        <Column style={styles.template}>
          <TemplateGroups groups={templateRows(offer, 'detail')} />
        </Column>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  head: {margin: Metrics.gap},
  template: {padding: Metrics.gap, borderRadius: 8, backgroundColor: Colors.ground},
})
