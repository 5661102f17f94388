import {entrusted} from '../../../LocalPlatform/authorisations/authorisations'
import {documentUrl} from '../../../LocalPlatform/files/documents'
import {ent} from '../../../LocalPlatform/members/seed'
import {applyForRole, reviewRole} from '../../../LocalPlatform/permissions/roles'
import {roleOf} from '../../../LocalPlatform/permissions/services'
import {certificatesOf} from '../../../LocalPlatform/profiles/certificates'
import type {Visits} from './visit'

const certificate = () => certificatesOf(ent.seller)[0]!

function rejected(subject: 'sale' | 'varieties') {
  applyForRole('rival', subject)
  reviewRole('rival', subject, '服务费比例低于平台标准')
  return roleOf(ent.rival, 'sale')
}

// biome-ignore format: one line a route
export const standingVisits = {
  ApplyJurisdictionIndex: {as: 'seller'},
  ApplyJurisdictionApplySale: {as: 'rival', params: () => ({item: rejected('sale')})},
  ApplyJurisdictionAddGoods: {as: 'rival', params: () => ({type: 2, item: rejected('varieties')})},

  AuthorizeIndex: {as: 'buyer'},
  AuthorizeItem: {as: 'buyer', params: () => ({entId: ent.buyer, authorizeCode: entrusted('李秀英').authorizeCode})},
  AuthorizeDetails: {as: 'buyer', params: () => entrusted('李秀英').requests.at(-1)!},
  AuthorizeUpdate: {as: 'buyer', params: () => ({authorizeCode: entrusted('王建国').authorizeCode})},
  AuthorizeAddClient: {as: 'buyer', params: () => ({type: 2, flairType: 1, authorizeCode: entrusted('李秀英').authorizeCode})},
  AuthorizeAddClientSeller: {as: 'seller', params: () => ({type: 1, flairType: 1})},
  AuthorizePreview: {as: 'buyer', params: () => ({type: 1, flairType: 1, filePath: documentUrl('企业总授权委托书')})},

  CertificationType: {as: 'seller'},
  ConfirmPwd: {as: 'buyer'},
  ChangeName: {as: 'buyer'},
  ConfirmPhone: {as: 'buyer', params: () => ({phone: '13800000001'})},
  ChangePhone: {as: 'buyer'},
  ChangeEmail: {as: 'buyer'},
  ChangeContact: {as: 'buyer'},
  ChangeAddress: {as: 'buyer'},
  Introduction: {as: 'seller'},
  CertificationInformation: {as: 'seller'},
  CertificateDetails: {as: 'seller', params: () => ({id: certificate().entLicenseId})},
  AddOrChangeCertificate: {as: 'seller', params: () => ({status: 1, certificate: certificate()})},
} satisfies Visits
