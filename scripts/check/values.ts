const codeField = String.raw`(?:\w*(?:Status|Type|Flag)|\.status)`

/** Ways of handling the platform's values that hold only as long as it sends what the local one does. */
const mistakes: [pattern: RegExp, advice: string][] = [
  [
    /[=!]== (?!Platform|Config|Colors|Number|Math)[A-Z][a-z]\w*\.[a-z]/,
    'a code may come as text: compare it with `is`',
  ],
  [/\bcase [A-Z][a-z]\w*\.[a-z]\w*:/, 'a code may come as text: switch on `nameOf`'],
  [new RegExp(String.raw`${codeField}\)? [=!]== '?\d`), 'name the code in Service/records, and compare it with `is`'],
  [/\bis\([\w?.]+, '?\d/, 'name the code in Service/records'],
  [/failed\(\w+\) \? (\[\]|''|0|\{\})/, 'what failed is not empty: let it fail, or give it a `useLoad` of its own'],
  [/\$\{[\w?.]+\}(吨|\$\{[\w?.]*unitName\})/, 'either may be absent: use `withUnit`'],
]

/** The lines of a screen or component that compare a code strictly, or print a unit whatever its number. */
export function carelessValues(file: string, source: string) {
  if (!/^App\/(Pages|Components)\//.test(file)) return []
  return source
    .split('\n')
    .flatMap((line, index) =>
      mistakes.filter(([pattern]) => pattern.test(line)).map(([, advice]) => `line ${index + 1}: ${advice}`),
    )
}
