/** Opens the scanner and does what the web site's code asks: confirms its login, or runs its face check. */
export const scanQRCode = async () => (await import('./answerWebCode')).scanAndAnswer()
