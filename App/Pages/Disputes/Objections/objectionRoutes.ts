export const objectionRoutes = {
  buy: {detail: 'BuyObjectionDetail', pay: 'BuyObjectionPay', breach: 'BuyBreachDetail'},
  sale: {detail: 'SaleObjectionDetail', pay: 'SaleObjectionPay', breach: 'SaleBreachDetail'},
} as const
