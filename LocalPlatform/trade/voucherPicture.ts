import {publicAddresses} from '../core/addressBook'
import {site, svgResponse} from '../core/site'

const path = 'vouchers/transfer.svg'

/** The bank's slip of the seeded offline payment. */
export const voucherPicture = publicAddresses.imageUrl + path

const lines = [
  '付款人：唐山恒泰钢铁有限公司',
  '收款人：天津海河再生资源有限公司',
  '用途：订单保证金及服务费',
  '状态：交易成功',
]

site.get(`/${path}`, () =>
  svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 320" font-family="sans-serif">
    <rect width="480" height="320" fill="#fffdf7"/><rect width="480" height="64" fill="#1E68D3"/>
    <text x="240" y="41" font-size="24" font-weight="700" text-anchor="middle" fill="#fff">银行电子回单</text>
    ${lines.map((line, index) => `<text x="32" y="${116 + index * 48}" font-size="18" fill="#333">${line}</text>`).join('')}
    <g fill="none" stroke="#E3291E" opacity=".75"><circle cx="390" cy="244" r="50" stroke-width="3"/></g>
    <text x="390" y="250" font-size="16" text-anchor="middle" fill="#E3291E">回单专用章</text></svg>`),
)
