/*
 * Checks by tables the two rules on which the account pages rest: which bank cards the flags give,
 * and how an account is named for balances and for records.
 */
import {expect, test} from 'vitest'
import type {UserInfo} from '@/Service/records/user'
import {accountNamed, cardsOf} from './accountRules'

// The order of the cards counts too. The row with 2 shows that only the listed pairs open a card:
// the second flag is 1, yet just the unopened card is left.
test.each([
  [0, 0, ['1 closed']],
  [1, 0, ['1']],
  [0, 1, ['2', '1 closed']],
  [1, 1, ['1', '2']],
  [2, 1, ['1 closed']],
  [undefined, 1, ['2', '1 closed']],
])('the flags %i and %i give the cards %j', (spabAcc, czcbAcc, cards) => {
  expect(cardsOf({spabAcc, czcbAcc}).map(({bankType, open}) => `${bankType}${open ? '' : ' closed'}`)).toEqual(cards)
})

/**
 * The cast passes four fields off as a whole user, so a rule that came to read another field would
 * find undefined here.
 */
const user = (usrRoleType: number, tradeChildAccountFlag = 2) =>
  ({usrRoleType, tradeChildAccountFlag, username: 'me', payCenterComNo: 'OWN'}) as UserInfo

// biome-ignore format: one case a line
test.each([
  ['a main account', user(1), undefined, {comCode: 'OWN', type: 1}, {comCode: ''}],
  ['its own row', user(1), {accountType: 2, payCenterComNo: 'ROW'}, {comCode: 'OWN', type: 1}, {comCode: ''}],
  ["a sub-account's row", user(1), {accountType: 1, payCenterComNo: 'ROW'}, {comCode: 'ROW', type: 1}, {comCode: 'ROW'}],
  ['a trading sub-account', user(2, 1), undefined, {comCode: 'OWN', type: 1}, {username: 'me'}],
  ['a trader', user(2), undefined, {comCode: 'OWN', username: 'me', type: 2}, {username: 'me'}],
])('the account that is named for %s', (_, who, chosen, balance, records) => {
  expect(accountNamed(who, chosen)).toEqual({balance, records})
})
