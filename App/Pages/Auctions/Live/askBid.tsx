import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {Button} from '@/Kit/Button'
import {confirmAndSend, SheetBody} from '@/Kit/dialogs'
import {passes} from '@/Kit/Form'
import {Label} from '@/Kit/Label'
import {Column, Row} from '@/Kit/Layout'
import {NumberField} from '@/Kit/NumberField'
import {sheet} from '@/Kit/popups'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {sumMoney} from '@/Utils/decimal'
import {yuan} from '@/Utils/format'
import {shown} from '@/Utils/words'
import {bidChecks, type Ladder} from './ladder'

type Offer = Ladder & {
  defaultPrice: number
  lastTimePrice: number
  /** Amounts that one tap adds. */
  quickAdds?: number[]
}

/** The bid sheet. Gives a price on the ladder. Pushes leave it alone: what is bid is what the member saw. */
export const askBid = (offer: Offer) =>
  sheet<string>(close => <OfferPopPageComp offer={offer} onPrice={close} />, {title: '竞买出价'})

function OfferPopPageComp({offer, onPrice}: {offer: Offer; onPrice: (price: string) => void}) {
  const {unitPrice, bidLadder, defaultPrice, lastTimePrice, quickAdds = []} = offer
  const [price, setPrice] = useState(String(defaultPrice))
  const submit = () => passes(bidChecks(price, offer)) && onPrice(price.replace(/\.$/, ''))
  return (
    <SheetBody actions={[{text: '立即出价', run: submit, harmless: true}]}>
      <Column gap={6} style={styles.note}>
        {lastTimePrice > 0 && <Amount label="上次出价：" amount={lastTimePrice} />}
        <Amount label="秒杀阶梯" amount={bidLadder} />
      </Column>
      <Text size="large" color="word" bold>
        {'本次出价 '}
        <Text size="small" color="gray9">
          (元)
        </Text>
      </Text>
      <NumberField
        label="本次出价"
        value={price}
        onChange={setPrice}
        step={Number(bidLadder) || 0}
        min={Number(unitPrice) || 0}
        decimals={2}
      />
      {quickAdds.length > 0 && (
        <Row>
          {quickAdds.map((amount, index) => (
            <Button
              key={index}
              text={`+${amount}`}
              look="hollow"
              small
              fill
              onPress={() => setPrice(String(sumMoney([price, amount])))}
            />
          ))}
        </Row>
      )}
    </SheetBody>
  )
}

function Amount({label, amount}: {label: string; amount: Ladder['bidLadder']}) {
  return (
    <Row spread>
      <Label text={label} size="medium" color="gray6" />
      <Text color="word" bold>
        {yuan(amount)}
      </Text>
    </Row>
  )
}

/** Shows the bid once more, and stays open until `send` says that it was taken. */
export function confirmBid({price, quantity, send}: {price: string; quantity: string; send: () => Promise<boolean>}) {
  const message = (
    <>
      <Text size="hero" color="red" align="center" bold>
        {yuan(price)}
      </Text>
      <Text color="gray6" align="center">{`采购量：${shown(quantity)}`}</Text>
    </>
  )
  return confirmAndSend({title: '本次出价', message, ok: '确认出价'}, send)
}

const styles = StyleSheet.create({
  note: {padding: Metrics.gap, borderRadius: 8, backgroundColor: Colors.ground},
})
