/**
 * There is nothing to call in a browser, so callers must check for undefined first.
 */
export const openSettings: (() => unknown) | undefined = undefined
