import type {Release} from '@/Service/records/settings'
import {shown} from '@/Utils/words'

export const isNewerBuild = (installedCode: number, release: Release) => installedCode < Number(release.versionCode)

/** Compares version names part by part: 1.10.0 is newer than 1.9.3. */
export function isNewerName(offered: string, installed: string) {
  const [theirs = [], ours = []] = [offered, installed].map(name => shown(name).split('.').map(Number))
  const steps = theirs.map((part, index) => part - (ours[index] ?? 0))
  return (steps.find(step => step !== 0) ?? 0) > 0
}

/** Whether the store already has what the platform announces. The platform reads the names without their points. */
export function storeHasRelease(storeVersion: string, release: Release) {
  const [store, announced] = [storeVersion, release.appVersion ?? ''].map(name => Number(name.replaceAll('.', '')))
  return Boolean(store) && store === announced
}

/** A package is only ever fetched over https. */
export const isSafePackage = (url?: string) => /^https:\/\/\S+$/i.test(url ?? '')
