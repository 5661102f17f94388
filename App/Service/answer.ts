/** A request that did not succeed. The user has been told already, except for `errorCode.ownDialog`. */
export type Failure = {
  resCode: number
  errorCode?: number
  message?: string
  /** No answer came that could be read: the platform may have carried the request out. */
  lost?: boolean
}

/** What every call gives: the data or a failure, never an exception. */
export type Answer<Data> = Data | Failure

export function failed(answer: unknown): answer is Failure {
  return typeof answer === 'object' && answer !== null && 'resCode' in answer && Boolean(answer.resCode)
}

/** Whether a sheet that has sent something makes way: also after a lost answer, for the record under it tells. */
export const endsQuestion = (answer: unknown) => !failed(answer) || Boolean(answer.lost)

/**
 * The answers of requests that run side by side, or the first failure among them: all that a screen must have, and all
 * that a save replaces. What it can do without is a `useLoad` of its own, absent until it has come.
 */
export async function allOf<const Asked extends readonly unknown[]>(asked: Asked) {
  const answers = await Promise.all(asked)
  return (answers.find(failed) ?? answers) as Answer<{[Place in keyof Asked]: Exclude<Awaited<Asked[Place]>, Failure>}>
}

/** Asking again would be refused again. */
export const lacksRight = ({resCode}: Failure) => resCode === 403

/** The platform doesn't know the record, or no longer. */
export const isUnknown = ({resCode}: Failure) => resCode === 404

export const errorCode = {
  /** The login is not valid, but the list has an open twin. */
  askAnonymously: 40101,
  loginEnded: 40102,
  /** Arrives on a success, beside the data. */
  dynamicCodeNeeded: 40105,
  captchaNeeded: 41433,
  /** No toast was shown: the screen shows the message itself. */
  ownDialog: 104001,
} as const
