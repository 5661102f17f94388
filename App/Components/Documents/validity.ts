import {phrase} from '@/Utils/words'

/** The two ways in which the platform writes a validity without end. */
export const longTerm = {word: '长期', day: '2999-09-09 23:59:59'} as const

export const isLongTerm = (validity?: string) => validity === longTerm.word || validity === longTerm.day

/** A day that was read from a document, as the platform wants it back. */
export const endOfDay = (day?: string) => (day === longTerm.word ? day : phrase(day, ' 23:59:59'))

/** The last day, or "长期有效" for a validity without end. */
export const validityText = (validity?: string) => (isLongTerm(validity) ? '长期有效' : validity?.split(' ')[0])
