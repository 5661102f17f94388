// The platform's documents: any address that ends in ".pdf" and is no uploaded file gives one page, titled by its name.
import {publicHosts} from '../core/addressBook'
import {site} from '../core/site'
import './files'

/** `documentUrl('购销合同HT001')` */
export const documentUrl = (title: string) => `${publicHosts.web}/documents/${title}.pdf`

/**
 * Used for a document that no wording matches, or whose wording brings no lines.
 */
const clauses = [
  '一、本文件由渡鸥网根据平台交易记录生成，与平台留存的电子数据一致。',
  '二、各方应按照《渡鸥网平台交易规则总则》履行付款、交收与开票义务。',
  '三、货物数量以交收地磅单为准，质量以双方确认的验货结果为准。',
  '四、对交收有异议的，应在验货期内通过平台提出，并提供相关凭证。',
  '五、本文件经电子签章后生效，与纸质文件具有同等法律效力。',
]

type Wording = {title?: string; lines: string[]}

/**
 * Searched from the front, so of two patterns that match a name the one registered first wins.
 */
const wordings: [name: RegExp, Wording][] = []

/** Gives the documents whose name matches a text of their own. */
export const wordDocuments = (name: RegExp, wording: Wording) => wordings.push([name, wording])

/**
 * The font's encoding reads two-byte codes, high byte first, hence the swap: 一 is 00 4e in
 * `utf16le` and becomes 4e00. Written as hex, the text needs no escaping and the page stays pure
 * ASCII.
 */
function line(text: string, size: number, x: number, y: number) {
  const codes = Buffer.from(text, 'utf16le').swap16().toString('hex')
  return `BT /F1 ${size} Tf ${x} ${y} Td <${codes}> Tj ET`
}

/** Set in a standard Chinese font that every reader brings or replaces, so none is embedded. */
function pdf(name: string) {
  const {title = name, lines = clauses} = wordings.find(([pattern]) => pattern.test(name))?.[1] ?? {}
  // An estimate at size 24: a full 24 for a Chinese letter, 12 for an ASCII one. 购销合同HT001 gives 4
  // × 24 + 5 × 12 = 156, so it starts at (595 − 156) / 2 = 219.5. A long title starts at 40 at the
  // least.
  const width = [...title].reduce((sum, letter) => sum + (letter > '~' ? 24 : 12), 0)
  const drawing = [
    line(title, 24, Math.max((595 - width) / 2, 40), 750),
    '0.12 0.41 0.83 RG 1.5 w 50 728 m 545 728 l S',
    ...lines.map((clause, index) => line(clause, 15, 50, 680 - index * 40)),
    line('渡鸥网再生资源交易平台', 15, 380, 420),
  ].join('\n')
  // An object's number is its place here plus one, and references such as `4 0 R` rely on it. A
  // new object belongs at the end.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${drawing.length}>>\nstream\n${drawing}\nendstream`,
    '<</Type/Font/Subtype/Type0/BaseFont/STSong-Light/Encoding/UniGB-UCS2-H/DescendantFonts[6 0 R]>>',
    '<</Type/Font/Subtype/CIDFontType0/BaseFont/STSong-Light/W[1 95 560]/FontDescriptor 7 0 R' +
      '/CIDSystemInfo<</Registry(Adobe)/Ordering(GB1)/Supplement 2>>>>',
    '<</Type/FontDescriptor/FontName/STSong-Light/Flags 6/FontBBox[-25 -254 1000 880]/ItalicAngle 0' +
      '/Ascent 880/Descent -120/CapHeight 880/StemV 93>>',
  ]
  let body = '%PDF-1.4\n'
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`
  // The offset is noted before the object is added. It counts characters, which equal bytes only
  // while the body is ASCII; the first object starts at 9, after the header line.
  for (const [number, object] of objects.entries()) {
    index += `${String(body.length).padStart(10, '0')} 00000 n \n`
    body += `${number + 1} 0 obj\n${object}\nendobj\n`
  }
  return `${body}${index}trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF\n`
}

// Only the last part of the path becomes the title. Importing `./files` first registers its route
// ahead of this one, so an uploaded PDF is found before a page is made up.
site.get('*', async (context, next) => {
  const title = /([^/]+)\.pdf$/.exec(context.req.path)?.[1]
  return title ? context.body(pdf(title), 200, {'Content-Type': 'application/pdf'}) : next()
})
