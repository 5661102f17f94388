export const Fonts = {tiny: 10, small: 12, note: 13, medium: 14, large: 15, regular: 17, title: 20, hero: 26} as const

export type FontSize = keyof typeof Fonts
