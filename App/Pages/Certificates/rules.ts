import {filled} from '@/Data/useForm'
import type {Uploaded} from '@/Service/records/files'
import {type EntLicense, type LicenseEntries, LicenseKind, LicenseStatus} from '@/Service/records/profile'
import type {Can} from '@/State/signedIn'
import type {Tone} from '@/Theme/Colors'
import type {Check} from '@/Utils/checks'
import {byCode, is} from '@/Utils/codes'

/** `status` of the editor. */
export const EditorMode = {add: 0, change: 1} as const

export const statusTag = ({licStatus}: EntLicense) =>
  byCode<{text: string; tone: Tone}>(licStatus, {
    [LicenseStatus.pending]: {text: '待审核', tone: 'orange'},
    [LicenseStatus.passed]: {text: '已通过', tone: 'blue'},
    [LicenseStatus.rejected]: {text: '已驳回', tone: 'red'},
  }) ?? {text: '已删除', tone: 'gray' as const}

const stands = ({licStatus}: EntLicense) => !is(licStatus, LicenseStatus.deleted)

export const mayAdd = (can: Can) => can('member:certMag:commitLicense')
/** The business licence belongs to the certification. */
export const mayDelete = (certificate: EntLicense, can: Can) =>
  stands(certificate) && !is(certificate.licType, LicenseKind.basic) && can('member:certMag:delLicense')
export const mayChange = (certificate: EntLicense, can: Can) =>
  stands(certificate) && can('member:certMag:updateLicense')

const noTexts = {licName: '', licOrgan: '', licNo: '', signedDate: '', startTime: '', endTime: ''}

/** `lastStart` is an end that was picked in this visit; a stored one may lie in the past. */
export type Entries = typeof noTexts & {picture: Uploaded | undefined; lastStart?: string}

/** A picture that stays is sent without a path. */
export const entriesOf = (stored?: EntLicense): Entries => ({
  ...filled(noTexts, stored),
  picture: stored?.detailPicUrl ? {fileUrl: stored.detailPicUrl, filePath: ''} : undefined,
})

export const bodyOf = ({picture, lastStart, ...texts}: Entries): LicenseEntries => ({
  ...texts,
  picUrl: picture?.filePath ?? '',
  detailPicUrl: picture?.fileUrl ?? '',
})

/** A change is sent without them. */
export const additionChecks = (entries: Entries): Check[] => [
  [!entries.picture?.filePath, '请添加图片'],
  [!entries.licName, '请选择证书类型'],
  [!entries.licOrgan, '请输入发证机关'],
  [!entries.licNo, '请输入证书编号'],
  [!entries.signedDate, '请选择签发时间'],
  [!entries.startTime, '请选择有效期开始时间'],
  [!entries.endTime, '请选择有效期结束时间'],
]
