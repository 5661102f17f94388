import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {confirmBySms} from '@/Components/Confirm/confirmBySms'
import {withDynamicCode} from '@/Components/Confirm/withDynamicCode'
import {taxText} from '@/Components/Lot/terms'
import {run} from '@/Data/run'
import {useLoad} from '@/Data/useLoad'
import {Button} from '@/Kit/Button'
import {confirm, SheetBody} from '@/Kit/dialogs'
import {Placeholder} from '@/Kit/Placeholder'
import {type Close, sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {TitleComp} from '@/Kit/TitleComp'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {isAsset} from '@/Service/records/auction'
import {BidStanding, type BidToChoose, Choosing, type OwnPosting} from '@/Service/records/ownPosting'
import {showToast} from '@/State/feedback'
import {useCan} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {is} from '@/Utils/codes'
import {yuan} from '@/Utils/format'
import {withUnit} from '@/Utils/words'
import {mayChoose} from '../buttons'
import {BidCard} from './BidCard'

const {Auction} = Api

const choices = {
  winners: {
    title: '选择成交',
    ask: (offer: OwnPosting) => (isAsset(offer) ? Auction.bidResultSelectAsset : Auction.bidResultSelect),
    send: Auction.selectBidConfirm,
    look: 'solid',
    mayBeEmpty: () => confirm({title: '提示', message: '您未选中任何中标人是否提交选择', okFirst: true, modal: false}),
  },
  losers: {
    title: '选择出局',
    ask: () => Auction.bidOutSelect,
    send: Auction.selectOutConfirm,
    look: 'urgent',
    mayBeEmpty() {
      showToast('您未选择任何出局人')
      return false
    },
  },
} as const

type Whom = keyof typeof choices

/** Lets the seller mark the winning bids of an ended offer, or the bidders who are out. True once a choice was sent. */
export const chooseBids = (whom: Whom, offer: OwnPosting) =>
  sheet<true>(close => <BidChoice whom={whom} offer={offer} close={close} />, {title: choices[whom].title})

function BidChoice({whom, offer, close}: {whom: Whom; offer: OwnPosting; close: Close<true>}) {
  const {ask, send, look, mayBeEmpty} = choices[whom]
  const {aucCode = ''} = offer
  const may = mayChoose(whom, useCan())
  const loaded = useLoad({
    load: () => withDynamicCode(() => ask(offer)({aucCode, winOrLose: Choosing[whom]}), close),
    on: 'mount',
    quiet: true,
  })
  const bids = loaded.data?.auctionAvailableList?.content ?? []
  // In the order in which they were marked.
  const [marked, setMarked] = useState<BidToChoose[]>([])

  async function submit() {
    if (!(await confirmBySms('chooseWinner', aucCode))) return
    if (marked.length === 0 && !(await mayBeEmpty())) return
    const answer = await run(() => send({aucCode, bidSelectList: marked}))
    // After a lost answer the offer under it tells whether the choice was taken.
    if (failed(answer)) return answer.lost && close(true)
    if (!answer.result) showToast('选择失败，请稍后重试')
    else if (marked.length > 0) showToast('选择成功')
    close(true)
  }

  function control(bid: BidToChoose) {
    if (marked.includes(bid))
      return (
        <Button small text="取消选择" look="plain" onPress={() => setMarked(marked.filter(other => other !== bid))} />
      )
    if (whom === 'losers' && is(bid.dealStatus, BidStanding.out)) return <Text color="gray9">已出局</Text>
    return may && <Button small text="选择" look="hollow" onPress={() => setMarked([...marked, bid])} />
  }

  return (
    // Before the bids are there, a choice would declare that nobody has won.
    <SheetBody actions={[{text: '提交选择', look, when: may, disabled: !loaded.data, run: submit}]}>
      <Rows
        rows={[
          {label: '秒杀编号：', value: aucCode, color: 'mainTone'},
          {label: '秒杀商品：', value: offer.goodsName},
          {label: '起拍价：', value: yuan(offer.unitPrice)},
          {label: '是否含税：', value: taxText(offer.taxPriceFlag)},
          {label: '秒杀量：', value: withUnit(offer.aucTurnover, offer.unitName)},
          {label: '成交方式：', value: offer.dealTypeStr},
        ]}
      />
      <TitleComp text="可选择买家会员" />
      {bids.length === 0 && <Placeholder of={loaded} />}
      {bids.map((bid, place) => (
        <BidCard
          key={place}
          title={bid.entName}
          time={bid.bidTime}
          price={bid.price}
          count={bid.count}
          unit={bid.unitName}
          style={[styles.bid, marked.includes(bid) && styles.marked]}>
          {control(bid)}
        </BidCard>
      ))}
    </SheetBody>
  )
}

const styles = StyleSheet.create({
  bid: {borderWidth: 1, borderColor: Colors.border},
  marked: {borderColor: Colors.mainTone, backgroundColor: Colors.paleBlue},
})
