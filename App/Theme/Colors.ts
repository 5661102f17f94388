export const Colors = {
  /** Whatever can be acted on: buttons, the chosen tab, ticks, links. */
  mainTone: '#1E68D3',
  deepBlue: '#124AA3',
  brightBlue: '#3D8BF2',
  paleBlue: '#EAF2FE',
  /** Prices and what is urgent. */
  red: '#E3291E',
  /** Red that can be read on a tinted fill. */
  deepRed: '#C81E14',
  paleRed: '#FDEEED',
  orange: '#F9A93D',
  /** Orange that can be read as text. */
  amber: '#A35B00',
  paleOrange: '#FFF5E6',
  green: '#0B7A5F',
  paleGreen: '#E6F7F2',
  /** The orange of the direct-purchase market, dark enough for text. */
  market: '#BD5800',
  /** Premium membership. */
  gold: '#8A5A14',
  paleGold: '#F8E7C4',

  black: '#000000',
  word: '#333333',
  gray6: '#666666',
  /** The palest grey that can be read, on white and on the ground. */
  gray9: '#6C717A',
  disabled: '#CACACA',
  outline: '#DDDDDD',
  border: '#EEEFF0',
  /** The ground behind cards, and the fill of fields. */
  ground: '#F4F6F9',
  white: '#ffffff',
  scrim: 'rgba(0, 0, 0, 0.45)',
} as const

/** The soft blues of our drawings, darkest first. */
export const tints = {strong: '#A9C8F5', medium: '#C2D8F8', light: '#D5E5FC', shadow: '#E4ECF8'} as const

/** Text on its pale fill, for tags and notice bars. */
export const tones = {
  blue: {color: Colors.mainTone, backgroundColor: Colors.paleBlue},
  red: {color: Colors.deepRed, backgroundColor: Colors.paleRed},
  orange: {color: Colors.amber, backgroundColor: Colors.paleOrange},
  green: {color: Colors.green, backgroundColor: Colors.paleGreen},
  gold: {color: Colors.gold, backgroundColor: Colors.paleGold},
  gray: {color: Colors.gray6, backgroundColor: Colors.ground},
} as const

export type Tone = keyof typeof tones
