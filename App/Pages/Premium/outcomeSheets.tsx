import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleX from 'lucide-react-native/icons/circle-x'
import type {ReactNode} from 'react'
import {SheetBody} from '@/Kit/dialogs'
import {LayerTitle} from '@/Kit/LayerTitle'
import {Column} from '@/Kit/Layout'
import {sheet} from '@/Kit/popups'
import {Rows} from '@/Kit/Rows'
import {Text} from '@/Kit/Text'
import {Colors} from '@/Theme/Colors'
import type {PaidOrder, Purchase} from './purchaseRules'

function show(paid: boolean, note?: string, details?: ReactNode) {
  const Icon = paid ? CircleCheck : CircleX
  return sheet<true>(close => (
    <SheetBody actions={[{text: '确定', run: () => close(true)}]}>
      <Column align="center" style={{paddingVertical: 20}}>
        <Icon size={68} strokeWidth={1.6} color={Colors.white} fill={paid ? Colors.green : Colors.red} />
        <LayerTitle text={paid ? '支付成功' : '支付失败'} size="title" />
        <Text color="gray6" align="center">
          {note}
        </Text>
      </Column>
      {details}
    </SheetBody>
  ))
}

/** True for "确定". */
export function showSuccess({code, time}: PaidOrder, method: Purchase['method']) {
  const rows = [
    {label: '订单编号：', value: code},
    {label: '下单时间：', value: time},
    {label: '支付方式：', value: method === 'alipay' ? '支付宝支付' : '微信支付'},
  ]
  return show(true, '您已成功开通渡鸥网高级会员', <Rows rows={rows} />)
}

export const showFailure = (reason?: string) => show(false, reason)
