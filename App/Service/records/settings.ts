export const SysType = {android: 1, ios: 2} as const

export type VersionQuery = {sysType: number; versionCode?: number; appVersion?: string}

/** The latest published version for one system. */
export type Release = {
  /** The build number. */
  versionCode?: number | string
  appVersion: string
  /** 1 when the update is mandatory. */
  forceFlag?: number
  description: string
  /** Of the Android package. */
  downloadUrl?: string
}

export const CancelStatus = {none: 0, inReview: 1, approved: 2, rejected: 3, withdrawn: 4} as const

/** A member's application to cancel the account; `checkDes` is the reviewer's opinion. */
export type UserCancelApply = {status?: number | string; checkDes?: string}

export type Feedback = {
  /** 1 experience, 2 business, 3 suggestion. */
  feedbackType: number
  feedbackContent: string
  phone: string
  picBucket: string
  /** Empty without a picture. */
  picObject: string
}
