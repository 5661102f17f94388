/** A tab's title with its count after it; the bare title for 0 or none. */
export const counted = (title: string, count?: number | null, between = '') =>
  count && count > 0 ? `${title}${between}${count}` : title
