/*
 * Draws two map pages as inline SVG. The coordinates in `cities` are units of the 350 by 240 view
 * box, and both the roads and the city dots read them, so moving a city moves its roads with it.
 * Cities without a road still get a dot and a name.
 */
import {html} from 'hono/html'
import type {H5Page} from './parts'

// biome-ignore format: a table
const cities = {
  天津: [222, 78], 唐山: [262, 52], 邯郸: [150, 112], 包头: [78, 48], 西安: [62, 156], 日照: [272, 132], 武汉: [158, 204], 张家港: [292, 192],
} as const

type City = keyof typeof cities

/**
 * The control point is the midpoint, shifted sideways by a fifth of the height difference and up
 * by a fifth of the width. 天津 (222, 78) to 唐山 (262, 52) gives (236.8, 57). The moving dot gets the
 * same path string, so it stays on the dashed line.
 */
function road(from: City, to: City) {
  const [[x1, y1], [x2, y2]] = [cities[from], cities[to]]
  const path = `M${x1} ${y1}Q${(x1 + x2) / 2 + (y2 - y1) / 5} ${(y1 + y2) / 2 - Math.abs(x2 - x1) / 5} ${x2} ${y2}`
  return html`<path d="${path}" fill="none" stroke="#3d8bf2" stroke-width="1.5" stroke-dasharray="4 3" />
    <circle r="3.5" fill="#f9a93d"><animateMotion dur="4s" repeatCount="indefinite" path="${path}" /></circle>`
}

const map = (...roads: [City, City][]) => html`<svg class="map" viewBox="0 0 350 240" role="img" aria-label="物流地图">
  <path fill="#cfe3fb" d="M900-200H330V40Q300 50 276 68T246 88Q262 104 300 98T296 128Q282 146 304 172T318 240V500H900z" />
  <g fill="none" stroke="#cfe3fb" stroke-width="3" stroke-linecap="round">
    <path d="M-200 110H0Q30 40 70 62T96 146Q170 150 250 96" /><path d="M-200 230H0Q70 190 120 214T200 206T314 194" />
  </g>
  ${roads.map(([from, to]) => road(from, to))}
  ${Object.entries(cities).map(
    ([name, [x, y]]) => html`<circle cx="${x}" cy="${y}" r="8" fill="#1e68d3" opacity=".15" />
      <circle cx="${x}" cy="${y}" r="3.5" fill="#1e68d3" />
      <text x="${x}" y="${y + 20}" font-size="11" text-anchor="middle" fill="#456">${name}</text>`,
  )}
</svg>`

export const flowMap: H5Page = () =>
  map(
    ['包头', '天津'],
    ['天津', '唐山'],
    ['西安', '邯郸'],
    ['邯郸', '天津'],
    ['天津', '日照'],
    ['武汉', '张家港'],
    ['邯郸', '武汉'],
  )

/**
 * Without a `billNo` in the query a dash is shown; an empty one stays empty.
 */
export const truckTrack: H5Page = query => html`<div style="height: 320px">${map(['邯郸', '天津'])}</div>
  <section>
    <h2>提单号</h2><p>${query.get('billNo') ?? '—'}</p>
    <h2>运输路线</h2><p>邯郸 → 天津，全程约 430 公里（示例轨迹）</p>
  </section>`
