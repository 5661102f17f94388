import {Platform} from 'react-native'
import {installed, startUpgrade, storeVersion} from '@/Device/version'
import {Api} from '@/Service/Api'
import {failed} from '@/Service/answer'
import {type Release, SysType} from '@/Service/records/settings'
import {showToast} from '@/State/feedback'
import {isNewerBuild, isNewerName, isSafePackage, storeHasRelease} from './upgradeRules'

/** 'current' when the installed app is the latest; 'unknown' when the store gives no answer, nothing when the platform doesn't. */
type Finding = Release | 'current' | 'unknown' | undefined

/** On iOS "本次忽略" silences the unasked checks until the app restarts. */
let ignored = false
let checking = false

async function findOnAndroid(): Promise<Finding> {
  const release = await Api.Anon.selectLatestVersion({versionCode: installed.versionCode, sysType: SysType.android})
  if (failed(release)) return undefined
  return isNewerBuild(installed.versionCode, release) ? release : 'current'
}

async function findOnIos(): Promise<Finding> {
  const offered = await storeVersion()
  if (!offered) return 'unknown'
  if (!isNewerName(offered, installed.appVersion)) return 'current'
  const release = await Api.Anon.selectLatestVersion({appVersion: installed.appVersion, sysType: SysType.ios})
  return !failed(release) && storeHasRelease(offered, release) ? release : undefined
}

async function upgrade({downloadUrl}: Release) {
  const started =
    Platform.OS === 'ios' ? await startUpgrade() : isSafePackage(downloadUrl) && (await startUpgrade(downloadUrl))
  if (!started) showToast('无法打开升级地址，请联系客服')
}

async function offer(release: Release) {
  const {askToUpgrade} = await import('./askToUpgrade')
  const choice = await askToUpgrade(release, () => upgrade(release))
  if (choice === 'ignore' && Platform.OS === 'ios') ignored = true
}

/** Offers a newer version if there is one. A user who `asked` is also told when there is none. */
export async function checkUpgrade({asked = false} = {}) {
  if (!asked && (checking || ignored)) return
  checking = true
  try {
    const finding = Platform.OS === 'web' ? 'current' : await (Platform.OS === 'ios' ? findOnIos() : findOnAndroid())
    if (finding === 'current' && asked) showToast('您当前是最新版本')
    if (finding === 'unknown' && asked) showToast('暂时无法检查更新，请稍后再试')
    if (typeof finding === 'object') await offer(finding)
  } finally {
    checking = false
  }
}
