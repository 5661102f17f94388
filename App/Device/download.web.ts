/** Fetches an address into the browser's downloads; false when it could not be fetched. */
export async function download(url: string, nameFor: (type: string) => string) {
  const file = await fetch(url)
    .then(response => (response.ok ? response.blob() : undefined))
    .catch(() => undefined)
  if (file) saveFile(file, nameFor(file.type))
  return Boolean(file)
}

export function saveFile(file: Blob, name: string) {
  const href = URL.createObjectURL(file)
  Object.assign(document.createElement('a'), {href, download: name}).click()
  URL.revokeObjectURL(href)
}
