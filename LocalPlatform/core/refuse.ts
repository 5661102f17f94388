export class Refusal extends Error {
  resCode = 500
  errorCode?: number
}

/** Ends the request with a failure that the app shows. */
export function refuse(message: string, codes: {resCode?: number; errorCode?: number} = {}): never {
  throw Object.assign(new Refusal(message), codes)
}

/** The record, or a refusal when there is none. */
export function found<Row>(row: Row | undefined | null, message = '记录不存在'): Row {
  return row ?? refuse(message, {resCode: 404})
}

/** For what time does by itself: it can wait, and is tried again. */
export function unlessRefused(act: () => unknown) {
  try {
    act()
  } catch (error) {
    if (!(error instanceof Refusal)) throw error
  }
}
