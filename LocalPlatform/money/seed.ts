/*
 * Pays opening balances into the open bank accounts of the main members, 8.6 million at Ping An
 * and 3.2 million at Chouzhou, and grants the buyer 20,000 of credit.
 */
import {Bank} from '@/Service/records/funds'
import {isMainAccount} from '@/Service/records/standing'
import {members} from '../members/members'
import {ent} from '../members/seed'
import {payIn} from './accounts'
import {grantCredit} from './credit'

/** Every open account starts with enough for the seeded trades. */
export function seedMoney() {
  for (const {entId, spabAcc, czcbAcc} of members.filter(isMainAccount)) {
    if (spabAcc === 1) payIn(entId, 8_600_000, Bank.pingAn)
    if (czcbAcc === 1) payIn(entId, 3_200_000, Bank.chouzhou)
  }
  grantCredit(ent.buyer, 20_000)
}
