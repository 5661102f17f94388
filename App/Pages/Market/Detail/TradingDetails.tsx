/*
 * Shows one listed lot to a buyer, either as a mall page or as a direct-purchase market page. Both
 * exported screens render the same Listing and differ in `isMarket`, which runs on through the
 * title, the face and the deal sheet. Once the lot is loaded, listingSteps picks the buttons, and
 * the gates run when one is pressed.
 */
import {showPremiumPrompt} from '@/Components/Lot/PriceText'
import {DetailScreen} from '@/Kit/DetailScreen'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import type {GoodsInst} from '@/Service/records/listing'
import {useParams} from '@/State/navigator'
import {useCan, useUser} from '@/State/signedIn'
import {openDeal} from '../Deal/DealSheet'
import {openNegotiation} from '../Deal/NegotiationSheet'
import {mayBuy, mayNegotiateListing} from './gates'
import {barredStep, listingSteps} from './offeredSteps'
import {marketTitle, SpotPage, title} from './SpotPage'
import {listingFace} from './spotTerms'
import {useSpotLot} from './useSpotLot'

const askListing = byToken(Api.GoodsInStock.getGoodsInstDetail, Api.Anon.getGoodsInstDetailAnon)

async function negotiate(lot: GoodsInst) {
  // The gate gives false or a list of addresses. An empty list is truthy, so a buyer without usual
  // addresses still gets the sheet.
  const addresses = await mayNegotiateListing()
  if (addresses) await openNegotiation(lot, addresses)
}

export const TradingDetails = () => <Listing isMarket={false} />
export const SuperMarketInstDetail = () => <Listing isMarket />

/** A listed lot, in the mall or in the direct-purchase market. */
function Listing({isMarket}: {isMarket: boolean}) {
  const {id = ''} = useParams<'TradingDetails' | 'SuperMarketInstDetail'>()
  const loaded = useSpotLot(id, instId => askListing({instId}))
  const {data: lot} = loaded
  const user = useUser()
  const can = useCan()
  // Covers loading and failure alike; the code below may rely on `lot`.
  if (!lot) return <DetailScreen title={isMarket ? marketTitle : title} of={loaded} />

  const offered = listingSteps(lot, user, can)
  return (
    <SpotPage
      id={id}
      lot={lot}
      face={listingFace(lot, user, {onHiddenPrice: showPremiumPrompt}, {isMarket})}
      actions={[
        {text: '商家洽谈', when: offered.negotiate, run: () => negotiate(lot)},
        {text: '立即购买', when: offered.buy, run: async () => (await mayBuy(lot)) && openDeal(lot, {isMarket})},
        {...barredStep, when: offered.barred},
      ]}
    />
  )
}
