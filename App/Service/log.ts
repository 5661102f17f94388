type Call = {method: string; url: string; body: unknown}

/** Fields whose values never reach the log, whatever their case and whatever else their name holds. */
const secretName = new RegExp(
  [
    'token|authorization|appId|secret|accessKey|ticket$',
    'password|pwd',
    '^code$|smsCode|verCode|verifyCode|verification|checkCode|captcha|dynamicCode|randomCode|messageCode|veriCode|authCode',
    'idNo|idCard|idNum|identi|certNo|certId|taxRegistrationNo|(receiver|deliver)Card',
    'cardNo|cardNum|bankNo|acctId|accNo|account(No|Num)|bankAccount|primaryAccount|primaryAppAcct',
    // Whoever has the link signs for the member; the bank's pages are addressed with the member's identity.
    '^url$|(Register|Sign)Url',
    'trader(RealName|Phone)',
    'face(Img|Image|Pic|Photo)|imgCode|fileImage|base64',
  ].join('|'),
  'i',
)

/** No ordinary field is this long: such a text is a picture or a document. */
const longestText = 2000

/** An identity number of 18 or 15 places, known by the birthday in it, under whatever name it comes. */
const identityNumber =
  /(?<!\d)[1-9]\d{5}((19|20)\d\d(0[1-9]|1[0-2])[0-3]\d{4}[\dX]|\d\d(0[1-9]|1[0-2])[0-3]\d{4})(?!\d)/gi

/** Writing out a list of hundreds would stall the screen that asked for it. */
const mostEntries = 5

const maskText = (text: string) => (text.length > longestText ? '***' : text.replace(identityNumber, '***'))

function maskList(list: unknown[]) {
  const head = list.slice(0, mostEntries).map(mask)
  return list.length > mostEntries ? [...head, `…共${list.length}项`] : head
}

export function mask(value: unknown): unknown {
  if (typeof value === 'string') return maskText(value)
  if (Array.isArray(value)) return maskList(value)
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof FormData) return '[form]'
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, secretName.test(name) ? '***' : mask(field)]),
  )
}

export const maskAddress = (url: string) =>
  url
    .replace(identityNumber, '***')
    .replace(/([?&])([^=&]+)=[^&]*/g, (pair, lead, name) => (secretName.test(name) ? `${lead}${name}=***` : pair))

/** A phone's log can be read by its maker's and other tools, so a release build writes none. */
const write = process.env.NODE_ENV !== 'production' || process.env.EXPO_PUBLIC_DEBUG === '1' ? console.log : () => {}

const rule = '-'.repeat(46)
const json = (value: unknown) => JSON.stringify(mask(value)) ?? ''
const describe = ({method, url, body}: Call) => [
  `请求接口 ${maskAddress(url)}`,
  `请求类型 ${method}`,
  `请求参数 ${json(body)}`,
]

export function logRequest({method, url}: Call) {
  write('config', method, maskAddress(url))
}

export function logAnswer(call: Call, envelope: {resCode?: number; resData?: unknown}) {
  const answer = envelope.resCode === 200 ? `返回值 ${json(envelope.resData)}` : `返回Response ${json(envelope)}`
  write([`requert 请求 Start${rule}`, ...describe(call), answer, `requert 请求 End${rule}`].join('\n'))
}

export function logChannelFailure(type: string, message: string) {
  write(`推送连接错误 ${type} ${json(message)}`)
}

export function logFailure(call: Call, message: string) {
  const time = new Date().toLocaleString()
  write(
    [`请求错误---${time}---Start`, ...describe(call), `请求错误 ${json(message)}`, `请求错误---${time}---End`].join(
      '\n',
    ),
  )
}
