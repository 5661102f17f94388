import {AuthType} from '@/Service/records/user'

/** The choice "认证类型". */
export const subjects = [
  {label: '企业认证', value: AuthType.enterprise},
  {label: '个人认证', value: AuthType.person},
]
