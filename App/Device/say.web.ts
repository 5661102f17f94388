/** Browsers say an alert, and the name of what gains the focus, by themselves. */
export function say(_text: string) {}
