// Installs what is missing. Plain JavaScript: it runs on whatever Node the machine has.
import {execSync, spawnSync} from 'node:child_process'
import {createHash} from 'node:crypto'
import {existsSync, readFileSync, writeFileSync} from 'node:fs'
import {findChromium} from './chromium.mjs'

const shell = command => execSync(command, {stdio: 'inherit'})

const stamp = 'node_modules/.installed'
const lock = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing the packages; the first time this takes a minute or two.')
  // Not `npm ci`: that would delete the Node that is running this script.
  shell('npm install --no-save --loglevel=error')
  writeFileSync(stamp, lock)
}

const hasChineseFont = () => process.platform !== 'linux' || spawnSync('fc-list', [':lang=zh']).stdout?.length > 0

if (process.argv.includes('--browser') && !(findChromium() && hasChineseFont())) {
  const install = 'apt-get install -y -qq chromium-headless-shell fonts-noto-cjk'
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) {
    console.error(`The tests need Chromium (or CHROMIUM_PATH) and a Chinese font; on Debian: sudo ${install}`)
    process.exit(1)
  }
  console.log('Installing Chromium and a Chinese font for the tests.')
  shell(`apt-get update -qq && DEBIAN_FRONTEND=noninteractive ${install}`)
}
