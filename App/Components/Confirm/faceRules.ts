export type Capture = {image?: string; problem?: string}

export const captureProblem = '识别异常, 请重试'

type ModuleResult = {errorCode?: number | string; errorMessage?: string; signImage?: string}

/** What `FaceCheckModule` called back with: a message, or with status 200 its result as a record or as JSON. */
export function readCapture(status: number, value: unknown): Capture {
  if (status !== 200) return {problem: String(value || captureProblem)}
  const [result] = [typeof value === 'string' ? parsed(value) : value].flat() as (ModuleResult | undefined)[]
  if (String(result?.errorCode) === '0' && result?.signImage) return {image: result.signImage}
  return {problem: result?.errorMessage || captureProblem}
}

function parsed(json: string): unknown {
  try {
    return JSON.parse(json)
  } catch {
    return undefined
  }
}

/** A face or signature that was 'refused' is worth another try; a request that 'failed' is not, nor an ended login. */
export function judge({resCode, errorCode}: {resCode?: number; errorCode?: number}) {
  if (errorCode && resCode !== 401) return 'refused'
  return resCode ? 'failed' : 'passed'
}
