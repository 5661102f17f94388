/*
 * Shows seller and buyer of a trade, one block each. `Parties` fetches the public cards of both
 * enterprises and hands each block its own, while names and trade details come from the caller. A
 * block therefore stands before its card arrives, or without it, and then gains address, contact
 * and main product.
 */
import {useLoad} from '@/Data/useLoad'
import {Card, Column, Divider, Row} from '@/Kit/Layout'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import type {Side} from '@/Service/records/common'
import type {EntAndContact} from '@/Service/records/lot'
import {applicable} from '@/Utils/checks'
import {joined, shown} from '@/Utils/words'
import {PartyMark} from './PartyMark'

/** `username` is the trader's account; without `contactName` the card's contact is named. */
type Party = {entId: number; name: string; contactName?: string; projectName?: string; username?: string}

/** Both cards or neither. */
async function loadCards(buyerId: number, sellerId: number) {
  // The requests run one after the other, so a failed buyer card ends the load before the seller
  // is asked, and that failure becomes the answer.
  const buyer = await Api.Anon.getEntAndContactAnon({entId: buyerId})
  if (failed(buyer)) return buyer
  const seller = await Api.Anon.getEntAndContactAnon({entId: sellerId})
  return failed(seller) ? seller : {buyer, seller}
}

/** The two sides of a trade, with their public cards, which it loads itself. */
export function Parties({seller, buyer}: {seller: Party; buyer: Party}) {
  // Both ids form the key, so a change of either side loads the pair anew.
  const {data: cards} = useLoad({
    key: [buyer.entId, seller.entId],
    load: () => loadCards(buyer.entId, seller.entId),
    quiet: true,
  })
  return (
    <Card gap={12}>
      <PartyBlock side="sale" party={seller} card={cards?.seller} />
      <Divider />
      <PartyBlock side="buy" party={buyer} card={cards?.buyer} />
    </Card>
  )
}

function PartyBlock({side, party, card}: {side: Side; party: Party; card?: EntAndContact}) {
  // The caller's contact name goes before the card's. The contact line waits for one of the two
  // sources, so it does not stand empty while the card is loading.
  const lines = applicable([
    {text: `联系人：${shown(party.contactName ?? card?.contactName)}`, when: party.contactName || card},
    {text: `主营产品：${shown(card?.mainProduct)}`, when: card},
    {text: `项目名称：${shown(party.projectName)}`, when: party.projectName},
    {text: `交易员：${shown(party.username)}`, when: party.username},
  ])
  return (
    <Row gap={10} align="flex-start">
      <PartyMark side={side} />
      <Column fill gap={4}>
        <Text size="large" color="word" bold lines={1}>
          {party.name}
        </Text>
        <Text size="small" color="gray9" lines={1}>
          {joined('', card?.userAddress, card?.entAddrDetail)}
        </Text>
        {lines.map(({text}) => (
          <Text key={text} size="note" color="gray6" lines={1}>
            {text}
          </Text>
        ))}
      </Column>
    </Row>
  )
}
