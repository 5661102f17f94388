import {useRef, useState} from 'react'
import {ScrollView, type ScrollViewInstance, StyleSheet, View} from 'react-native'
import {useSafeAreaInsets} from 'react-native-safe-area-context'
import {loadContract} from '@/Components/Contract/loadContract'
import {useForm} from '@/Data/useForm'
import {type Loaded, useLoad} from '@/Data/useLoad'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Column} from '@/Kit/Layout'
import {Page} from '@/Kit/Page'
import {PullToRefresh} from '@/Kit/PullToRefresh'
import {SwipeTabs} from '@/Kit/SwipeTabs'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {AuctionOf} from '@/Service/records/auction'
import type {Id, Side} from '@/Service/records/common'
import {type Contract, ContractStatus, withNumericCodes} from '@/Service/records/contract'
import {holdLoading} from '@/State/feedback'
import {reread} from '@/State/focus'
import {type Destination, navigator, topScreen, useParams} from '@/State/navigator'
import {useCan} from '@/State/signedIn'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {moreActions, toRefund} from '../Changes/moreWays'
import {transferWays} from '../Changes/transferWays'
import {Header} from '../Header'
import type {TabProps} from '../tabProps'
import {ChangeTab} from './ChangeTab'
import {ContractTab} from './ContractTab'
import {DeliveryRing} from './DeliveryRing'
import {DeliveryBody, firstDeliveryView} from './DeliveryTab/DeliveryBody'
import {Go, type Way} from './Go'
import {InvoiceTab} from './InvoiceTab'
import {noInvoice} from './Invoicing'
import {useOfflineTransfer} from './offlineTransfer'
import {announceChangedPlan, planActions, toDelivery} from './planWays'

export const BuyContractDetail = () => <ContractDetail side="buy" />
export const SaleContractDetail = () => <ContractDetail side="sale" />

const title = '合同详情页'
const tabTitles = ['合同', '交收', '发票', '变更']
const tabs = {contract: 0, delivery: 1, invoices: 2, changes: 3}

function ContractDetail({side}: {side: Side}) {
  const {conId, assetAucStatus, tab = 'contract'} = useParams<'SaleContractDetail'>()
  const loaded = useLoad({
    load: () => loadContract(side, conId, {isAsset: is(assetAucStatus, AuctionOf.asset)}),
    enabled: Boolean(conId),
  })
  if (!loaded.data?.conId) return <DetailScreen title={title} of={loaded} empty="暂无内容" />
  return <Detail side={side} contract={loaded.data} reload={loaded.reload} opensOn={tabs[tab]} />
}

async function loadSuccessor(conId?: Id) {
  const answer = await Api.Contract.getChangeConDetail(conId)
  return failed(answer) ? answer : withNumericCodes(answer)
}

/** The contract that has come of passing on the route's. */
export function BuyChangeContractDetail() {
  const {conId} = useParams<'BuyChangeContractDetail'>()
  const loaded = useLoad({load: () => loadSuccessor(conId), enabled: Boolean(conId)})
  if (!loaded.data?.conId) return <DetailScreen title={title} of={loaded} empty="暂无内容" />
  return <Detail side="buy" contract={loaded.data} reload={loaded.reload} viewOnly />
}

type DetailProps = {
  side: Side
  contract: Contract
  reload: Loaded<Contract>['reload']
  opensOn?: number
  viewOnly?: boolean
}

function Detail({side, contract, reload, opensOn = tabs.contract, viewOnly}: DetailProps) {
  const shared: TabProps = {side, contract, reload: () => reread({aloud: true}).finally(holdLoading())}
  const can = useCan()
  const {bottom} = useSafeAreaInsets()
  const scroller = useRef<ScrollViewInstance>(null)
  const [tab, setTab] = useState(opensOn)
  const started = !is(contract.status, ContractStatus.toStart)
  const calendar = useLoad({
    load: () => Api.Contract.getRestSetBillCalendar({conNo: contract.conCode}),
    enabled: tab === tabs.delivery && (started || side === 'buy'),
  })
  const [deliveryView, setDeliveryView] = useState(firstDeliveryView)
  const invoice = useForm(noInvoice)
  const bankTransfer = useOfflineTransfer()
  const transfer = transferWays(shared)
  const actions = {
    [tabs.contract]: moreActions(shared, can, transfer.apply),
    [tabs.delivery]: planActions(side, contract, calendar.data, can),
  }

  /** The tab reads what it shows by itself. The head, the bar and the notices go by the contract as it is now. */
  async function show(chosen: number, {tapped = false} = {}) {
    // A seller who taps the open tab again hears of a changed plan again.
    if (chosen === tab && !(tapped && side === 'sale')) return
    scroller.current?.scrollTo({y: 0, animated: false})
    setTab(chosen)
    const screen = topScreen()
    const newest = await reload({quiet: true})
    if (!newest || !screen.isShown() || chosen !== tabs.delivery) return
    if (side === 'buy') await bankTransfer.remind(newest)
    // A swipe may only be passing by: it doesn't ask about the plan.
    else if (tapped) await announceChangedPlan(newest)
  }

  const ways: Record<Way, () => unknown> = {
    plan: () => toDelivery(contract),
    refund: () => toRefund(contract),
    invoices: () => show(tabs.invoices),
    transfer: transfer.open,
  }
  const go = (to: Destination | Way) => (typeof to === 'string' ? ways[to]() : navigator.open(to))

  return (
    <Page title={title} actions={viewOnly ? [] : actions[tab]}>
      <ScrollView
        ref={scroller}
        stickyHeaderIndices={[1]}
        keyboardShouldPersistTaps="handled"
        refreshControl={<PullToRefresh refreshing={false} onRefresh={() => void shared.reload()} />}
        contentContainerStyle={{flexGrow: 1, paddingBottom: bottom}}>
        <Header side={side} contract={contract} />
        <View>
          <Tabs tabs={tabTitles} tab={tab} onTab={chosen => void show(chosen, {tapped: true})} />
        </View>
        <SwipeTabs tab={tab} count={tabTitles.length} onTab={chosen => void show(chosen)}>
          <Go value={viewOnly ? undefined : go}>
            <Column gap={Metrics.gap} style={styles.body}>
              {tab === tabs.contract && <ContractTab {...shared} />}
              {tab === tabs.delivery && started && <DeliveryRing side={side} contract={contract} />}
              {tab === tabs.delivery && (
                <DeliveryBody
                  {...shared}
                  calendar={calendar}
                  view={deliveryView}
                  onView={setDeliveryView}
                  onExplain={() => bankTransfer.open(contract)}
                />
              )}
              {tab === tabs.invoices && <InvoiceTab {...shared} draft={invoice} />}
              {tab === tabs.changes && <ChangeTab {...shared} />}
            </Column>
          </Go>
        </SwipeTabs>
      </ScrollView>
    </Page>
  )
}

const styles = StyleSheet.create({body: {padding: Metrics.gap}})
