/*
 * Draws a settled statement as an SVG picture and serves it. `settlementPicture` registers the
 * statement under a file name and returns its public address; the route later finds it by that
 * name and renders it on request. A name that was not registered gets a 404.
 */
import {html} from 'hono/html'
import type {RestAccount} from '@/Service/records/memberServices'
import {formatNum} from '@/Utils/format'
import {publicAddresses} from '../core/addressBook'
import {site, svgResponse} from '../core/site'
import {lookup} from '../core/store'

const drawn = lookup<string, RestAccount>()

/** The address of a settled statement's picture. */
export function settlementPicture(statement: RestAccount) {
  // The `.svg` ending is part of the key, since the route looks up the whole last segment of the
  // path.
  const name = `${statement.accountNo}.svg`
  drawn.set(name, statement)
  return `${publicAddresses.imageUrl}settlements/${name}`
}

site.get('/settlements/:name', async context => {
  const statement = drawn.get(context.req.param('name'))
  if (!statement) return context.notFound()
  // Rows stand 56 units apart from 170 down, so the first is at 170 and the sixth at 170 + 5 * 56
  // = 450.
  const rows = Object.entries({
    结算单号: statement.accountNo,
    会员名称: statement.entGeneralName,
    项目名称: statement.projectName,
    结算周期: statement.cycleDate,
    预结金额: `${formatNum(statement.currentFeePrice)}元`,
    结算金额: `${formatNum(statement.currentRealFeePrice)}元`,
  }).map(
    ([label, value], place) => html`<g transform="translate(40 ${170 + place * 56})" font-size="19">
      <text fill="#6C717A">${label}</text><text x="420" text-anchor="end" fill="#333">${value}</text>
      <path d="M0 22h420" stroke="#E4ECF8"/></g>`,
  )
  // Hono's `html` escapes the inserted texts but keeps nested `html` fragments as markup, and may
  // return a promise, hence the await.
  const picture = await html`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 500 710" font-family="sans-serif">
    <rect width="500" height="710" fill="#F8FAFE"/><rect width="500" height="104" fill="#1E68D3"/>
    <text x="250" y="63" font-size="28" font-weight="700" text-anchor="middle" fill="#fff">渡鸥网服务费结算单</text>${rows}
    <circle cx="380" cy="600" r="62" fill="none" stroke="#E3291E" stroke-width="3" opacity=".75"/>
    <text x="380" y="607" font-size="19" text-anchor="middle" fill="#E3291E">结算专用章</text></svg>`
  return svgResponse(String(picture))
})
