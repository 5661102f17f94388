// The documents that the platform's members hold, and those that it writes for them.
import type {Papers} from '@/Service/records/qualification'
import {AuthType} from '@/Service/records/user'
import {publicAddresses} from '../core/addressBook'
import {clock, day, dayText} from '../core/clock'
import {site, svgResponse} from '../core/site'
import {wordDocuments} from '../files/documents'
import type {Member} from '../members/members'

export type Kind = 'enterprise' | 'individual' | 'person'

/**
 * A person gets flag 2 just as an enterprise does, so the flag alone cannot tell the kinds apart.
 */
export const kindCodes = (kind: Kind) => ({
  authType: kind === 'person' ? AuthType.person : AuthType.enterprise,
  selfEmployedFlag: kind === 'individual' ? 1 : 2,
})

/**
 * Reverses `kindCodes`, and must test `authType` first. Missing codes, or those of an uncertified
 * member, give 'enterprise'.
 */
export const kindOf = ({authType, selfEmployedFlag}: {authType?: number; selfEmployedFlag?: number}): Kind =>
  authType === AuthType.person ? 'person' : selfEmployedFlag === 1 ? 'individual' : 'enterprise'

/**
 * A year is 365 days here, so leap days make the result fall short: eight years ahead usually
 * lands two days before the same calendar date.
 */
export const yearsAhead = (years: number) => dayText(clock.now() + years * 365 * day)

/**
 * Picked by `entId` modulo the length, so adding or reordering names changes the holder of
 * existing members.
 */
const holders = ['周立新', '王振华', '李国栋', '孙永顺', '郑伟', '马文斌', '赵金鼎', '钱晓东']

/**
 * The path under `papers/` must match the route registered for each drawing below. The pictures do
 * not vary by member.
 */
export const picture = (name: keyof typeof drawings) => ({
  fileName: `${name}.svg`,
  fileUrl: `${publicAddresses.imageUrl}papers/${name}.svg`,
  objectName: `papers/${name}.svg`,
})

/** What a member's own documents say; the same for one member every time. */
export function papersOf({entId, entName}: Member, kind: Kind): Papers {
  // Always four digits: 37 gives 0037 and 12345 gives 2345, so ids that differ by 10000 share a
  // serial.
  const serial = String(entId).padStart(4, '0').slice(-4)
  const holder = holders[entId % holders.length]
  // The expiry is counted from the clock at each call; a qualification that stores these papers
  // keeps the date of the moment it was filled in.
  const card = {
    idNo: `13020219780615${serial}`,
    certExpire: `${yearsAhead(8)} 23:59:59`,
    idCardFront: picture('portrait'),
    idCardBack: picture('emblem'),
  }
  // A name of up to four characters is taken for a person's own; a longer one is replaced by the
  // holder's. No licence fields are returned, so `legalRep` stays undefined for a person.
  if (kind === 'person') return {...card, entGeneralName: entName.length <= 4 ? entName : holder}
  return {
    ...card,
    businessLicense: picture('licence'),
    businessLicenseBegin: '2016-05-18 23:59:59',
    businessLicenseExpire: `${yearsAhead(10)} 23:59:59`,
    entGeneralName: entName,
    taxRegistrationNo: `9${kind === 'individual' ? 2 : 1}130200MA07K${serial}X`,
    entAddress: '河北省唐山市丰南区临港经济开发区',
    legalRep: holder,
  }
}

/**
 * Rows stand 22 apart, so a start of 84 with four widths gives 84, 106, 128 and 150. The template
 * joins the array with commas, which SVG does not draw outside a text element.
 */
const lines = (x: number, y: number, widths: number[]) =>
  widths.map((width, row) => `<rect x="${x}" y="${y + row * 22}" width="${width}" height="8" rx="4" fill="#9fb0c8"/>`)

const drawings = {
  licence: `<rect width="345" height="207" fill="#fdf6e3"/><rect x="9" y="9" width="327" height="189" fill="none" stroke="#d9b25f" stroke-width="3"/>
    <text x="172" y="56" font-size="26" font-weight="700" text-anchor="middle" fill="#9a6b14">营业执照</text>
    ${lines(40, 84, [190, 150, 170, 110])}<circle cx="278" cy="150" r="28" fill="none" stroke="#d6453a" stroke-width="3"/>`,
  portrait: `<rect width="345" height="207" fill="#e8f1fb"/>${lines(28, 44, [80, 130, 150, 120])}${lines(28, 166, [280])}
    <g fill="#6f8db8"><circle cx="270" cy="66" r="26"/><path d="M224 142a46 44 0 0 1 92 0z"/></g>`,
  emblem: `<rect width="345" height="207" fill="#e8f1fb"/><circle cx="62" cy="60" r="30" fill="#d6453a"/><circle cx="62" cy="60" r="19" fill="none" stroke="#ffd98a" stroke-width="3"/>
    <text x="212" y="72" font-size="28" font-weight="700" text-anchor="middle" fill="#35507a">居民身份证</text>${lines(84, 142, [170, 200])}`,
}

// A new entry in `drawings` gets its route here and becomes a valid name for `picture`.
for (const [name, drawing] of Object.entries(drawings)) {
  site.get(`/papers/${name}.svg`, () =>
    svgResponse(
      `<svg xmlns="http://www.w3.org/2000/svg" width="345" height="207" viewBox="0 0 345 207" font-family="sans-serif">${drawing}</svg>`,
    ),
  )
}

const photoRules = [
  '一、请拍摄证件原件，四角完整，不要遮挡。',
  '二、文字清晰可辨，避免反光、阴影和倾斜。',
  '三、证件须在有效期内，图片不得经过修改。',
]

wordDocuments(/^businessLicenseNotification/, {title: '营业执照拍摄须知', lines: photoRules})
wordDocuments(/^idCardEmblemNotification/, {title: '身份证国徽面拍摄须知', lines: photoRules})
wordDocuments(/^idCardFaceNotification/, {title: '身份证人像面拍摄须知', lines: photoRules})

wordDocuments(/入市协议/, {
  lines: [
    '一、交易商自愿申请入市，并遵守《渡鸥网平台交易规则总则》。',
    '二、交易商保证所提交的资质真实、有效，变更时及时更新。',
    '三、保证金、货款与服务费通过合作银行的资金账户结算。',
    '四、本协议经交易商签署、平台审核通过后生效。',
  ],
})

const mandate = [
  '一、委托人授权受委托人在渡鸥网办理本文件所列事项。',
  '二、受委托人在授权范围内的行为，由委托人承担责任。',
  '三、本授权经签署、平台审核通过后生效。',
]

wordDocuments(/^authorizationLetter/, {title: '企业授权书', lines: mandate})
// Not anchored, so it matches the word anywhere in a name, including 授权委托函, the letter that a
// change of phone uses.
wordDocuments(/授权/, {lines: mandate})
