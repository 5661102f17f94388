// Reads HTML from a server into paragraphs and pictures. Only the tags named here mean anything, and of
// attributes only an http(s) `href` or `src`: nothing of the source is ever drawn as markup.
import {isWebAddress} from '@/Utils/webAddress'

/** A link whose address is not http(s) is still a link, but has no `href`. */
type Marks = {bold?: boolean; italic?: boolean; underline?: boolean; link?: boolean; href?: string}
export type Run = Marks & {text: string}
type Paragraph = {runs: Run[]; heading?: boolean; marker?: string}
type Block = Paragraph | {image: string}

type Open = {tag: string; marks: Marks; items: number}

const bold = {bold: true}
const italic = {italic: true}
const marksOf = new Map<string, Marks>(
  Object.entries({b: bold, strong: bold, th: bold, i: italic, em: italic, u: {underline: true}}),
)
const blockTag = /^(p|div|section|blockquote|h[1-6]|ul|ol|li|table|tr|hr)$/
const headingTag = /^h[1-6]$/
const unseen =
  /<!--[\s\S]*?(?:-->|$)|<(script|style|head|iframe|object|svg|template)\b[\s\S]*?(?:<\/\1\s*>|$)|<![^>]*>/gi
const tagOrText = /<(\/?)([a-z][\w:-]*)((?:"[^"]*"|'[^']*'|[^<>"'])*)>|<?[^<]+|</gi

// biome-ignore format: a table
const entities = new Map(Object.entries({
  amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: '\u00a0', ensp: '\u2002', emsp: '\u2003', yen: '¥', times: '×',
  ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', mdash: '—', ndash: '–', hellip: '…', middot: '·', le: '≤', ge: '≥',
}))

function decode(text: string) {
  return text.replace(/&(#x?)?(\w+);/gi, (whole, numeric: string | undefined, name: string) => {
    if (!numeric) return entities.get(name) ?? whole
    const code = Number.parseInt(name, numeric === '#' ? 10 : 16)
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : whole
  })
}

function addressIn(attributes: string, name: 'href' | 'src') {
  const [, ...forms] = new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|(\\S+))`, 'i').exec(attributes) ?? []
  const address = decode(forms.join('')).trim()
  return isWebAddress(address) ? address : undefined
}

export function readHtml(html: string): Block[] {
  const blocks: Block[] = []
  const open: Open[] = []
  let paragraph: Paragraph | undefined
  let marker: string | undefined

  function write(text: string) {
    if (!paragraph) {
      if (/^[ \n]*$/.test(text)) return
      paragraph = {runs: [], marker, heading: open.some(({tag}) => headingTag.test(tag)) || undefined}
      marker = undefined
      blocks.push(paragraph)
    }
    const startsLine = paragraph.runs.at(-1)?.text.endsWith('\n') ?? true
    paragraph.runs.push({...open.at(-1)?.marks, text: startsLine ? text.replace(/^ /, '') : text})
  }

  function start(tag: string, attributes: string) {
    if (tag === 'br') return write('\n')
    if (tag === 'img') {
      const image = addressIn(attributes, 'src')
      if (!image) return
      blocks.push({image})
      paragraph = undefined
      return
    }
    if (tag === 'td' || tag === 'th') write('  ')
    if (tag === 'li') {
      const list = open.findLast(({tag}) => tag === 'ol' || tag === 'ul')
      marker = list?.tag === 'ol' ? `${++list.items}.` : '•'
    }
    const own = tag === 'a' ? {link: true, href: addressIn(attributes, 'href')} : marksOf.get(tag)
    open.push({tag, marks: {...open.at(-1)?.marks, ...own}, items: 0})
  }

  function end(tag: string) {
    const index = open.findLastIndex(entry => entry.tag === tag)
    if (index >= 0) open.length = index
  }

  for (const [whole, slash, name, attributes = ''] of html.replace(unseen, '').matchAll(tagOrText)) {
    const tag = name?.toLowerCase()
    if (tag && blockTag.test(tag)) paragraph = undefined
    if (!tag) write(decode(whole.replace(/[ \t\r\n]+/g, ' ')))
    else if (slash) end(tag)
    else start(tag, attributes)
  }
  return blocks
}
