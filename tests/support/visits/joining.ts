/*
 * Opens the screens for proving a company's identity, entering the market and changing a phone
 * number. Many are later steps of a process, so their parameter functions first bring the platform
 * to that step and only then hand over the parameters. The member being prepared must be the one
 * named in `as`, or the screen opens for somebody whose application was never made.
 */
import {documentUrl} from '../../../LocalPlatform/files/documents'
import {generateAgreement} from '../../../LocalPlatform/joining/marketEntries'
import {applyForPhone} from '../../../LocalPlatform/joining/phoneChanges'
import {qualificationOf} from '../../../LocalPlatform/joining/qualifications'
import {askForRenewal} from '../../../LocalPlatform/joining/renewals'
import {ent} from '../../../LocalPlatform/members/seed'
import type {Visits} from './visit'

/** The parameters of a route that has none, once the platform has been prepared. */
const after = (prepare: () => unknown) => () => {
  // The result is dropped and not awaited, so `prepare` has to finish its work synchronously. It
  // runs at each visit, not when the table is built.
  prepare()
  return {}
}

function dueLicence() {
  // This changes the platform: the renewal is requested here, and its code and type are what the
  // screen is opened with.
  const {applyCode, updateType} = askForRenewal('buyer')
  // The defaults replace missing fields only; a null would pass through unchanged.
  const {entGeneralName = '', taxRegistrationNo = '', legalRep = '', idNo = ''} = qualificationOf(ent.buyer)
  // The screen takes the present details under names ending in `Old`, so each is renamed,
  // `legalRep` becoming `legalRepOld`.
  const held = {entGeneralNameOld: entGeneralName, taxRegistrationNoOld: taxRegistrationNo, legalRepOld: legalRep}
  return {applyCode, updateType, ...held, idNoOld: idNo}
}

/**
 * Shared by the previews of market entry and of the phone change.
 */
const agreement = () => ({url: documentUrl('渡鸥网交易商入市协议书'), authType: 2})
const signingPage = () => ({url: documentUrl('电子签署')})

// biome-ignore format: one line a route
export const joiningVisits = {
  MCertificationHome: {as: 'buyer'},
  SubmitQualificationIndex: {as: 'newcomer'},
  SubmitQualificationGuide: {as: 'newcomer', params: () => ({titleText: '上传营业执照', bizType: 8, type: 1})},
  SubmitQualificationDetails: {as: 'buyer'},
  SubmitQualificationUpdate: {as: 'buyer', params: dueLicence},
  SubmitQualificationRemove: {as: 'buyer'},
  CompanyOrPerson: {as: 'newcomer'},
  Moderated: {as: 'buyer'},

  ApplyMarketReadingRisks: {as: 'qualified', params: () => ({authType: 2})},
  ApplyMarketCompanyFirst: {as: 'qualified'},
  ApplyMarketCompanySecond: {as: 'qualified', params: after(() => generateAgreement('qualified'))},
  ApplyMarketReadingEsign: {as: 'qualified', params: signingPage},
  ApplyMarketPreview: {as: 'qualified', params: agreement},
  ApplyMarketCompanyThird: {as: 'buyer'},
  ApplyMarketPersonFirst: {as: 'signer'},
  ApplyMarketPersonSecond: {as: 'signer', params: after(() => generateAgreement('signer'))},
  ApplyMarketPersonThird: {as: 'person'},

  EditPhoneReadingRisks: {as: 'buyer', params: () => ({authType: 2})},
  EditPhoneCompanyFirst: {as: 'buyer'},
  EditPhoneCompanySecond: {as: 'buyer', params: after(() => applyForPhone('buyer'))},
  EditPhoneReadingEsign: {as: 'buyer', params: signingPage},
  EditPhonePreview: {as: 'buyer', params: agreement},
  EditPhoneCompanyThird: {as: 'seller', params: after(() => applyForPhone('seller', 'inReview'))},
  EditPhonePersonFirst: {as: 'person'},
  EditPhonePersonSecond: {as: 'person', params: after(() => applyForPhone('person'))},
  EditPhonePersonThird: {as: 'person', params: after(() => applyForPhone('person', 'inReview'))},
} satisfies Visits
