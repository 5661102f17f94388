// The rules of the house that neither the types nor the linter can hold.

import {globSync, readFileSync} from 'node:fs'
import {basename} from 'node:path'
import {notCompiled} from './compiler'
import {wrongImports} from './layers'
import {blindSteps} from './steps'
import {carelessValues} from './values'

for (const path of globSync('App/**/*.{ts,tsx}')) {
  const file = path.replaceAll('\\', '/')
  const source = readFileSync(file, 'utf8')
  const faults = file.includes('.test.')
    ? []
    : [
        ...wrongImports(file, source),
        ...carelessValues(file, source),
        ...blindSteps(file, source),
        ...notCompiled(file, source),
      ]
  if (/^export let /m.test(source)) faults.push('in a bundle, importers may miss the changes of an exported `let`')
  for (const fault of faults) {
    console.error(`${file}: ${fault}`)
    process.exitCode = 1
  }
}

// The development build names a screen's code after its file, so that of two with one name only one can be opened.
const screens = new Set(readFileSync('App/routes.ts', 'utf8').match(/(?<=import\(')[^']+/g))
for (const namesakes of Map.groupBy(screens, path => basename(path)).values()) {
  if (namesakes.length < 2) continue
  console.error(`App/routes.ts: give one of these files another name: ${namesakes.join(', ')}`)
  process.exitCode = 1
}
