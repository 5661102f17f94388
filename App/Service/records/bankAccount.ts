// The member's account at 稠州银行, and the cards to which withdrawals are paid.
import type {Code} from '@/Utils/codes'
import type {Id} from './common'

export const AccountStatus = {notOpen: 0, open: 1} as const
/** `accountProperty` */
export const CustomerType = {person: 1, enterprise: 2} as const
export const IdType = {idCard: '1', creditCode: 'C'} as const
/** The `type` with which the card form is opened. */
export const CardFormType = {add: 1, edit: 2} as const
export const Sex = {male: 0, female: 1} as const

/** The persons behind an enterprise: its legal representative, actual controller, operator and beneficial owner. */
export type Officer = 'company' | 'controller' | 'operator' | 'bene'

/** `Opto` is the last day of the document's validity. The beneficial owner's name is `beneName`. */
type Officers = Partial<
  Record<`${Officer}${'IdNo' | 'IdTypeStr' | 'Opto'}` | `${Exclude<Officer, 'bene'>}IdName` | 'beneName', string> &
    Record<`${Officer}IdType`, Code>
>

/** A bank account outside the platform. `bankNo` is the number of its branch. */
export type CardEntries = {primaryAccount?: string; bankNo?: string; bankName?: string; mobile?: string}

/** It goes back whole, with the member's edits. Each `…Str` is the label of its code, which the app adds. */
export type CzcbAccDetail = CardEntries &
  Officers & {
    status?: number
    accountName?: string
    accountProperty?: number
    idType?: Code
    idTypeStr?: string
    idNo?: string
    idStartdate?: string
    idEnddate?: string
    /** A person's issuing authority; an enterprise's place of issue, whose region code is `signNo`. */
    signName?: string
    signNo?: string
    idAddress?: string
    job?: Code
    jobStr?: string
    /** The business scope. */
    zsopscope?: string
    beneSex?: Code
    beneNationality?: string
    beneNationalityStr?: string
    beneAddr?: string
    verifyCode?: string
  }

/** What the bank wants to hear of an account when it sends the code for a withdrawal. */
export type AccountHolder = Pick<CzcbAccDetail, 'idNo' | 'primaryAccount' | 'accountName'> & {accountNo?: string}

/** A card of the account at 平安银行. `bankImgStr` is the address of its bank's logo. */
export type PabBankCard = Pick<CardEntries, 'primaryAccount' | 'bankName'> & {bankImgStr?: string}

/** A card bound at 稠州银行. The default one is that of the account record. */
export type BankBind = CardEntries & PabBankCard & {id: Id; defaultFlag?: number; bankIconPath?: string}

export type CardBinding = CardEntries & {
  verifyCode: string
  entId?: number
  entName?: string
  entGeneralName?: string
  authType?: number
  idNo?: string
}

/** The bank may refuse within a success. */
export type BankVerdict = {result?: boolean; errorCode?: Code; message?: string}
