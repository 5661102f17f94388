/*
 * Shows one enterprise's shop in three tabs: listings, auctions and the company's profile. The
 * enterprise's id from the route keys and enables all four loads. An enterprise without a shop is
 * sent back with a toast as soon as the answer is there and the screen has the focus.
 */
import {useEffect, useState} from 'react'
import {LotCard} from '@/Components/Lot/LotCard'
import {loadMallAuctions} from '@/Components/Lot/loadMallAuctions'
import {useLoad} from '@/Data/useLoad'
import {usePagedList} from '@/Data/usePagedList'
import {Page} from '@/Kit/Page'
import {PagedList} from '@/Kit/PagedList'
import {Placeholder} from '@/Kit/Placeholder'
import {Tabs} from '@/Kit/Tabs'
import {Api} from '@/Service/Api'
import {byToken} from '@/Service/byToken'
import {Channel} from '@/Service/records/lot'
import {showToast} from '@/State/feedback'
import {useFocused} from '@/State/focus'
import {navigator, useParams} from '@/State/navigator'
import {CompanyProfile} from './CompanyProfile'
import {ShopHeader} from './ShopHeader'

export function EnterpriseDetail() {
  const entId = useParams<'EnterpriseDetail'>().item?.entId
  const [tab, setTab] = useState(0)
  const focused = useFocused()
  // Without an enterprise the lists would hold everyone's lots.
  const ofShop = {key: entId, enabled: Boolean(entId)}

  const company = useLoad({...ofShop, load: () => Api.Anon.selectShopEntInfo(entId)})
  const shop = useLoad({...ofShop, load: () => Api.Anon.selectShopInfoAnon(entId)}).data
  const listings = usePagedList({
    ...ofShop,
    // Both calls take the same two arguments, the page with its sorting and then the filter by
    // enterprise and mall channel.
    load: at =>
      byToken(Api.GoodsInStock.getGoodsInstCenterList, Api.Anon.getGoodsInstCenterListAnon)(
        {...at, sort: ['status', 'onShelfTime,desc']},
        {entId, marketInstStatus: Channel.mall},
      ),
  })
  const auctions = usePagedList({
    ...ofShop,
    load: at => loadMallAuctions({entId}, at),
  })

  // While shop is undefined nothing is decided yet. A shop is missing only if the answer has
  // neither an entShopId nor a createName.
  const hasNoShop = shop !== undefined && !shop.entShopId && !shop.createName
  useEffect(() => {
    // Waits for the focus, as goBack would otherwise close whatever screen lies on top.
    if (!hasNoShop || !focused) return
    showToast('该企业暂未开通店铺')
    navigator.goBack()
  }, [hasNoShop, focused])

  // Only the chosen tab is mounted, but the lists are held by the hooks above, so switching tabs
  // does not discard them.
  return (
    <Page title="店铺详情">
      <ShopHeader company={company.data} />
      <Tabs tabs={['现货商品', '秒杀产品', '公司介绍']} tab={tab} onTab={setTab} />
      {tab === 0 && <PagedList list={listings} silentEnd card={lot => <LotCard kind="listing" lot={lot} />} />}
      {tab === 1 && <PagedList list={auctions} silentEnd card={lot => <LotCard kind="auction" lot={lot} />} />}
      {tab === 2 &&
        (company.data ? (
          <CompanyProfile company={company.data} mainGoods={shop?.mainGoods} />
        ) : (
          <Placeholder of={company} />
        ))}
    </Page>
  )
}
