import {twoDigits} from '@/Utils/dates'

/** "01:01"; minutes go on past 59. */
export const playTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(Math.floor(seconds % 60))}`
