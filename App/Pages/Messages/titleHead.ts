/** "【订单通知】您有新的订单" is listed as "【订单通知】"; a title without both brackets stays whole. */
export const titleHead = (title?: string) =>
  title?.includes('【') && title.includes('】') ? title.slice(0, title.indexOf('】') + 1) : title
