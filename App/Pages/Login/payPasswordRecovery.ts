/*
 * Describes, as data, what a person and an enterprise must hand in to recover a payment password,
 * and turns the uploaded pictures into the application. `applicants` picks the description by the
 * user's type; `documentChecks` then tells which required pictures are lacking, and
 * `applicationOf` builds the request from the same uploads.
 */
import {ApprovalType, type PayPasswordApplication} from '@/Service/records/login'
import {AuthType} from '@/Service/records/user'
import type {Check} from '@/Utils/checks'

/**
 * Tied to the request's own fields, so a document can't name a field that the application doesn't
 * have.
 */
export type DocumentField = Exclude<keyof PayPasswordApplication, 'approvalType'>

/** A picture to upload. `missing` is the toast when it is not there; one without it is optional. */
type Document = {field: DocumentField; title: string; missing?: string}

export type Applicant = {
  approvalType: number
  heading: string
  advice: string
  documents: Document[]
  /** The letter of responsibility, to be printed and signed. */
  template: {name: string; file: string}
}

/**
 * One object for both kinds of applicant; a change here reaches both.
 */
export const letter: Document = {field: 'guaranteeUrl', title: '密码管理责任书', missing: '请上传密码责任书'}

/**
 * All four documents have a `missing` toast, so a person can leave out none of them.
 */
export const person: Applicant = {
  approvalType: ApprovalType.person,
  heading: '个人资质验证：为确认你是本人操作，请提交以下资料',
  advice: '为顺利找回支付密码，请正确上传资料，所有资料为原件照片或扫描件',
  documents: [
    {field: 'legalPersonIdEmblemUrl', title: '身份证正面', missing: '请上传身份证正面'},
    {field: 'legalPersonIdPortraitUrl', title: '身份证背面', missing: '请上传身份证反面'},
    {field: 'handheldPersonIdUrl', title: '手持身份证', missing: '请上传手持身份证'},
    letter,
  ],
  template: {name: '密码管理责任书（个人）', file: '澄屿个人交易商密码管理责任书.pdf'},
}

/**
 * The account licence has no `missing` and is therefore optional. Both sides of the identity card
 * go into one picture here, while a person uploads two.
 */
export const enterprise: Applicant = {
  approvalType: ApprovalType.enterprise,
  heading: '企业资质验证：为确认你是本企业操作，请提交以下资料',
  advice: '为顺利找回支付密码，请正确上传资料，所有资料为原件扫描件或复印件，并加盖企业公章',
  documents: [
    {field: 'bizLicenseUrl', title: '营业执照', missing: '请上传营业执照'},
    {field: 'accountLicenseUrl', title: '开户许可证'},
    {field: 'legalPersonIdPortraitUrl', title: '法人身份证正反面', missing: '请上传法人身份证正反面'},
    letter,
  ],
  template: {name: '密码管理责任书（企业）', file: '澄屿企业交易商密码管理责任书.pdf'},
}

/** By the user's `authType`. */
export const applicants: Record<number, Applicant> = {[AuthType.enterprise]: enterprise, [AuthType.person]: person}

type Uploads = {[Field in DocumentField]?: {filePath: string}}

/**
 * Optional documents add no check. The checks keep the order of `documents`, so the first toast
 * names the first gap: a person with the emblem side and the letter uploaded is asked for the
 * portrait side.
 */
export const documentChecks = ({documents}: Applicant, uploads: Uploads) =>
  documents.flatMap(({field, missing}): Check[] => (missing ? [[!uploads[field]?.filePath, missing]] : []))

export function applicationOf({approvalType}: Applicant, uploads: Uploads): PayPasswordApplication {
  // A picture that wasn't uploaded is sent as an empty string. That also covers fields the
  // applicant is never asked for, such as `bizLicenseUrl` for a person.
  const path = (field: DocumentField) => uploads[field]?.filePath ?? ''
  return {
    approvalType,
    accountLicenseUrl: path('accountLicenseUrl'),
    bizLicenseUrl: path('bizLicenseUrl'),
    guaranteeUrl: path('guaranteeUrl'),
    legalPersonIdEmblemUrl: path('legalPersonIdEmblemUrl'),
    legalPersonIdPortraitUrl: path('legalPersonIdPortraitUrl'),
    handheldPersonIdUrl: path('handheldPersonIdUrl'),
  }
}
