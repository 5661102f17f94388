// A member's certificates. The basic one follows from its qualification; any that is added or changed is reviewed.
import {Certificate} from '@/Service/endpoints/Certificate'
import {
  Dictionary,
  type EntLicense,
  type LicenseEntries,
  LicenseKind,
  LicenseStatus as Status,
} from '@/Service/records/profile'
import {is} from '@/Utils/codes'
import {publicAddresses} from '../core/addressBook'
import {timeText} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {pageOf, sorted} from '../core/paging'
import {found, refuse} from '../core/refuse'
import {site, svgResponse} from '../core/site'
import {counter, removeFrom, table} from '../core/store'
import {isStoredFile} from '../files/files'
import {yearsAhead} from '../joining/papers'
import {isQualified, qualificationOf} from '../joining/qualifications'
import {onDecertified} from '../joining/removals'
import {enterprise, type Member} from '../members/members'
import {ent} from '../members/seed'
import {dictionaries} from './profiles'

/**
 * The owner's `entId` sits beside the certificate's own fields, since all enterprises share one
 * table and the lists are narrowed by it.
 */
type Stored = EntLicense & {entId: number}

const certificates = table<Stored>()
const nextId = counter(8501)

/**
 * Later spreads win: `given` replaces the usual kind, pending status and creation time where it
 * brings its own. A certificate that a member commits brings none of these and so waits for
 * review, while the basic and the seeded ones come with a status. `picUrl` is set last and repeats
 * the detail picture, whatever `given` held there.
 */
function add(entId: number, given: Partial<EntLicense>) {
  const usual = {licType: LicenseKind.further, licStatus: Status.pending, gmtCreate: timeText()}
  certificates.push({entId, entLicenseId: nextId(), ...usual, ...given, picUrl: given.detailPicUrl})
}

const basicOf = (entId: number) => certificates.find(held => held.entId === entId && held.licType === LicenseKind.basic)

/**
 * Reading is what creates the basic certificate. The row is added just before the filter runs, so
 * code that needs a member's certificates must come through here, as `own` and the list do; a look
 * into `certificates` alone could miss it.
 */
export function certificatesOf(entId: number) {
  const {businessLicense, businessLicenseBegin, businessLicenseExpire, taxRegistrationNo} = qualificationOf(entId)
  // `basicOf` ignores the status, so a basic certificate that is pending, rejected or marked as
  // deleted still counts as present and is not added a second time.
  if (isQualified(entId) && businessLicense && !basicOf(entId)) {
    // Ten characters keep the day: a begin of '2024-03-12 00:00:00' gives '2024-03-12', and the
    // start time is then built as midnight of that day.
    const signedDate = businessLicenseBegin?.slice(0, 10)
    add(entId, {
      ...{licType: LicenseKind.basic, licStatus: Status.passed, licName: '营业执照', licOrgan: '市场监督管理局'},
      ...{licNo: taxRegistrationNo, signedDate, startTime: `${signedDate} 00:00:00`, endTime: businessLicenseExpire},
      detailPicUrl: businessLicense.fileUrl,
    })
  }
  return certificates.filter(held => held.entId === entId)
}

// With the basic row gone, a later qualification gets a new one from its own licence data. Further
// certificates stay.
onDecertified(entId => removeFrom(certificates, basicOf(entId)!))

/**
 * Searches the member's own list only, so the id of another enterprise's certificate is refused
 * just like an unknown one.
 */
const own = ({entId}: Member, id: string | number | null) =>
  found(
    certificatesOf(entId).find(held => is(held.entLicenseId, id)),
    '证书不存在',
  )

/**
 * A deleted certificate can still be read through `own`, but not changed or deleted again.
 */
function changeable(member: Member, id: string | number | null) {
  const held = own(member, id)
  return held.licStatus === Status.deleted ? refuse('证书已删除') : held
}

/**
 * The result is built from named fields, so a status, kind or owner sent along in the body does
 * not reach the stored row.
 */
function checkedEntries(body: LicenseEntries, held?: Stored): LicenseEntries {
  const {licName = '', licOrgan, licNo, signedDate, startTime = '', endTime = '', picUrl, detailPicUrl} = body
  // Without a new `picUrl`, the picture must be the one the certificate already has. A new
  // certificate has no `held` to compare with and so cannot go without `picUrl`.
  if (!detailPicUrl || !(picUrl ? isStoredFile(picUrl) : detailPicUrl === held?.detailPicUrl)) refuse('请上传证书图片')
  if (!dictionaries[Dictionary.certificateTypes].includes(licName)) refuse('证书类型不存在')
  if (!licOrgan || !licNo || !signedDate || !startTime || !endTime) refuse('证书信息不完整')
  // Comparing as text works because a year-first, zero-padded layout sorts by time: '2024-03-12
  // 00:00:00' comes before '2027-03-12 23:59:59'. Equal times pass.
  if (startTime > endTime) refuse('有效期开始时间不能晚于结束时间')
  return {licName, licOrgan, licNo, signedDate, startTime, endTime, picUrl: detailPicUrl, detailPicUrl}
}

// Without a status the list holds all of the member's certificates, deleted ones included.
answer(Certificate.getLicenseList, ({member, body: {licStatus}, query}) => {
  const wanted = certificatesOf(member.entId).filter(held => !licStatus || held.licStatus === licStatus)
  return pageOf(sorted(wanted, query), query)
})

answer(Certificate.getLicense, ({member, query}) => own(member, query.get('entLicenseId')))

answer(Certificate.commitLicense, ({member, body}) => add(member.entId, checkedEntries(body)), {
  right: 'member:certMag:commitLicense',
})

answer(
  Certificate.updateLicense,
  ({member, body}) => {
    const held = changeable(member, body.entLicenseId)
    // `checkedEntries` runs before anything is assigned, so a refusal leaves the row as it was.
    // The status goes back to pending even for a certificate that had passed, which puts it before
    // the reviewers again.
    Object.assign(held, checkedEntries(body, held), {licStatus: Status.pending})
  },
  {right: 'member:certMag:updateLicense'},
)

answer(
  Certificate.delLicense,
  ({member, query}) => {
    // The row is marked, not removed. For a basic certificate this also keeps `certificatesOf`
    // from building it anew at the next read.
    changeable(member, query.get('entLicenseId')).licStatus = Status.deleted
    return {result: true}
  },
  {right: 'member:certMag:delLicense'},
)

offer('Membership', 'Review a certificate', {
  // The buttons change the status on the stored row, and that alone takes it off this waiting
  // list.
  waiting: () => certificates.filter(({licStatus}) => licStatus === Status.pending),
  name: ({entId, licName}) => `${enterprise(entId).username} ${licName}`,
  buttons: {
    Approve: held => void Object.assign(held, {licStatus: Status.passed}),
    Reject: held => void Object.assign(held, {licStatus: Status.rejected}),
  },
})

site.get('/certificates/:name', context => {
  // '营业执照.svg' is drawn as '营业执照'. The characters < and & are dropped because the name is placed
  // inside the markup, where they would start a tag or an entity.
  const name = context.req.param('name').replace(/\.svg$|[<&]/g, '')
  return svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" width="345" height="207" viewBox="0 0 345 207" font-family="sans-serif">
    <rect width="345" height="207" fill="#f1f8f3"/><rect x="9" y="9" width="327" height="189" fill="none" stroke="#6fae8a" stroke-width="3"/>
    <text x="172" y="58" font-size="22" font-weight="700" text-anchor="middle" fill="#2c6b49">${name}</text>
    <path d="M44 92h180M44 114h140M44 136h160M44 158h100" stroke="#a9c4b4" stroke-width="8" stroke-linecap="round"/>
    <circle cx="278" cy="150" r="28" fill="none" stroke="#d6453a" stroke-width="3"/></svg>`)
})

export function seedCertificates() {
  const validity = {signedDate: '2024-03-12', startTime: '2024-03-12 00:00:00', endTime: `${yearsAhead(3)} 23:59:59`}
  for (const [licName, licOrgan, licNo, licStatus] of [
    ['再生资源回收经营备案证明', '天津市静海区商务局', 'JH20240312', Status.passed],
    ['道路运输经营许可证', '天津市交通运输委员会', '120118004521', Status.rejected],
  ] as const) {
    // The path follows the `/certificates/:name` route above, so the drawing bears the
    // certificate's own name, encoded because it is not ASCII.
    const detailPicUrl = `${publicAddresses.imageUrl}certificates/${encodeURIComponent(licName)}.svg`
    add(ent.seller, {licName, licOrgan, licNo, licStatus, detailPicUrl, ...validity})
  }
}
