// Importing an area's services registers its answers.
import './login/services'
import './changes/services'
import './disputes/breachServices'
import './disputes/objectionServices'
import './confirmations/businessSms'
import './confirmations/dynamicCodes'
import './confirmations/faces'
import './confirmations/webCodes'
import './login/smsCodes'
import './login/devices'
import './files/letters'
import './files/objectStore'
import './files/services'
import './h5/services'
import './members/services'
import './members/autoReview'
import './joining/mail'
import './joining/marketEntries'
import './joining/onePage'
import './joining/phoneChanges'
import './joining/removals'
import './joining/renewals'
import './permissions/services'
import './authorisations/services'
import './profiles/certificates'
import './profiles/changes'
import './profiles/profiles'
import './centre/figures'
import './centre/services'
import './settings/cancellations'
import './settings/feedback'
import './settings/releases'
import './home/notices'
import './home/services'
import './news/services'
import './letters/services'
import './lots/services'
import './lots/search'
import './shops/services'
import './centre/today'
import './lots/gates'
import './lots/posterCodes'
import './lots/subscriptions'
import './lots/supplies'
import './auctions/services'
import './auctions/halls'
import './files/video'
import './signUps/myBids'
import './signUps/services'
import './signUps/hallEntry'
import './auctions/notices'
import './auctions/questions'
import './addresses/services'
import './money/services'
import './financing/applications'
import './financing/bank'
import './financing/overview'
import './financing/projects'
import './financing/repayments'
import './funds/chouzhou'
import './funds/pingAn'
import './funds/statements'
import './funds/withdrawals'
import './trade/services'
import './market/services'
import './negotiations/services'
import './premium/invoices'
import './premium/payApp'
import './premium/prices'
import './postings/services'
import './limitedSales/services'
import './friends/services'
import './staff/services'
import './memberServices/confirmers'
import './memberServices/smsSettings'
import './memberServices/subscribedAuctions'

import {seedAddresses} from './addresses/seed'
import {seedAuctioneer} from './auctions/auctioneer'
import {seedAuthorisations} from './authorisations/seed'
import {seedChanges} from './changes/seed'
import {seedDisputes} from './disputes/seed'
import {seedFinancing} from './financing/seed'
import {seedFriends} from './friends/seed'
import {seedFunds} from './funds/seed'
import {seedPortal} from './home/portal'
import {seedApplicants} from './joining/seed'
import {seedLetters} from './letters/seed'
import {seedLimitedSales} from './limitedSales/seed'
import {seedLogins} from './login/logins'
import {seedAuctions} from './lots/seed/auctions'
import {seedSpotMarket} from './lots/seed/spot'
import {seedDirectPurchase} from './market/directPurchase'
import {seedMemberServices} from './memberServices/seed'
import {seedProjects} from './members/projects'
import {seedMembers} from './members/seed'
import {seedMoney} from './money/seed'
import {seedNegotiations} from './negotiations/seed'
import {seedNews} from './news/seed'
import {seedPostings} from './postings/seed'
import {seedPremium} from './premium/seed'
import {seedCertificates} from './profiles/certificates'
import {seedShops} from './shops/seed'
import {seedSignUps} from './signUps/seed'
import {seedStaff} from './staff/seed'
import {seedTrade} from './trade/seed'

/** Fills the empty store; an area may build on those before it. */
export function seed() {
  seedMembers()
  seedProjects()
  seedApplicants()
  seedAuthorisations()
  seedCertificates()
  seedPortal()
  seedNews()
  seedLetters()
  seedLogins()
  seedAddresses()
  seedMoney()
  seedShops()
  seedPremium()
  seedSpotMarket()
  seedAuctions()
  seedSignUps()
  seedAuctioneer()
  seedTrade()
  seedNegotiations()
  seedStaff()
  seedFunds()
  seedMemberServices()
  seedFinancing()
  seedFriends()
  seedPostings()
  seedChanges()
  seedDisputes()
  seedDirectPurchase()
  seedLimitedSales()
}
