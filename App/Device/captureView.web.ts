const sharpness = 2

async function loadImage(address: string) {
  const image = Object.assign(new Image(), {crossOrigin: 'anonymous', src: address})
  await image.decode()
  return image
}

function toJpeg(image: HTMLImageElement, width: number, height: number) {
  const canvas = Object.assign(document.createElement('canvas'), {width, height})
  canvas.getContext('2d')?.drawImage(image, 0, 0, width, height)
  return canvas.toDataURL('image/jpeg', 1)
}

/** A browser paints markup that stands inside an SVG, provided that it brings its styles and pictures along. */
export async function captureView(view: unknown) {
  if (!(view instanceof HTMLElement)) return undefined
  const {offsetWidth: width, offsetHeight: height} = view
  const copy = view.cloneNode(true) as HTMLElement
  for (const picture of Array.from(copy.querySelectorAll('img'))) {
    const image = await loadImage(picture.src)
    picture.src = toJpeg(image, image.naturalWidth, image.naturalHeight)
    picture.loading = 'eager'
  }
  const rules = Array.from(document.styleSheets).flatMap(sheet => Array.from(sheet.cssRules, rule => rule.cssText))
  copy.append(Object.assign(document.createElement('style'), {textContent: rules.join('')}))
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <foreignObject width="100%" height="100%">${new XMLSerializer().serializeToString(copy)}</foreignObject></svg>`
  const drawn = await loadImage(`data:image/svg+xml,${encodeURIComponent(svg)}`)
  return toJpeg(drawn, width * sharpness, height * sharpness).split(',')[1]
}
