// Proves that the app bundles for Android and iOS.
import {execSync} from 'node:child_process'
import {rmSync} from 'node:fs'

const folder = `.build/phones-${process.pid}`
const env = {...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'}
execSync(`expo export -p android -p ios --output-dir ${folder}`, {env, stdio: ['ignore', 'ignore', 'inherit']})
rmSync(folder, {recursive: true})
console.log('The bundles for Android and iOS build.')
