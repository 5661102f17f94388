import {loadMallAuctions} from '@/Components/Lot/loadMallAuctions'
import {usePremiumOffered} from '@/Components/Premium/usePremiumOffered'
import {type Loaded, useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Api} from '@/Service/Api'
import {AuctionOf} from '@/Service/records/auction'
import type {PageAt} from '@/Service/records/common'
import {liveStreamOff, type Mark} from '@/Service/records/home'
import {isYes} from '@/Utils/codes'

const loadAuctions = (at: PageAt) => loadMallAuctions({assetAucStatus: AuctionOf.goods}, at)

/** A switch that cannot be read counts as off. */
const isOn = ({data, failure}: Loaded<Mark>) => !failure && isYes(data?.mark)

/**
 * What the home page shows, read anew at every focus. No loading pop-up covers it: each section fills by itself,
 * those below the fold once the top is `drawn`.
 */
export function useHome(drawn: boolean) {
  const premiumOffered = usePremiumOffered()
  const banners = useLoad({load: () => Api.Anon.getBannerList(), enabled: premiumOffered, quiet: true})
  const strip = useLoad({load: () => loadAuctions({page: 1, size: 6}), quiet: true})
  const grey = useLoad({load: () => Api.Anon.grayness(), quiet: true})
  const streamOff = useLoad({load: () => Api.Anon.getCommonMark(liveStreamOff), quiet: true})
  const business = useLoad({load: () => Api.Other.getRestOperationalData(), enabled: drawn, quiet: true})
  const auctions = usePagedList({load: loadAuctions, enabled: drawn, quiet: true})

  return {
    premiumOffered,
    banners: banners.data ?? [],
    builtInBanners: !premiumOffered || (!banners.data && Boolean(banners.failure)),
    /** Nothing until the first answer. */
    strip: strip.data || strip.failure ? (strip.data?.content ?? []) : undefined,
    auctions,
    businessData: business.data,
    grey: isOn(grey),
    streamOffered: !isOn(streamOff),
    /** All but `auctions`, which its list reads anew. */
    reload() {
      if (premiumOffered) banners.reload()
      for (const loaded of [strip, grey, streamOff, business]) loaded.reload()
    },
  }
}
