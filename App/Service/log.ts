type Call = {method: string; url: string; body: unknown}

/** Fields whose values never reach the log, whatever their case and whatever else their name holds. */
const secretName = new RegExp(
  [
    'token|authorization|appId|secret|accessKey|ticket$',
    'password|pwd',
    '^code$|smsCode|verCode|verifyCode|verification|checkCode|captcha|dynamicCode|randomCode|messageCode|veriCode|authCode',
    'idNo|idCard|idNum|identi|certNo|certId|taxRegistrationNo',
    'cardNo|cardNum|acctId|accNo|account(No|Num)|bankAccount|primaryAccount|primaryAppAcct',
    'face(Img|Image|Pic|Photo)|imgCode|fileImage|base64',
  ].join('|'),
  'i',
)

/** No ordinary field is this long: such a text is a picture or a document. */
const longestText = 2000

export function mask(value: unknown): unknown {
  if (typeof value === 'string') return value.length > longestText ? '***' : value
  if (Array.isArray(value)) return value.map(mask)
  if (typeof value !== 'object' || value === null) return value
  if (value instanceof FormData) return '[form]'
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, secretName.test(name) ? '***' : mask(field)]),
  )
}

export const maskAddress = (url: string) =>
  url.replace(/([?&])([^=&]+)=[^&]*/g, (pair, lead, name) => (secretName.test(name) ? `${lead}${name}=***` : pair))

const rule = '-'.repeat(46)
const json = (value: unknown) => JSON.stringify(mask(value)) ?? ''
const describe = ({method, url, body}: Call) => [
  `请求接口 ${maskAddress(url)}`,
  `请求类型 ${method}`,
  `请求参数 ${json(body)}`,
]

export function logRequest({method, url}: Call) {
  console.log('config', method, maskAddress(url))
}

export function logAnswer(call: Call, envelope: {resCode?: number; resData?: unknown}) {
  const answer = envelope.resCode === 200 ? `返回值 ${json(envelope.resData)}` : `返回Response ${json(envelope)}`
  console.log([`requert 请求 Start${rule}`, ...describe(call), answer, `requert 请求 End${rule}`].join('\n'))
}

export function logFailure(call: Call, message: string) {
  const time = new Date().toLocaleString()
  console.log(
    [`请求错误---${time}---Start`, ...describe(call), `请求错误 ${json(message)}`, `请求错误---${time}---End`].join(
      '\n',
    ),
  )
}
