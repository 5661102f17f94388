import type {Person} from '@/Service/records/address'
import type {Check} from '@/Utils/checks'
import {isPhone} from '@/Utils/validators'

/** Only the shape: no check digit is computed, and every month may have 31 days. */
const idNumber = /^\d{6}(18|19|20)?\d{2}(0[1-9]|1[0-2])(0[1-9]|[12]\d|3[01])\d{3}[\dX]$/i

export const idCheck = (idNo: string): Check => [!idNumber.test(idNo), '请输入正确的身份证号']
export const phoneCheck = (phone: string): Check => [!isPhone(phone), '请输入正确的手机号']

export const personChecks = ({contactName, idNo, phone}: Person): Check[] => [
  [!contactName, '请填写姓名'],
  [contactName?.length > 10, '联系人姓名最大为10位'],
  idCheck(idNo),
  phoneCheck(phone),
]
