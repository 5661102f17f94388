// The rules of the house that neither the types nor the linter can hold.

import {globSync, readFileSync} from 'node:fs'
import {notCompiled} from './compiler'
import {wrongImports} from './layers'
import {carelessValues} from './values'

for (const path of globSync('App/**/*.{ts,tsx}')) {
  const file = path.replaceAll('\\', '/')
  const source = readFileSync(file, 'utf8')
  const faults = file.includes('.test.')
    ? []
    : [...wrongImports(file, source), ...carelessValues(file, source), ...notCompiled(file, source)]
  for (const fault of faults) {
    console.error(`${file}: ${fault}`)
    process.exitCode = 1
  }
}
