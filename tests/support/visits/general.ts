/*
 * Opens the screens outside trading: sign-in and passwords, news and letters, search, settings,
 * addresses and document viewers. Where a screen shows one record, its id is read from the
 * platform's lists during the visit, so no generated id is written down here. Entries without `as`
 * name no member, and an empty entry asks for neither a member nor parameters.
 */
import {addressesOf, contactsOf} from '../../../LocalPlatform/addresses/addresses'
import {publicAddresses} from '../../../LocalPlatform/core/addressBook'
import {documentUrl} from '../../../LocalPlatform/files/documents'
import {lettersOf} from '../../../LocalPlatform/letters/letters'
import {inst} from '../../../LocalPlatform/lots/seed/spot'
import {ent} from '../../../LocalPlatform/members/seed'
import {articles} from '../../../LocalPlatform/news/news'
import {bills} from '../../../LocalPlatform/trade/store'
import {voucherPicture} from '../../../LocalPlatform/trade/voucherPicture'
import type {Visits} from './visit'

/**
 * Entries that read `[0]!` take the first article, letter, address, contact or bill, so the seed
 * must hold at least one of each; an empty list throws when the visit asks for its parameters. The
 * shape of `item` differs by route: `MessageDetails` passes the bare message id in it, while
 * `Result`, `EnterpriseDetail` and others pass an object. Keep each shape when editing, since the
 * parameters go to different screens.
 */
export const generalVisits = {
  LoginPage: {},
  RegisterPage: {},
  successPage: {as: 'newcomer'},
  Disclaimer: {},
  UserDis: {},
  Privacy: {},
  ResetLoginPassword: {as: 'buyer'},
  ForgetLoginPassword: {params: () => ({num: 1})},
  ResetPayPassword: {as: 'buyer'},
  ForgetPayPasswordFirst: {as: 'buyer'},
  ForgetPayPasswordSecond: {as: 'buyer'},
  ForgetPayPasswordThird: {as: 'buyer'},

  MoreResult: {as: 'buyer'},
  Car: {params: () => ({type: 'car'})},
  QuotesList: {as: 'buyer'},
  QuotesDetail: {as: 'buyer', params: () => ({id: articles[0]!.aid})},
  MessageList: {as: 'buyer'},
  MessageDetails: {as: 'buyer', params: () => ({item: lettersOf(ent.buyer)[0]!.messageId})},

  Search: {},
  Result: {as: 'buyer', params: () => ({item: {gdsName: '重废'}})},
  EnterpriseList: {as: 'buyer'},
  EnterpriseDetail: {as: 'buyer', params: () => ({item: {entId: ent.seller}})},

  Set: {as: 'buyer'},
  Edition: {as: 'buyer'},
  FeedBack: {as: 'buyer'},
  CancelAccount: {as: 'buyer'},
  PrivacyPolicy: {params: () => ({title: '隐私政策', PrivacyUrl: `${publicAddresses.h5Url}#/policy/privacy`})},
  Ostrel: {},
  AboutUs: {},
  MerchantSettled: {},
  BusinessSystem: {},

  AddressWithPerson: {as: 'buyer'},
  AddAddress: {as: 'buyer'},
  ModifyAddress: {as: 'buyer', params: () => ({addrId: addressesOf(ent.buyer)[0]!.addrId})},
  AddPerson: {as: 'buyer'},
  ModifyPerson: {as: 'buyer', params: () => ({entContactId: contactsOf(ent.buyer)[0]!.entContactId})},
  ChooseAddress: {as: 'buyer', params: () => ({type: 1, instId: inst.delivered, count: 2})},

  CertificateImages: {as: 'buyer', params: () => ({imgurl: voucherPicture})},
  WordWebView: {as: 'buyer', params: () => ({url: documentUrl('交易规则')})},
  Logistics: {as: 'buyer', params: () => ({billNo: bills[0]!.billNo})},
} satisfies Visits
