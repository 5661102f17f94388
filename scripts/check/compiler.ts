import {createHash} from 'node:crypto'
import {existsSync, mkdirSync, writeFileSync} from 'node:fs'
import {createRequire} from 'node:module'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import type {LoggerEvent} from 'babel-plugin-react-compiler'

const require = createRequire(import.meta.url)

// Compiling the whole app takes half a minute, so a source that has passed is remembered by its hash.
const passed = join(tmpdir(), `duou-compiled-${require('babel-plugin-react-compiler/package.json').version}`)
mkdirSync(passed, {recursive: true})

/** The components and hooks of a file that the React Compiler gives up on. In a build it does so without a word. */
export function notCompiled(file: string, source: string) {
  if (!file.endsWith('.tsx') && !/\buse[A-Z(]/.test(source)) return []
  const mark = join(passed, createHash('sha1').update(source).digest('hex'))
  if (existsSync(mark)) return []

  const faults: string[] = []
  function logEvent(_: unknown, event: LoggerEvent) {
    if (!['CompileError', 'CompileSkip', 'PipelineError'].includes(event.kind)) return
    const {fnLoc, detail, reason} = event as {
      fnLoc?: {start: {line: number}}
      detail?: {reason: string}
      reason?: string
    }
    faults.push(`line ${fnLoc?.start.line}: the React Compiler gives up: ${detail?.reason ?? reason}`)
  }
  require('@babel/core').transformSync(source, {
    filename: file,
    configFile: false,
    babelrc: false,
    code: false,
    parserOpts: {plugins: file.endsWith('.tsx') ? ['typescript', 'jsx'] : ['typescript']},
    plugins: [['babel-plugin-react-compiler', {logger: {logEvent}}]],
  })
  if (faults.length === 0) writeFileSync(mark, '')
  return [...new Set(faults)]
}
