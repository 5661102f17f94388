import type {Uploaded} from '@/Service/records/files'
import type {Introduction, UsrIntroduceInfo} from '@/Service/records/profile'
import {phrase, shown} from '@/Utils/words'

export type Values = UsrIntroduceInfo & {logo: Uploaded | undefined; founded: string; registerMoney: string}

/** A logo that stays is sent back as its address, so that stands for its path. */
export const valuesOf = (record: UsrIntroduceInfo): Values => ({
  ...record,
  logo: record.entLogoUrl ? {fileUrl: record.entLogoUrl, filePath: record.entLogoUrl} : undefined,
  founded: shown(record.beginTime).slice(0, 10),
  registerMoney: shown(record.registerMoney || ''),
})

export const bodyOf = (values: Values): Introduction => ({
  entLogoUrl: values.logo?.filePath,
  simpleInfo: values.simpleInfo ?? '',
  mainProduct: values.mainProduct ?? '',
  registrationAuthority: values.registrationAuthority,
  beginTime: phrase(values.founded, ' 00:00:00'),
  operateStatus: values.operateStatus,
  registerMoney: values.registerMoney,
  entType: values.entType,
})
