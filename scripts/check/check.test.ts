/*
 * Tries the project's own checks on short pieces of source: imports between layers, careless
 * comparisons, steps that go on blindly after a request, and components the React Compiler gives
 * up on. Each check takes a file path and its source as text, so the files named here need not
 * exist. The tables pair sources with the expected verdict, and good ones stand beside bad ones to
 * show that a check does not simply refuse everything.
 */
import {expect, test} from 'vitest'
import {notCompiled} from './compiler'
import {wrongImports} from './layers'
import {blindSteps} from './steps'
import {carelessValues} from './values'

// A page may use its own folder but not another page's. A detour such as `@/Kit/../Pages` does not
// hide that, nor does an `import()` or a re-export. `State` may take types from `Service`, but no
// values.
test.each([
  ['App/Pages/Pay/a.ts', "import {b} from '@/Kit/Page'", false],
  ['App/Pages/Pay/Sub/a.ts', "import {b} from '../kinds'", false],
  ['App/Pages/Pay/a.ts', "import {b} from '../Orders/rules'", true],
  ['App/Pages/Pay/a.ts', "import {b} from '@/Kit/../Pages/Orders/rules'", true],
  ['App/Kit/a.ts', "const b = import('../Components/Lot/terms')", true],
  ['App/Utils/a.ts', "export {b} from '@/Device/sound'", true],
  ['App/State/a.ts', "import type {\n  B,\n} from '@/Service/records/user'", false],
  ['App/State/a.ts', "import {B} from '@/Service/records/user'", true],
  ['App/Kit/a.ts', "import {routes} from '@/routes'", true],
  ['App/Data/a.ts', "import {clock} from '../../LocalPlatform/core/clock'", true],
])('%s with %s is wrong: %s', (file, source, wrong) => {
  expect(wrongImports(file, source).length > 0).toBe(wrong)
})

// A status compared directly is careless even with a named constant, and so is `is` with a bare
// number. An ordinary `tab === 0` passes. The last row turns a failure into an empty list.
test.each([
  ['bill.billType === BillStatus.toPay', true],
  ['Number(contract.confirmStatus) !== 1', true],
  ['is(lot.bidType, 3)', true],
  ['case BillStatus.toPay:', true],
  ['is(bill.billType, BillStatus.toPay) && tab === 0', false],
  ['return {cards: failed(cards) ? [] : cards}', true],
])('a screen with %s is careless: %s', (source, careless) => {
  expect(carelessValues('App/Pages/Bills/a.ts', source).length > 0).toBe(careless)
})

test.each([
  ["if (!failed(await Api.A.b())) navigator.navigate('C')", 'ask inside `run`'],
  ['const b = await Api.A.b(); await sheet(b)', 'ask inside `run`'],
  ["if (!failed(await run(() => Api.A.b()))) navigator.navigate('C')", undefined],
  ["const screen = topScreen(); await Api.A.b(); if (screen.isShown()) navigator.navigate('C')", undefined],
  ['if (await accepted(() => Api.A.b())) navigator.goBack()', '`leave` of `run`'],
  ['await accepted(() => Api.A.b(), {leave: true})', undefined],
])('a step that does "%s" acts blindly: %s', (source, fault) => {
  // The source is wrapped in an async function, as the pieces use `await`.
  const faults = blindSteps('App/Pages/A/a.ts', `async function step() { ${source} }`)
  // Comparing whole lists demands exactly one fault, or none at all.
  expect(faults).toEqual(fault ? [expect.stringContaining(fault)] : [])
})

test('a component that the React Compiler gives up on is named', () => {
  const source =
    'export function A({go}) { const tap = () => { try { go() } finally { go() } }; return <B tap={tap} /> }'
  expect(notCompiled('App/A.tsx', source)).toEqual([expect.stringContaining('line 1')])
}, 30_000)
