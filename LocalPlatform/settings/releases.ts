/*
 * Answers which app release is the latest: the last one published, or `first` while there is none.
 * Both buttons publish the same version and differ only in `forceFlag`.
 */
import {Anon} from '@/Service/endpoints/Anon'
import type {Release} from '@/Service/records/settings'
import {offer} from '../core/dev'
import {answerOpen} from '../core/handlers'
import {table} from '../core/store'

const first: Release = {versionCode: 1, appVersion: '1.0.0', forceFlag: 0, description: '渡鸥网客户端正式发布。'}
const releases = table<Release>()

export function publishRelease(release: Release) {
  releases.push(release)
}

// Latest means last published; version codes are not compared.
answerOpen(Anon.selectLatestVersion, () => releases.at(-1) ?? first)

const release = {
  versionCode: 2,
  appVersion: '1.1.0',
  description: '优化了秒杀出价的速度。',
  downloadUrl: 'https://download.example/duou.apk',
}

offer('Platform', 'Announce a new version of the app', {
  buttons: {
    Optional: () => publishRelease({...release, forceFlag: 0}),
    Mandatory: () => publishRelease({...release, forceFlag: 1}),
  },
})
