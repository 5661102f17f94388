/*
 * Shows one purchase request to a member who may supply it, and ties its buttons to the
 * negotiation, supply and offer sheets. The loaded request and the member's rights go through
 * purchaseSteps, whose result decides both the buttons and whether the member's offers are fetched
 * at all. Negotiating and supplying each pass their gate before a sheet opens. A request that is
 * used up keeps its page but loses the whole bottom bar.
 */
import {useState} from 'react'
import {showPremiumPrompt} from '@/Components/Lot/PriceText'
import {usePagedList} from '@/Data/usePagedList'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import {newestFirst} from '@/Service/records/common'
import {isUsedUp} from '@/Service/records/lot'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {openDeal} from '../Deal/DealSheet'
import {openNegotiation} from '../Deal/NegotiationSheet'
import {mayNegotiatePurchase, maySupply} from './gates'
import {barredStep, purchaseSteps} from './offeredSteps'
import {SpotPage, title} from './SpotPage'
import {SupplyRecord} from './SupplyRecord'
import {showAcceptedPlaces} from './showAcceptedPlaces'
import {purchaseFace} from './spotTerms'
import {useSpotLot} from './useSpotLot'

const askPurchase = byToken(Api.GoodsInStock.getPurchaseDetailNew, Api.Anon.getPurchaseDetailAnon)

export function AskBuyDetails() {
  const {instId: purId = ''} = useParams<'AskBuyDetails'>()
  const loaded = useSpotLot(purId, askPurchase)
  const {data: lot, reload} = loaded
  const user = useUser()
  const can = useCan()
  const offered = lot && purchaseSteps(lot, user, can)
  // Stands above the early return because hooks must run in the same order on every render. Until
  // the request has arrived `offered` is undefined, so `enabled` is false.
  const offers = usePagedList({
    load: at => Api.PurBuying.listByPurIdToSeller({purId}, newestFirst(at)),
    enabled: Boolean(user && offered?.seeOffers),
    quiet: true,
  })
  const [offersShown, setOffersShown] = useState(false)
  if (!lot || !offered) return <DetailScreen title={title} of={loaded} />

  const negotiate = async () => (await mayNegotiatePurchase(lot)) && openNegotiation(lot)
  const supply = async () => {
    // Both are reloaded together after a deal: the request itself may have changed, and the 供货记录
    // button depends on the offers having at least one row.
    if ((await maySupply(lot)) && (await openDeal(lot))) await Promise.all([reload(), offers.reload()])
  }
  // The sheet opens at once on the rows already held, while the reload runs behind it.
  const showOffers = () => {
    setOffersShown(true)
    return offers.reload()
  }
  const actions = [
    {text: '商家洽谈', when: offered.negotiate, run: negotiate},
    {text: '供货记录', when: offers.rows.length > 0, run: showOffers},
    {text: '立即供货', when: offered.supply, run: supply},
    {...barredStep, when: offered.barred},
  ]
  const face = purchaseFace(lot, {
    onHiddenPrice: showPremiumPrompt,
    onPlaces: () => showAcceptedPlaces(lot.acceptAddrs),
  })
  return (
    <>
      <SpotPage id={purId} lot={lot} face={face} actions={isUsedUp(lot) ? undefined : actions} />
      {offersShown && <SupplyRecord offers={offers} onClose={() => setOffersShown(false)} />}
    </>
  )
}
