import {Text} from '@/Kit/Text'

/** Stands above a company's registration data. */
export const ShopCaption = () => (
  <Text size="small" color="gray9" align="center">
    - 以下用于店铺展示资料 -
  </Text>
)
