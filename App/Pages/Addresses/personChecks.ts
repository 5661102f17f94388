import type {Person} from '@/Service/records/address'
import type {Check} from '@/Utils/checks'
import {isPhone, looksLikeIdNumber} from '@/Utils/validators'

export const idCheck = (idNo: string): Check => [!looksLikeIdNumber(idNo?.toUpperCase()), '请输入正确的身份证号']
export const phoneCheck = (phone: string): Check => [!isPhone(phone), '请输入正确的手机号']

export const personChecks = ({contactName, idNo, phone}: Person): Check[] => [
  [!contactName, '请填写姓名'],
  [contactName?.length > 10, '联系人姓名最大为10位'],
  idCheck(idNo),
  phoneCheck(phone),
]
