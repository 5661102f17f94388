/*
 * Shows a seller's offers on a purchase request in a bottom sheet, one block per offer with
 * amount, quantity, status and time. The paged list belongs to the caller, which loads and reloads
 * it; the sheet merely draws it and reports its closing through onClose.
 */
import {StyleSheet, View} from 'react-native'
import type {Paged} from '@/Data/usePagedList'
import {Column, Row} from '@/Kit/Layout'
import {PagedList} from '@/Kit/PagedList'
import {Sheet} from '@/Kit/popups'
import {Tag} from '@/Kit/Tag'
import {Text} from '@/Kit/Text'
import {type PurchaseSupply, SupplyStatus} from '@/Service/records/purchase'
import type {Tone} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {formatNum} from '@/Utils/format'
import {shown} from '@/Utils/words'

/**
 * Statuses without an entry here fall back to gray in Offer, so a new status still gets a readable
 * tag.
 */
const tones: Record<number, Tone> = {[SupplyStatus.open]: 'orange', [SupplyStatus.accepted]: 'green'}

/** The offers that the seller has made on one request. */
export function SupplyRecord({offers, onClose}: {offers: Paged<PurchaseSupply>; onClose: () => void}) {
  return (
    <Sheet title="供货记录" onClose={onClose}>
      <View style={styles.list}>
        <PagedList list={offers} flush card={offer => offer && <Offer offer={offer} />} />
      </View>
    </Sheet>
  )
}

function Offer({offer}: {offer: PurchaseSupply}) {
  return (
    <Column gap={4} style={[Helpers.lineBelow, styles.offer]}>
      <Text size="large" color="word" bold>{`供货金额:${formatNum(offer.supplyPrice)}`}</Text>
      <Row spread>
        <Text color="gray6">{`供货数量:${shown(offer.supplyCount)}`}</Text>
        <Tag text={offer.statusStr} tone={tones[offer.status] ?? 'gray'} />
      </Row>
      <Text size="small" color="gray9">{`供货时间:${shown(offer.gmtCreate)}`}</Text>
    </Column>
  )
}

/**
 * The list asks for 498 but may shrink, so that a lower sheet squeezes it instead of cutting it
 * off.
 */
const styles = StyleSheet.create({
  list: {height: 498, flexShrink: 1},
  offer: {marginHorizontal: 16, paddingVertical: 12},
})
