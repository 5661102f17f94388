import type {TransferReceipt} from '@/Service/records/bill'
import type {Check} from '@/Utils/checks'
import {isAccountNumber} from '@/Utils/validators'

export const receiptChecks = (receipt: TransferReceipt): Check[] => [
  [!receipt.buyAccountName, '请输入买方转账账户名称'],
  [!receipt.buyAccountNo, '请输入买方转账银行账号'],
  [!isAccountNumber(receipt.buyAccountNo), '买方转账银行账号输入有误'],
  [!receipt.openBank, '请输入开户行'],
  [!receipt.buyTransferDate, '请输入发起转账日期'],
  [!receipt.buyTransferFile, '请选择上传回单'],
]
