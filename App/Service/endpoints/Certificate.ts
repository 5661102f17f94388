import {get, once, type Progress, post} from '../endpoint'
import type {UploadResult} from '../records/files'

/** Certificates and the upload of pictures. */
export const Certificate = {
  getLicenseList: post('userUrl', 'license/getLicenseList?size=100&sort=gmtCreate,desc'),
  getLicense: get('userUrl', 'license/getLicense{?1}'),
  delLicense: get('userUrl', 'license/delLicense{?1}'),
  commitLicense: once('提交', post('userUrl', 'license/commitLicense')),
  updateLicense: post('userUrl', 'license/updateLicense'),
  commitLicenseList: once('提交', post('userUrl', 'license/commitLicenseList')),
  selectUserDictionary: get('userUrl', 'userDictionary/selectUserDictionary{?1}'),
  licenseUpload: post<UploadResult, [form: FormData, onProgress?: Progress]>('userUrl', 'upload'),
}
