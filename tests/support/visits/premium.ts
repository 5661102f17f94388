import {PremiumEntry} from '@/Service/records/user'
import {goodsNamed} from '../../../LocalPlatform/lots/catalogue'
import {premiumOrders} from '../../../LocalPlatform/premium/membership'
import type {Visits} from './visit'

const {catId, catName, goodsId, name} = goodsNamed('重废')
const inTangshan = {cityCode: '130200', projectName: '渡鸥行情'}

export const premiumVisits = {
  Advertisement: {as: 'ordinary'},
  PremiumUserPay: {as: 'ordinary', params: () => ({type: PremiumEntry.promotion})},
  UserCenterRecord: {as: 'buyer'},
  DetailsRecord: {as: 'buyer'},
  NewRecord: {as: 'buyer', params: () => ({isNew: true, price: 1980, noid: premiumOrders[0]!.premiumOrderCode})},
  Seal: {as: 'buyer'},
  Tessora: {as: 'buyer'},
  PriceInquiry: {as: 'buyer'},
  PriceDetail: {as: 'buyer', params: () => ({name: catName, catid: catId, provinceCode: '130000', ...inTangshan})},
  PriceEcharts: {as: 'buyer', params: () => ({name, catId, goodsId, ...inTangshan})},
} satisfies Visits
