/*
 * Draws one account's balances in a card of fixed height, with the amounts masked or open as
 * `useBalances` says. The eye calls `toggle`, the request joins the password to the caller's
 * query, and the resulting `money` decides between figures and asterisks. What differs from one
 * account to another comes in through the props. `CardLink` draws links for the head row, and
 * `cardHeight` lets neighbouring cards match this one.
 */
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {AmountEye} from '@/Components/Funds/AmountEye'
import {useBalances} from '@/Components/Funds/useBalances'
import {type Action, Button} from '@/Kit/Button'
import {Card, Column, Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Api} from '@/Service/Api'
import type {AccountMoney, BalanceQuery} from '@/Service/records/funds'
import {isNoAuditor} from '@/Service/records/standing'
import {useUser} from '@/State/signedIn'
import {Colors} from '@/Theme/Colors'
import {Metrics} from '@/Theme/Metrics'
import {applicable} from '@/Utils/checks'
import {formatNum} from '@/Utils/format'

/**
 * The field is also the React key of the two smaller figures, so these must read different fields.
 */
type Figure = [label: string, field: keyof AccountMoney]

type Props = {
  /**
   * Also the accessible label of the whole card.
   */
  name?: string
  logo?: ReactNode
  /** Whose money it is, where not the user's. */
  holder?: string
  /** At the top right. */
  links?: ReactNode
  /**
   * The password is left out of the type because the card adds it itself. The query is spread
   * after it in the request, so a `password` in the query would replace the one just given.
   */
  query: Omit<BalanceQuery, 'password'>
  /** The first is the large one. */
  figures: readonly [Figure, Figure, Figure]
  /** With the user's own money: another `holder` has none of them. */
  actions: readonly Action[]
}

/** The balances of one fund account, masked until the payment password is given. */
export function BalanceCard({name, logo, holder, links, query, figures: [main, ...others], actions}: Props) {
  const user = useUser()
  const {money, toggle} = useBalances(query, password =>
    Api.Contact.findAllAccountMoneyAndUserAccount({password, ...query}),
  )
  // The three figures open and close together, since all depend on `money`. The figure for
  // `totalAmount`, say, gives that field formatted, or six asterisks whatever the length of the
  // real amount.
  const amount = ([, field]: Figure) => (money ? formatNum(money[field]) : '******')

  // `holder` is tested for truth, so an empty name counts as none: no name is drawn and the
  // actions stay. With a name the actions are replaced by an empty list, whatever their `when`
  // says, but the row that holds them remains.
  return (
    <Card role="group" aria-label={name} gap={0} style={styles.card}>
      <Row style={styles.head}>
        {logo}
        <Text color="word" bold fill lines={1}>
          {name}
        </Text>
        {links}
      </Row>
      <Row gap={0} style={styles.caption}>
        <Text size="note" color="gray6">
          {main[0]}
        </Text>
        {isNoAuditor(user) && <AmountEye open={Boolean(money)} onPress={toggle} />}
        {holder ? (
          <Text size="note" color="word" align="right" bold fill lines={1}>
            {holder}
          </Text>
        ) : null}
      </Row>
      <Text size="hero" color="red" bold lines={1} style={styles.main}>
        {amount(main)}
      </Text>
      <Row>
        {others.map(figure => (
          <Column key={figure[1]} gap={1} fill>
            <Text size="small" color="gray9">
              {figure[0]}
            </Text>
            <Text size="large" color="word" bold lines={1}>
              {amount(figure)}
            </Text>
          </Column>
        ))}
      </Row>
      <Row gap={Metrics.gap} style={styles.buttons}>
        {(holder ? [] : applicable(actions)).map(({text, look, run}) => (
          <Button key={text} small fill text={text} look={look} onPress={run} />
        ))}
      </Row>
    </Card>
  )
}

/** A link at the top of the card. One that `switches` has two arrows before it, any other one after it. */
export function CardLink({text, switches, onPress}: {text: string; switches?: boolean; onPress: () => unknown}) {
  return (
    <Tap onPress={onPress} style={styles.link}>
      {switches && <ArrowLeftRight size={13} color={Colors.mainTone} />}
      <Text size="note" color="mainTone">
        {text}
      </Text>
      {!switches && <ChevronRight size={14} color={Colors.mainTone} />}
    </Tap>
  )
}

/**
 * The height is fixed and does not grow with the content, so a line added to the card has to fit
 * into it. The carousel and the card of an unopened bank use the same number.
 */
export const cardHeight = 208

/**
 * `main` lets touches pass through, so the large amount cannot swallow a tap where it overlaps a
 * neighbour. The automatic margin of `buttons` pushes them to the bottom of the card.
 */
const styles = StyleSheet.create({
  card: {height: cardHeight, paddingTop: 4, paddingBottom: 6},
  head: {height: Metrics.touch},
  caption: {height: 24},
  main: {marginBottom: 4, pointerEvents: 'none'},
  buttons: {marginTop: 'auto'},
  link: {minWidth: Metrics.touch, height: Metrics.touch, flexDirection: 'row', alignItems: 'center', gap: 2},
})
