import {type HttpAnswer, http} from '@/Device/http'
import {Config} from '@/State/Config'
import {showToast} from '@/State/feedback'
import {isHushed} from '@/State/focus'
import {navigator} from '@/State/navigator'
import {getToken, getUserInfo, signOut} from '@/State/signedIn'
import {noData, readJson, writeJson} from '@/Utils/absent'
import {errorCode, type Failure} from './answer'
import {type AnyEndpoint, fillPath, type Progress, untold} from './endpoint'
import {logAnswer, logFailure, logRequest} from './log'

type Envelope = Partial<Failure> & {resData?: unknown}

const transportFailure: Failure = {resCode: 500, lost: true}

/** Sends one call. Gives its data or a `Failure` that the user has been told of; never throws. */
export async function request(line: AnyEndpoint, args: unknown[]): Promise<unknown> {
  const endpoint = isHushed() ? untold(line) : line
  const token = getToken()
  const {headers, body} = authorise(endpoint, endpoint.body && args[endpoint.body - 1], token)
  const call = {method: endpoint.method, url: Config[endpoint.base] + fillPath(endpoint.path, args), body}
  logRequest(call)

  let response: HttpAnswer
  try {
    const content = encode(body, call.method)
    response = await http({
      method: call.method,
      url: call.method === 'GET' ? uncached(call.url) : call.url,
      headers: {Accept: 'application/json, text/plain, */*', ...content.headers, ...headers},
      body: content.body,
      responseType: endpoint.picture ? 'arraybuffer' : 'text',
      timeout: 100_000,
      onProgress: body instanceof FormData ? (args[1] as Progress | undefined) : undefined,
    })
    if (response.status < 200 || response.status > 299) {
      throw new Error(`请求失败，状态码 ${response.status}`)
    }
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error)
    logFailure(call, message)
    return report(endpoint, transportFailure, endpoint.picture ? undefined : message)
  }

  const isPicture = endpoint.picture && !response.contentType.includes('json')
  const envelope = isPicture ? {} : readEnvelope(response.data)
  logAnswer(call, envelope)

  if (response.status !== 200) return report(endpoint, transportFailure, '接口错误')
  if (isPicture) return dataAddress(response.data as ArrayBuffer)
  if (envelope.resCode === 200) return unwrap(envelope)
  if (!envelope.resCode && answersBare(endpoint, envelope)) return envelope
  return refused(
    endpoint,
    {...envelope, resCode: envelope.resCode || 500, lost: !envelope.resCode && !envelope.errorCode},
    endpoint.base === 'SYPUrl' ? undefined : token,
  )
}

const uncached = (url: string) => `${url}${url.includes('?') ? '&' : '?'}_t=${Math.floor(Date.now() / 1000)}`

/** A form names its own type, with the boundary. A text that is JSON already goes as it is. */
function encode(body: unknown, method: string) {
  if (body instanceof FormData || (body === undefined && method === 'GET')) return {body}
  const headers = {'Content-Type': 'application/json;charset=UTF-8'}
  if (body === undefined) return {body, headers}
  const text = typeof body === 'string' && readJson(body) !== undefined ? body : writeJson(body)
  return {body: text, headers}
}

/** The asset-union partner gets its own token, taken out of the body, and never the login's. */
function authorise(
  {base}: AnyEndpoint,
  body: unknown,
  loginToken: string,
): {body: unknown; headers: Record<string, string>} {
  if (base !== 'SYPUrl') return {body, headers: loginToken ? {Authorization: `Bearer ${loginToken}`} : {}}
  const {token, appId, ...rest} = (body ?? {}) as {token?: string; appId?: string}
  return {body: rest, headers: token && appId ? {Authorization: token, appId} : {}}
}

/** The partner and the upload service put no envelope around their answers. */
function answersBare({base, path}: AnyEndpoint, body: object) {
  return base === 'SYPUrl' || (base === 'userUrl' && path.startsWith('upload') && 'fileUrl' in body)
}

function readEnvelope(data: HttpAnswer['data']): Envelope {
  const value = readJson(typeof data === 'string' ? data : new TextDecoder().decode(data))
  if (typeof value !== 'object' || value === null) return {}
  // The envelope's own codes are numbers from here on, however they came.
  const envelope: Envelope = value
  for (const name of ['resCode', 'errorCode'] as const) if (envelope[name]) envelope[name] = Number(envelope[name])
  return envelope
}

function unwrap({resData, errorCode: code}: Envelope) {
  return code === errorCode.dynamicCodeNeeded ? {...(resData as object), errorCode: code} : (resData ?? noData)
}

function dataAddress(bytes: ArrayBuffer) {
  return `data:image/jpeg;base64,${btoa(Array.from(new Uint8Array(bytes), byte => String.fromCharCode(byte)).join(''))}`
}

/** `sentToken` is the login's at the time of the call; the partner, who never sees it, cannot refuse it. */
function refused(endpoint: AnyEndpoint, failure: Failure, sentToken?: string) {
  if (failure.resCode === 500 && failure.errorCode === errorCode.ownDialog) return report(endpoint, failure)
  if (failure.resCode === 401 && sentToken !== undefined) {
    // A late refusal of an earlier token says nothing about the present login.
    if (sentToken !== getToken()) return report(endpoint, failure)
    const of = getUserInfo()?.username
    signOut()
    // What the member has open waits under the login. What still asks there is refused too, and no longer knows whose it is.
    if (failure.errorCode === errorCode.loginEnded) navigator.navigate('LoginPage', of ? {of} : {})
    else navigator.toTab(0)
  }
  return report(endpoint, failure, failure.message || '接口错误')
}

function report({untold}: AnyEndpoint, failure: Failure, toast?: string) {
  if (toast && !untold) showToast(toast)
  return failure
}
