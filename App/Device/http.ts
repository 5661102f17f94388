type HttpCall = {
  method: 'GET' | 'POST' | 'PUT'
  url: string
  headers: Record<string, string>
  body?: string | FormData | Blob
  responseType?: 'text' | 'arraybuffer'
  /** In milliseconds; without it the call may take for ever. */
  timeout?: number
  onProgress?: (sent: number, total: number) => void
}

export type HttpAnswer = {status: number; contentType: string; data: string | ArrayBuffer}

/** Gives the answer whatever its status, and throws when there is none. Unlike `fetch`, it can report an upload's progress. */
export function http({method, url, headers, body, responseType = 'text', timeout = 0, onProgress}: HttpCall) {
  return new Promise<HttpAnswer>((resolve, reject) => {
    const xhr = new XMLHttpRequest()
    xhr.open(method, url)
    xhr.responseType = responseType
    xhr.timeout = timeout
    for (const [name, value] of Object.entries(headers)) xhr.setRequestHeader(name, value)
    if (onProgress) xhr.upload.onprogress = ({loaded, total}) => onProgress(loaded, total)
    xhr.onload = () =>
      resolve({status: xhr.status, contentType: xhr.getResponseHeader('Content-Type') ?? '', data: xhr.response})
    xhr.onerror = () => reject(new Error('网络连接失败'))
    xhr.onabort = () => reject(new Error('请求已中断'))
    xhr.ontimeout = () => reject(new Error('请求超时'))
    xhr.send(body)
  })
}
