import app from '../../app.json'

export const installed = {appVersion: app.expo.version, versionCode: app.expo.android.versionCode}

// A browser always runs what is published: there is no store to ask and nothing to install.
export const storeVersion = async (): Promise<string | undefined> => undefined
export const startUpgrade = async (_packageUrl?: string) => false
