const twoDigits = (number: number) => String(Math.floor(number)).padStart(2, '0')

/** "01:01"; minutes go on past 59. */
export const playTime = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`
