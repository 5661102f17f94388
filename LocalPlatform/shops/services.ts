/*
 * Answers open questions about shops by joining the shop table with enterprises and their contact
 * cards. Logo, goods and address are read from the card at each request, so a changed card shows
 * without touching the shop.
 */
import {Anon} from '@/Service/endpoints/Anon'
import {answerOpen} from '../core/handlers'
import {pageOf} from '../core/paging'
import {contactCard} from '../lots/contactCards'
import {enterprise} from '../members/members'
import {shopOf, shops} from './shops'

answerOpen(Anon.selectShopInfoList, ({query}) => {
  const rows = shops.map(({entId, shopName}) => {
    const {entLogoUrl, mainProduct, entAdd} = contactCard(entId)
    return {entId, shopName, logoUrl: entLogoUrl, mainGoods: mainProduct, shopAddress: entAdd}
  })
  return pageOf(rows, query)
})

// An enterprise without a shop still gets its name, logo and region; only the profile and the shop
// id are missing.
answerOpen(Anon.selectShopEntInfo, ({query}) => {
  const {entId, entName, entLogoUrl} = enterprise(Number(query.get('entId')))
  const shop = shopOf(entId)
  return {...shop?.profile, entShopId: shop?.entShopId, entName, entLogoUrl, regionName: contactCard(entId).entAdd}
})

answerOpen(Anon.selectShopInfoAnon, ({query}) => {
  const shop = shopOf(Number(query.get('entId')))
  if (!shop) return {}
  const {contactName, mainProduct} = contactCard(shop.entId)
  return {entShopId: shop.entShopId, createName: contactName, mainGoods: mainProduct}
})

// `shopId` is the shop's own `entShopId`, not the `entId` that the two answers above look up.
answerOpen(Anon.selectNewAnnc, ({query}) => ({
  content: shops.find(shop => shop.entShopId === Number(query.get('shopId')))?.notice,
}))
