import {type LocalFile, type PhotoLimits, shrunkSize} from './localFile'

function chooseFiles(options: {accept: string; multiple?: boolean; capture?: string}) {
  return new Promise<File[]>(resolve => {
    const input = Object.assign(document.createElement('input'), {type: 'file', hidden: true}, options)
    const finish = () => {
      resolve([...(input.files ?? [])])
      input.remove()
    }
    input.addEventListener('change', finish)
    input.addEventListener('cancel', finish)
    document.body.append(input)
    input.click()
  })
}

const describe = (file: File): LocalFile => ({
  uri: '',
  name: file.name,
  type: file.type || 'application/octet-stream',
  size: file.size,
  blob: file,
})

async function shrink(file: File, {side, quality}: PhotoLimits) {
  const image = await createImageBitmap(file).catch(() => undefined)
  const size = image && shrunkSize(image, side)
  if (!size) return describe(file)
  const canvas = new OffscreenCanvas(size.width, size.height)
  canvas.getContext('2d')?.drawImage(image, 0, 0, size.width, size.height)
  const blob = await canvas.convertToBlob({type: file.type, quality})
  return describe(new File([blob], file.name, {type: blob.type}))
}

export async function fromCamera(limits: PhotoLimits) {
  const files = await chooseFiles({accept: 'image/*', capture: 'environment'})
  return Promise.all(files.map(file => shrink(file, limits)))
}

export async function fromAlbum(limits: PhotoLimits, most = 1) {
  const files = await chooseFiles({accept: 'image/*', multiple: most > 1})
  return Promise.all(files.map(file => shrink(file, limits)))
}

export async function videoFromAlbum() {
  return (await chooseFiles({accept: 'video/*'})).map(describe)
}

export async function fromFiles({types = [], multiple = false}: {types?: string[]; multiple?: boolean}) {
  return (await chooseFiles({accept: types.join(), multiple})).map(describe)
}
