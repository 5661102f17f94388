import {type ComponentProps, type ComponentRef, useRef} from 'react'
import {type ScrollView, StyleSheet, View} from 'react-native'
import {type Action, Actions} from '@/Kit/Button'
import {Row} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {type Step, Wizard} from '@/Kit/Wizard'
import type {Id} from '@/Service/records/common'
import {Channel} from '@/Service/records/lot'
import {navigator, tabs, useParams} from '@/State/navigator'
import {type Can, useCan} from '@/State/signedIn'
import {applicable} from '@/Utils/checks'
import type {Code} from '@/Utils/codes'
import {auction, listing, type PostingKind, purchase} from '../kinds'
import {deliveryStep} from './Delivery/deliveryStep'
import type {Carried} from './frame'
import {goodsStep} from './Goods/goodsStep'
import {termsStep} from './Terms/termsStep'
import {listingTradeStep} from './Trade/listingTradeStep'
import {offerTradeStep} from './Trade/offerTradeStep'
import {purchaseTradeStep} from './Trade/purchaseTradeStep'

export function NewListed() {
  const {instId, marketInstStatus} = useParams<'NewListed'>()
  return <PublishWizard kind={listing} tradeStep={listingTradeStep} id={instId} channel={marketInstStatus} rewinds />
}

export function OfferProcess() {
  const {aucId, marketAucStatus} = useParams<'OfferProcess'>()
  return <PublishWizard kind={auction} tradeStep={offerTradeStep} id={aucId} channel={marketAucStatus} />
}

export function NewBuying() {
  const {purId} = useParams<'NewBuying'>()
  return <PublishWizard kind={purchase} tradeStep={purchaseTradeStep} id={purId} />
}

type Props = {
  kind: PostingKind
  tradeStep: (can: Can) => Step<Carried>
  id?: Id
  channel?: Code
  /** "下一步" scrolls to the top, also when a check then fails. */
  rewinds?: boolean
}

function PublishWizard({kind, tradeStep, id = '', channel = Channel.mall, rewinds}: Props) {
  const can = useCan()

  function toList() {
    navigator.toTab(tabs.mine)
    navigator.navigate(kind.routes.list)
  }

  return (
    <Wizard<Carried>
      title={kind.wizardTitle}
      start={{id, channel, goodsId: '', goodsName: ''}}
      steps={[goodsStep(kind, can), tradeStep(can), deliveryStep(kind, can), termsStep(kind, can)]}
      finish={{text: '提交审核', run: toList}}
      Frame={rewinds ? RewindingFrame : Frame}
    />
  )
}

type FrameProps = ComponentProps<typeof Page>

/** The main button keeps its place, with or without "上一步". */
function Frame({actions = [], ...page}: FrameProps) {
  const buttons = (
    <Row>
      <View style={styles.back}>
        <Actions actions={actions.slice(0, 1)} />
      </View>
      <View style={styles.next}>
        <Actions actions={actions.slice(1)} />
      </View>
    </Row>
  )
  return <Page {...page} footer={applicable(actions).length > 0 && buttons} />
}

function RewindingFrame({actions = [], ...page}: FrameProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null)

  function runFromTop({text, run}: Action) {
    if (text === '下一步') scroller.current?.scrollTo({y: 0})
    return run()
  }

  return (
    <Frame
      {...page}
      scroller={scroller}
      actions={actions.map(action => ({...action, run: () => runFromTop(action)}))}
    />
  )
}

const styles = StyleSheet.create({back: {flex: 1, minWidth: 84}, next: {flex: 3}})
