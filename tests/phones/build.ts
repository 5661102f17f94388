import {copyFileSync, globSync, mkdirSync} from 'node:fs'
import type {FullConfig} from '@playwright/test'
import {build} from 'rolldown'
import {buildFolder, expo} from '../support/build'

/** Playwright's global set-up: for each project a folder with its release bundle, and the page that mirrors it. */
export default async function buildForPhones({projects}: FullConfig) {
  const folder = buildFolder('phones')
  const platforms = projects.flatMap(({name}) => ['-p', name])
  // Not minified, like the text that a release build hands to Hermes.
  expo('export', ...platforms, '--no-bytecode', '--no-minify', '--output-dir', folder)

  for (const {name: os} of projects) {
    mkdirSync(`${folder}/${os}`)
    copyFileSync(globSync(`${folder}/_expo/static/js/${os}/*.js`)[0]!, `${folder}/${os}/bundle.js`)
    copyFileSync('tests/phones/mirror/index.html', `${folder}/${os}/index.html`)
    await build({
      input: 'tests/phones/mirror/page.ts',
      transform: {define: {bundleOs: `'${os}'`}},
      output: {file: `${folder}/${os}/page.js`},
    })
  }
  process.env.APP_BUILD = folder
}
