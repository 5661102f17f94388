import {spawnSync} from 'node:child_process'
import {bundleFile, expect, test} from './test'

const folder = {darwin: 'osx-bin', win32: 'win64-bin'}[process.platform as string] ?? 'linux64-bin'

test('Hermes compiles the bundle to bytecode', () => {
  test.slow()
  const bundle = bundleFile(test.info().project.name)
  const compiler = `node_modules/hermes-compiler/hermesc/${folder}/hermesc`
  const {status, stderr} = spawnSync(compiler, ['-emit-binary', '-O', '-w', '-out', `${bundle}.hbc`, bundle])
  expect(status, String(stderr)).toBe(0)
})
