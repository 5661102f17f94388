/*
 * Shows the member's bank cards in a carousel and, below it, the records of the card in front. The
 * user record gives the cards through `cardsOf`; the page's own state is just the chosen bank,
 * from which the shown card and the account named in the requests are worked out at each render.
 * Turning the carousel reports a place, which is translated back into a bank. While the shown card
 * is unopened, the record tabs get no account and so ask for nothing.
 */
import {type ReactNode, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {bankColors} from '@/Components/Bank/BankLogo'
import {BankPage} from '@/Components/Bank/BankPage'
import {refreshUser} from '@/Data/refreshMember'
import {useLoad} from '@/Data/useLoad'
import {Carousel, type CarouselHandle} from '@/Kit/Carousel'
import {Gradient} from '@/Kit/Gradient'
import {Row} from '@/Kit/Layout'
import {Tap} from '@/Kit/Tap'
import {Text} from '@/Kit/Text'
import {Bank, type BankType, bankNames} from '@/Service/records/funds'
import {hasPingAnAccount} from '@/Service/records/standing'
import {useUser} from '@/State/signedIn'
import {Colors, tints} from '@/Theme/Colors'
import {Helpers} from '@/Theme/Helpers'
import {Metrics} from '@/Theme/Metrics'
import {is} from '@/Utils/codes'
import {type AccountCard, accountNamed, cardsOf} from './accountRules'
import {cardHeight} from './BalanceCard'
import {OpenBank, UnopenedBank} from './bankCards'
import {RecordTabs} from './RecordTabs'
import {useAccountSwitcher} from './useAccountSwitcher'

/** The member's accounts at the two partner banks, and the records of the one shown. */
export function AccountList() {
  const user = useUser()
  // The bank's own pages, from which the member comes back, may have opened an account.
  useLoad({load: refreshUser, enabled: user !== null, quiet: true})
  const switcher = useAccountSwitcher(hasPingAnAccount(user))
  // By its bank, for an account that has been opened meanwhile changes the order of the cards.
  const [chosenBank, setChosenBank] = useState<BankType>()
  const cards = user ? cardsOf(user) : []
  // Without a match the first card is shown, and without a user there is none. Say `spabAcc` is 0
  // and `czcbAcc` 1, and the member has turned to the unopened card at place 1. Once that account
  // is opened the flags are 1 and 1, its card moves to place 0, and it is still the one shown.
  const shown = cards.find(({bankType}) => is(bankType, chosenBank)) ?? cards[0]
  // The switcher's choice counts for 平安银行 alone. For the other bank it is withheld, so a chosen
  // sub-account does not get into that bank's queries, yet it is kept for when the member turns
  // back.
  const chosenAt = (bankType?: BankType) => (is(bankType, Bank.pingAn) ? switcher.chosen : undefined)
  const {records} = accountNamed(user, chosenAt(shown?.bankType))

  // The bank is the key of the record tabs, so turning to the other card starts them again at
  // their first tab.
  return (
    <BankPage title="资金账户">
      {user && shown && (
        <CarouselBody
          cards={cards}
          shown={shown}
          onChange={place => setChosenBank(cards[place]?.bankType)}
          draw={({bankType, open}) =>
            open ? (
              <OpenBank user={user} bankType={bankType} chosen={chosenAt(bankType)} switcher={switcher.link} />
            ) : (
              <UnopenedBank />
            )
          }
        />
      )}
      <RecordTabs
        key={shown?.bankType}
        account={shown?.open ? {...records, bankType: `${shown.bankType}`} : undefined}
      />
    </BankPage>
  )
}

type Props = {
  cards: readonly AccountCard[]
  /**
   * Must be the very object from `cards`, not a copy, for its place and its dot are found by
   * identity.
   */
  shown: AccountCard
  onChange: (index: number) => void
  draw: (card: AccountCard) => ReactNode
}

/**
 * The carousel is keyed by the first card's bank. When a newly opened account puts another bank
 * first, it is built anew and `start` is the shown card's new place; otherwise it would keep the
 * old position.
 */
function CarouselBody({cards, shown, onChange, draw}: Props) {
  const carousel = useRef<CarouselHandle>(null)
  return (
    <>
      <Carousel
        key={cards[0]?.bankType}
        ref={carousel}
        items={cards}
        start={cards.indexOf(shown)}
        height={cardHeight}
        marks="none"
        onChange={onChange}
        slide={(card, place) => {
          // Holds for two cards at most: place 0 looks at 1 and place 1 at 0. A single card finds
          // undefined, so it gets no side tab and is padded on both sides.
          const other = cards[1 - place]
          return (
            <Row gap={0} style={other ? (place === 0 ? styles.first : styles.second) : styles.alone}>
              <View style={Helpers.fill}>{draw(card)}</View>
              {other && <SideTab bankType={other.bankType} onPress={() => carousel.current?.turnTo(1 - place)} />}
            </Row>
          )
        }}
      />
      <Row gap={4} style={styles.dots}>
        {cards.length > 1 &&
          cards.map(card => <View key={card.bankType} style={[styles.dot, card === shown && styles.on]} />)}
      </Row>
    </>
  )
}

/** The edge of the other card. */
function SideTab({bankType, onPress}: {bankType: BankType; onPress: () => void}) {
  // Spreading the name and joining it with line breaks sets one character on each line, so it
  // reads downwards.
  return (
    <Tap label={`切换到${bankNames[bankType]}`} onPress={onPress} style={styles.tab}>
      <View style={styles.tabShape}>
        <Gradient {...bankColors[bankType]} vertical />
        <Text size="small" color="white" bold align="center">
          {[...bankNames[bankType]].join('\n')}
        </Text>
      </View>
    </Tap>
  )
}

/**
 * `second` reverses the row, so the same elements put the side tab at the left of the second card
 * and at the right of the first.
 */
const styles = StyleSheet.create({
  alone: {paddingHorizontal: Metrics.gap},
  first: {paddingLeft: Metrics.gap},
  second: {flexDirection: 'row-reverse', paddingRight: Metrics.gap},
  tab: {width: Metrics.touch, alignItems: 'center'},
  tabShape: {width: 26, height: 125, borderRadius: 8, overflow: 'hidden', ...Helpers.center},
  dots: {height: 18, justifyContent: 'center'},
  dot: {width: 14, height: 4, borderRadius: 2, backgroundColor: tints.medium},
  on: {backgroundColor: Colors.mainTone},
})
