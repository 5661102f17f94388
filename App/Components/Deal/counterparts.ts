/** The filter field for the other party's name, in the lists of orders and contracts. */
export const counterparts = {
  buy: {label: '卖方会员名', name: 'sellerEntName'},
  sale: {label: '买方会员名', name: 'buyerEntName'},
} as const
