// The home page's title and banners.
import {publicAddresses} from '../core/addressBook'
import {site, svgResponse} from '../core/site'

/**
 * Content is drawn in view box units while the image measures three times as much, which keeps it
 * sharp where it is shown as pixels: the title of 224 by 32 comes out at 672 by 96.
 */
const svg = (width: number, height: number, content: string) =>
  svgResponse(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width * 3}" height="${height * 3}" viewBox="0 0 ${width} ${height}" font-family="sans-serif">${content}</svg>`,
  )

/**
 * Runs from the top left corner to the bottom right. The first stop has no offset and so sits at
 * 0. Shapes refer to it as `url(#id)`.
 */
const gradient = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/**
 * Drawn for a square of 96 units; the title and the harbour scale it down to their own size.
 */
const gull = 'M12 38c14-9 28-6 36 8c6-17 20-25 37-21c-17 4-29 15-36 35c-8-15-20-22-37-22z'

// The emblem is drawn in a square of 96 units and scaled by .3125 to 30, then moved down by 1,
// which centres it in the height of 32.
site.get('/common/v1/page-top-wx.png', () =>
  svg(
    224,
    32,
    `${gradient('g', '#3D8BF2', '#124AA3')}
    <g transform="translate(0 1) scale(.3125)"><rect width="96" height="96" rx="24" fill="url(#g)"/><path d="${gull}" fill="#fff"/>
      <path d="M22 71q6.5-6 13 0t13 0t13 0t13 0" stroke="#BFDAFF" stroke-width="4" stroke-linecap="round" fill="none"/></g>
    <text x="37" y="23.5" font-size="21" font-weight="800" fill="#0E3A86">渡鸥网</text>
    <path d="M108 10v13" stroke="#7FA6DE"/><text x="116" y="21" font-size="12" fill="#2C5698">再生资源交易平台</text>`,
  ),
)

const containers = ['#F9A93D', '#EAF2FE', '#FF7A59', '#35C9B0', '#EAF2FE', '#F9A93D', '#8FC1FF', '#FF7A59', '#EAF2FE']
  .map((fill, index) => {
    // Five containers stand in the lower row and four in the upper, which is shifted by 8. Index 7
    // gives x = 222 + 2 * 17 + 8 = 264 and y = 80. The steps of 17 and 10 leave a gap of 1 around
    // boxes of 16 by 9.
    const [x, y] = [222 + (index % 5) * 17 + Math.floor(index / 5) * 8, 90 - Math.floor(index / 5) * 10]
    return `<rect x="${x}" y="${y}" width="16" height="9" rx="1" fill="${fill}"/>`
  })
  .join('')

/**
 * Later shapes cover earlier ones, so the order matters: the hull begins at y 99, just where the
 * lower containers end, and the half-transparent water is laid over its bottom.
 */
const harbour = `<circle cx="286" cy="62" r="44" fill="#fff" opacity=".1"/><circle cx="286" cy="62" r="27" fill="#FFE2A8" opacity=".9"/>
  <path d="M150 112V96h12V86l14 8V84l14 8V70h6v42zM322 112V78h8V62h5v16h16v34z" fill="#0E3A86" opacity=".35"/>
  <g fill="none" stroke="#DCEBFF" stroke-width="2.5" stroke-linejoin="round"><path d="M334 112V30M344 112V42M236 42h115M334 24l-76 18M334 24l17 18M334 24v8M334 60l10 16l-10 16l10 16"/><path d="M262 42v17" stroke-width="1"/></g>
  <rect x="252" y="59" width="20" height="10" rx="1" fill="#FF7A59"/>${containers}
  <path d="M309 99V76h13v23z" fill="#fff"/><path d="M311 80h9v3h-9z" fill="#2F7BE6"/><path d="M204 99h126l-8 19H218z" fill="#0A2A63"/>
  <path d="M0 120q30-9 60 0t60 0t60-3t60-2t60 0t60 0v21H0z" fill="#6FB0FF" opacity=".55"/><path d="M0 128q35-8 70 0t70 0t70-2t70-1t80 0v11H0z" fill="#A9D0FF" opacity=".5"/>
  <g fill="#fff"><path d="${gull}" transform="translate(206 12) scale(.26)"/><path d="${gull}" transform="translate(232 8) scale(.15)" opacity=".7"/></g>`

/**
 * The gavel's parts are upright rectangles, tilted together by the group's rotation of 24 degrees.
 * The handle comes first so that the head hides its inner end.
 */
const gavel = `<g fill="#fff"><circle cx="278" cy="68" r="84" opacity=".08"/><circle cx="278" cy="68" r="56" opacity=".12"/></g>
  <rect x="222" y="108" width="72" height="10" rx="4" fill="#9E1F16"/><rect x="231" y="99" width="54" height="10" rx="4" fill="#FFE2A8"/>
  <g transform="rotate(24 264 62)"><rect x="274" y="57" width="62" height="10" rx="5" fill="#FFD27A"/><rect x="248" y="40" width="30" height="44" fill="#FFF3DC"/>
    <rect x="244" y="32" width="38" height="11" rx="4" fill="#FFD27A"/><rect x="244" y="81" width="38" height="11" rx="4" fill="#FFD27A"/></g>
  <path d="M222 86l-10-4M226 75l-8-9M216 97h-10" stroke="#FFF3DC" stroke-width="3" stroke-linecap="round"/><path d="M316 14l-12 20h9l-4 15l15-21h-9z" fill="#FFE2A8"/>`

/**
 * Each bar is 4 units taller than its `height`, which pushes its rounded lower corners below the
 * banner's edge at 136. The last one, with index 5 and height 82, starts at x 313 and y 54 and has
 * an opacity of 0.95.
 */
const chart = `<circle cx="286" cy="76" r="78" fill="#F8E7C4" opacity=".06"/>
  ${[26, 38, 32, 52, 64, 82].map((height, index) => `<rect x="${208 + index * 21}" y="${136 - height}" width="14" height="${height + 4}" rx="3" fill="#E9BE72" opacity="${0.3 + index * 0.13}"/>`).join('')}
  <path d="M214 94l22-12l21 6l21-22l21-10l21-20" fill="none" stroke="#FFF3DC" stroke-width="2.5" stroke-linejoin="round" stroke-linecap="round"/><circle cx="320" cy="36" r="5" fill="#FFF3DC"/>
  <path d="M222 52l-4-24l12 9l9-16l9 16l12-9l-4 24z" fill="#F3CD86"/><rect x="222" y="55" width="34" height="4" rx="2" fill="#F3CD86"/>`

// biome-ignore format: one banner a line
const banners = [
  {from: '#0C3580', to: '#3384F0', ink: '#fff', title: '废钢交易 就上渡鸥', text: '挂牌 · 求购 · 竞价 一站完成', claim: '资金银行存管', scene: harbour},
  {from: '#E3291E', to: '#FF8F4A', ink: '#fff', title: '源头好货 天天秒杀', text: '钢厂直供，公开竞价', claim: '价格实时推送', scene: gavel},
  {from: '#161C30', to: '#3A4368', ink: '#F8E7C4', title: '高级会员 洞悉行情', text: '全部价格可见，走势随时查', claim: '专享价格数据', scene: chart},
]

/**
 * The file name is the banner's position in the array, which the route below reads back, so
 * reordering the banners changes what an address shows.
 */
export const bannerUrls = banners.map((_, index) => `${publicAddresses.imageUrl}banners/${index}.svg`)

site.get('/banners/:name', context => {
  // `parseInt` stops at the dot, so `0.svg` gives 0. A name without a leading number gives NaN,
  // finds no banner and ends as not found.
  const banner = banners[Number.parseInt(context.req.param('name'), 10)]
  if (!banner) return context.notFound()
  const {from, to, ink, title, text, claim, scene} = banner
  // The background comes first, then the scene, then the words, so that no drawing covers the
  // text. The claim is centred at x 63, the middle of its pill (20 + 86 / 2), and takes the
  // gradient's first colour to stand out from the ink.
  return svg(
    351,
    136,
    `${gradient('g', from, to)}<rect width="351" height="136" fill="url(#g)"/>${scene}
    <g fill="${ink}"><text x="20" y="46" font-size="21" font-weight="800">${title}</text><text x="20" y="68" font-size="12" opacity=".88">${text}</text>
      <rect x="20" y="80" width="86" height="21" rx="10.5"/></g>
    <text x="63" y="94.5" font-size="11" font-weight="700" text-anchor="middle" fill="${from}">${claim}</text>`,
  )
})
