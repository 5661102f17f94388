/** Fetches an address into the browser's downloads; false when it could not be fetched. */
export async function download(url: string, nameFor: (type: string) => string) {
  const file = await fetch(url)
    .then(response => (response.ok ? response.blob() : undefined))
    .catch(() => undefined)
  if (!file) return false
  const href = URL.createObjectURL(file)
  Object.assign(document.createElement('a'), {href, download: nameFor(file.type)}).click()
  URL.revokeObjectURL(href)
  return true
}
