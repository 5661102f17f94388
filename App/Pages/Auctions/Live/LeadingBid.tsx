import {StyleSheet} from 'react-native'
import {PriceText} from '@/Components/Lot/PriceText'
import {Row} from '@/Kit/Layout'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import type {Price} from '@/Service/records/lot'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'

type Props = {price: Price; name: string; own?: boolean; outbid: boolean}

/** The bid to beat, as large as the start price that it stands under. `own`: it is the viewer's, who else may be `outbid`. */
export function LeadingBid({price, name, own, outbid}: Props) {
  return (
    <Row role="group" aria-label="领先出价" style={styles.band}>
      <Text size="small" color="gray6">
        领先价
      </Text>
      <PriceText amount={price} />
      <Text size="small" color="gray6" align="right" fill lines={1}>
        {name}
      </Text>
      {own && <Tag text="我的出价" tone="red" />}
      {outbid && <Tag text="您已出局" tone="gray" />}
    </Row>
  )
}

const styles = StyleSheet.create({
  band: {height: Metrics.touch, paddingHorizontal: Metrics.padding, backgroundColor: Colors.white},
})
