/*
 * Gives the address of a bank's logo, worked out from the name of a branch, and draws that logo as
 * SVG when the address is requested.
 */
import {publicAddresses} from '../core/addressBook'
import {site, svgResponse} from '../core/site'

/** The logo of the bank to which a branch belongs. */
export function logoOf(branch = '') {
  // Keeps the text up to the first 银行 or 信用社: '某某银行丰南支行' gives '某某银行'. A name with neither gets
  // '银行卡'.
  const bank = /^.*?(银行|信用社)/.exec(branch)?.[0] ?? '银行卡'
  return `${publicAddresses.imageUrl}banks/${encodeURIComponent(bank)}.svg`
}

site.get('/banks/:name', context => {
  // Besides the ending, < and & are dropped, because the name is inserted into the SVG markup and
  // either would break it.
  const name = context.req.param('name').replace(/\.svg$|[<&]/g, '')
  const color = /工商|招商|中国银行|稠州/.test(name) ? '#C7262E' : name.includes('平安') ? '#EA5504' : '#14569E'
  return svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 145 26" width="290" height="52">
    <circle cx="13" cy="13" r="13" fill="${color}"/>
    <path d="M6 10.5l7-4.5 7 4.5zM7 12h2.5v5H7zM11.75 12h2.5v5h-2.5zM16.5 12H19v5h-2.5zM6 18h14v1.6H6z" fill="#fff"/>
    <text x="33" y="19" font-size="16" font-weight="700" font-family="sans-serif" fill="#333">${name}</text></svg>`)
})
