import type {Side} from '@/Service/records/common'
import type {Can} from '@/State/signedIn'

export const rights = {
  buy: {
    detail: 'buy:orderManager:getTrdOrderDetail',
    pay: 'buy:orderManager:payTrdOrder',
    cancel: ['buy:orderManager:cancelTrdOrder', 'buy:purchaseOnShelfManage:getPurchase'],
    contract: 'buy:contractManager:getBuyV2ConDetail',
    breach: 'buy:violation:sellDetail',
  },
  sale: {
    detail: 'sale:orderManager:getTrdOrderDetail',
    pay: 'sale:orderManager:payTrdOrder',
    cancel: ['sale:orderManager:cancelTrdOrder'],
    contract: 'sale:contractManager:getConDetailById',
    breach: 'sale:violation:sellDetail',
    confirm: 'sale:orderManager:orderConfirmPay',
    topUp: 'sale:orderManager:czcbPayComf',
  },
} as const

export const mayOpenOrder = (side: Side, can: Can) => can(rights[side].detail)

export const mayConfirmReceipt = (can: Can) => can(rights.sale.confirm)
