// The photographed documents of an authorisation as a form holds them, their checks, and how they are sent.
import type {Checks} from '@/Data/useForm'
import type {
  AuthorizeDetail,
  AuthorizeItem,
  EntrustedPerson,
  EntrustingParty,
  PictureFields,
  Slot,
} from '@/Service/records/authorisations'
import type {LicenceReading, Uploaded} from '@/Service/records/files'
import {isPhone} from '@/Utils/validators'

type Stored = Partial<AuthorizeDetail>
type Card = Record<'portrait' | 'emblem', Uploaded | undefined>

export type Person = Card & Record<'name' | 'idNo' | 'periodValidity' | 'phone', string> & {items: AuthorizeItem[]}

export type Party = Card &
  Record<'assetSendName' | 'assetSendAddr' | 'assetSendId' | 'assetSendPersonName' | 'assetSendPersonId', string> & {
    licence: Uploaded | undefined
  }

function pictureIn(stored: Stored, slot: Slot, otherUrl?: string): Uploaded | undefined {
  const fileUrl = stored[`fileUrl${slot}`] || otherUrl
  return fileUrl ? {fileUrl, filePath: stored[`filePath${slot}`] ?? '', fileName: stored[`fileName${slot}`]} : undefined
}

const pictureAs = <Name extends Slot>(
  slot: Name,
  {filePath = '', fileName = '', fileUrl = ''}: Partial<Uploaded> = {},
) =>
  ({[`filePath${slot}`]: filePath, [`fileName${slot}`]: fileName, [`fileUrl${slot}`]: fileUrl}) as PictureFields<Name>

export function personOf(stored: Stored = {}): Person {
  const {name = '', idNo = '', periodValidity = '', phone = '', detailDTOS: items = []} = stored
  return {
    portrait: pictureIn(stored, 'One'),
    emblem: pictureIn(stored, 'Two'),
    name,
    idNo,
    periodValidity,
    phone,
    items,
  }
}

export const personBody = ({portrait, emblem, items, ...texts}: Person): EntrustedPerson => ({
  ...pictureAs('One', portrait),
  ...pictureAs('Two', emblem),
  ...texts,
})

export const partyOf = (stored: Stored = {}): Party => ({
  licence: pictureIn(stored, 'Three', stored.fileUrlSix),
  portrait: pictureIn(stored, 'Four', stored.fileUrlOne),
  emblem: pictureIn(stored, 'Five', stored.fileUrlTwo),
  assetSendName: stored.assetSendName ?? '',
  assetSendAddr: stored.assetSendAddr ?? '',
  assetSendId: stored.assetSendId ?? '',
  assetSendPersonName: stored.assetSendPersonName ?? '',
  assetSendPersonId: stored.assetSendPersonId ?? '',
})

export const partyBody = ({licence, portrait, emblem, ...texts}: Party): EntrustingParty => ({
  ...pictureAs('Three', licence),
  ...pictureAs('Four', portrait),
  ...pictureAs('Five', emblem),
  ...{fileUrlOne: '', fileUrlTwo: '', fileUrlSix: '', assetReceiveName: ''},
  ...texts,
})

export const readPartyLicence = ({entName = '', entNum = '', location = ''}: LicenceReading) =>
  entName === '无'
    ? '图片识别异常:企业名称为无'
    : {assetSendName: entName, assetSendId: entNum, assetSendAddr: location}

export const withoutBlanks = (phone: string) => phone.replace(/\s/g, '')

const cardChecks = ({portrait, emblem}: Card) =>
  [
    [!portrait, '请上传身份证人像面'],
    [!emblem, '请上传身份证国徽面'],
  ] as const

/** The phone is tested as `sent` makes it. */
export const personChecks =
  (sent = (phone: string) => phone): Checks<Person> =>
  person => [
    [!person.idNo || !person.name || !person.periodValidity, '请拍照上传识别信息'],
    [!person.phone, '请输入受委托人联系电话'],
    [!isPhone(sent(person.phone)), '请输入正确的手机号码'],
    ...cardChecks(person),
  ]

export const partyChecks: Checks<Party> = party => [[!party.licence, '请上传企业营业执照'], ...cardChecks(party)]
