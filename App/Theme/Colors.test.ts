import {expect, test} from 'vitest'
import {Colors, tones} from './Colors'

function luminance(hex: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map(at => Number.parseInt(hex.slice(at, at + 2), 16) / 255)
    .map(part => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

const inks = ['word', 'gray6', 'gray9', 'mainTone', 'deepRed', 'amber', 'green', 'gold'] as const

test.each([
  ...inks.map(ink => [`${ink} on the ground`, Colors[ink], Colors.ground] as const),
  ['red on a card', Colors.red, Colors.white] as const,
  ...Object.entries(tones).map(([name, tone]) => [`the ${name} tone`, tone.color, tone.backgroundColor] as const),
])('%s has a contrast of 4.5', (_, ink, fill) => {
  expect((luminance(fill) + 0.05) / (luminance(ink) + 0.05)).toBeGreaterThanOrEqual(4.5)
})
