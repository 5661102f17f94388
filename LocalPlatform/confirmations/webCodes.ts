// The QR codes that the platform's web site shows on a computer.

import {randomUUID} from 'node:crypto'
import {toQR} from 'toqr'
import {Login} from '@/Service/endpoints/Login'
import {Other} from '@/Service/endpoints/Other'
import {AuthorizedType, type FaceTicket, type WebCode} from '@/Service/records/confirmations'
import {publicAddresses} from '../core/addressBook'
import {clock, minute} from '../core/clock'
import {offer} from '../core/dev'
import {answer} from '../core/handlers'
import {refuse} from '../core/refuse'
import {site, svgResponse} from '../core/site'
import {table} from '../core/store'
import {anyMember, type Member, memberNamed} from '../members/members'

type WebLogin = {checkToken: string; shownAt: number; scannedBy?: Member; outcome?: 'confirmed' | 'cancelled'}

export const webLogins = table<WebLogin>()
const faceTickets = table<FaceTicket & {shownAt: number}>()

const isFresh = ({shownAt}: {shownAt: number}) => clock.now() - shownAt <= 5 * minute

function show(code: WebCode) {
  const text = JSON.stringify(code)
  return {text, picture: `${publicAddresses.imageUrl}qr.svg?text=${encodeURIComponent(text)}`}
}

export function showLoginCode() {
  const checkToken = randomUUID()
  webLogins.push({checkToken, shownAt: clock.now()})
  return show({codeFlag: 'KVR_QR_LOGIN', checkToken})
}

export function showFaceCode(username: string, type: number, bizCode: string) {
  const qrTicket = {userId: memberNamed(username).userId, type, bizCode}
  faceTickets.push({...qrTicket, shownAt: clock.now()})
  return show({codeFlag: 'KVR_QR_FACE', qrTicket})
}

offer('Login', "Show the web site's login code; save its picture and scan it from the album", {
  buttons: {Show: showLoginCode},
})

offer('Login', 'Show the code of a face check started on the web site', {
  ...anyMember,
  inputs: {purpose: 2, number: 'RS01'},
  buttons: {Show: ({username}, {purpose, number}) => showFaceCode(username, purpose, number)},
})

export function qrPicture(text: string) {
  const modules = toQR(text)
  const side = Math.sqrt(modules.length)
  const path = [...modules].map((dark, at) => (dark ? `M${4 + (at % side)} ${4 + Math.floor(at / side)}h1v1h-1z` : ''))
  const size = side + 8
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${size * 8}" height="${size * 8}" viewBox="0 0 ${size} ${size}">
    <rect width="${size}" height="${size}" fill="#fff"/><path d="${path.join('')}"/></svg>`
}

site.get('/qr.svg', context => svgResponse(qrPicture(context.req.query('text') ?? '')))

const expired = {result: 2, msg: '二维码已失效，请重新扫码'}

const openLogin = (checkToken: string) =>
  webLogins.find(login => login.checkToken === checkToken && !login.outcome && isFresh(login))

answer(Login.scannedLoginQRCode, ({member, body}) => {
  const login = openLogin(body.checkToken)
  if (!login || (login.scannedBy ?? member) !== member) return expired
  login.scannedBy = member
  return {result: 1, msg: '即将在电脑端登录渡鸥网，请确认是本人操作'}
})

answer(Login.authorizedQRLogin, ({member, body}) => {
  const login = openLogin(body.checkToken)
  if (login?.scannedBy !== member) return expired
  login.outcome = body.authorizedType === AuthorizedType.confirm ? 'confirmed' : 'cancelled'
  return {result: 1, msg: login.outcome === 'confirmed' ? '登录成功' : '已取消登录'}
})

answer(Other.checkQRCode, ({member, body: {type, bizCode}}) => {
  const ticket = faceTickets.findLast(
    row => row.userId === member.userId && row.type === type && row.bizCode === bizCode,
  )
  return ticket && isFresh(ticket) ? {result: true} : refuse(expired.msg)
})
