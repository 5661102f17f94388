/*
 * Draws the news pictures on request instead of reading them from disk. The number at the start of
 * the file name picks a white motif and the hue of the gradient behind it, so an address always
 * gives the same picture.
 */
import {site, svgResponse} from '../core/site'

const motifs = [
  // A rising price
  '<path d="M22 82V62h14v20zM44 82V52h14v30zM66 82V58h14v24zM88 82V40h14v42z" opacity=".55"/><path d="M22 50l28-14 22 8 28-22" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
  // A steelworks
  '<path d="M18 82V54l20 10V54l20 10V54l20 10V32h10v20h6V38h10v44z" opacity=".9"/><g opacity=".4"><circle cx="80" cy="22" r="6"/><circle cx="68" cy="16" r="8"/></g>',
  // A freighter
  '<path d="M16 62h90L94 80H28z" opacity=".9"/><path d="M28 59V47h20v12zM50 59V47h20v12zM39 45V33h20v12zM78 59V30h14v29z" opacity=".55"/>',
  // A stack of pipes
  '<g fill="none" stroke="#fff" stroke-width="5" opacity=".85"><circle cx="36" cy="70" r="9.5"/><circle cx="60" cy="70" r="9.5"/><circle cx="84" cy="70" r="9.5"/><circle cx="48" cy="49" r="9.5"/><circle cx="72" cy="49" r="9.5"/><circle cx="60" cy="28" r="9.5"/></g>',
]

const hues = [214, 24, 196, 228, 164]

site.get('/uploads/news/:name', context => {
  // `parseInt` stops at the dot, so "302.svg" gives 302 and index 301: the second hue and the
  // second motif. With five hues and four motifs, a pairing returns only after 20 consecutive
  // numbers.
  const index = Number.parseInt(context.req.param('name'), 10) - 1
  const hue = hues[index % hues.length]
  return svgResponse(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 96">
    <linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue},74%,62%)"/><stop offset="1" stop-color="hsl(${hue},68%,38%)"/></linearGradient>
    <rect width="120" height="96" fill="url(#g)"/><g fill="#fff">${motifs[index % motifs.length]}</g></svg>`)
})
