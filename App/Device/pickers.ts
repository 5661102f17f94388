// The phone's camera, album and files. Each gives nothing when the user backs out.
import {getDocumentAsync} from 'expo-document-picker'
import {File} from 'expo-file-system'
import {ImageManipulator, SaveFormat} from 'expo-image-manipulator'
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  VideoExportPreset,
} from 'expo-image-picker'
import {type LocalFile, type PhotoLimits, shrunkSize} from './localFile'

function describe(uri: string, name?: string | null, type?: string | null): LocalFile {
  const file = new File(uri)
  return {uri, name: name || file.name, type: type || file.type || 'application/octet-stream', size: file.size}
}

async function shrink(photo: ImagePickerAsset, {side, quality}: PhotoLimits) {
  const size = shrunkSize(photo, side)
  if (!size) return describe(photo.uri, photo.fileName, photo.mimeType)
  const format = photo.mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG
  const image = await ImageManipulator.manipulate(photo.uri).resize(size).renderAsync()
  const {uri} = await image.saveAsync({format, compress: quality})
  const type = `image/${format}`
  return describe(uri, type === photo.mimeType ? photo.fileName : undefined, type)
}

export async function fromCamera(limits: PhotoLimits) {
  const {assets} = await launchCameraAsync({quality: limits.quality})
  return Promise.all((assets ?? []).map(photo => shrink(photo, limits)))
}

export async function fromAlbum(limits: PhotoLimits, most = 1) {
  const {assets} = await launchImageLibraryAsync({
    quality: limits.quality,
    allowsMultipleSelection: most > 1,
    selectionLimit: most,
    // JPEG in the place of an iPhone's HEIC.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  })
  const photos: LocalFile[] = []
  // One at a time: twenty decoded photos do not fit into a small phone's memory.
  for (const photo of assets ?? []) photos.push(await shrink(photo, limits))
  return photos
}

export async function videoFromAlbum() {
  const {assets} = await launchImageLibraryAsync({
    mediaTypes: 'videos',
    quality: 0.8,
    // MP4 in the place of an iPhone's MOV.
    videoExportPreset: VideoExportPreset.HighestQuality,
  })
  return (assets ?? []).map(video => describe(video.uri, video.fileName, video.mimeType))
}

/** `types` are media types; without them any file is offered. */
export async function fromFiles({types, multiple}: {types?: string[]; multiple?: boolean}) {
  const {assets} = await getDocumentAsync({type: types, multiple, copyToCacheDirectory: true})
  return (assets ?? []).map(file => describe(file.uri, file.name, file.mimeType))
}
