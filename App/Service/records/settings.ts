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
