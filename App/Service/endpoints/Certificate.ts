import {get, once, type Progress, post} from '../endpoint'
import type {Id, Outcome, PageResult} from '../records/common'
import type {UploadResult} from '../records/files'
import type {DictionaryEntry, EntLicense, LicenseEntries} from '../records/profile'

/** Certificates and the upload of pictures. */
export const Certificate = {
  getLicenseList: post<PageResult<EntLicense>, [{licNo: string; licOrgan: string; licStatus?: number}]>(
    'userUrl',
    'license/getLicenseList?size=100&sort=gmtCreate,desc',
  ),
  getLicense: get<EntLicense, [query: {entLicenseId: Id}]>('userUrl', 'license/getLicense{?1}'),
  delLicense: get<Outcome, [query: {entLicenseId: Id}]>('userUrl', 'license/delLicense{?1}'),
  commitLicense: once('提交', post<unknown, [LicenseEntries]>('userUrl', 'license/commitLicense'), {
    list: {name: 'CertificationInformation'},
  }),
  updateLicense: post<unknown, [EntLicense]>('userUrl', 'license/updateLicense'),
  commitLicenseList: once('提交', post('userUrl', 'license/commitLicenseList')),
  selectUserDictionary: get<DictionaryEntry[], [query: {type: number}]>(
    'userUrl',
    'userDictionary/selectUserDictionary{?1}',
  ),
  licenseUpload: post<UploadResult, [form: FormData, onProgress?: Progress]>('userUrl', 'upload'),
}
