/** The content service sends its bare upload folder, or a path of its own disk, for an article without a picture. */
export const usablePicture = (path?: string | null) =>
  path && !path.includes('\\', 1) && !path.endsWith('uploads/') ? path : undefined

/** As on Chinese exchanges: a rise is red, a fall green. */
export function changeColor(change: string) {
  const amount = Number.parseFloat(change)
  if (!amount) return 'gray6'
  return amount > 0 ? 'red' : 'green'
}
