/** A browser does this by itself. */
export function revealFocusedField() {}
