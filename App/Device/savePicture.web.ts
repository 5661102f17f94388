/** The browser's downloads stand in for the photo album. */
export async function saveImage(fromUrl: string) {
  const response = await fetch(fromUrl).catch(() => undefined)
  if (!response?.ok) return false
  const picture = await response.blob()
  const href = URL.createObjectURL(picture)
  const download = `渡鸥网-${Date.now()}.${picture.type.includes('svg') ? 'svg' : 'png'}`
  Object.assign(document.createElement('a'), {href, download}).click()
  URL.revokeObjectURL(href)
  return true
}
