import {File, Paths} from 'expo-file-system'
import {Image} from 'expo-image'

/** Where the camera and the pickers leave their copies, of identity cards among others. */
const copies = ['Camera', 'DocumentPicker', 'ImageManipulator', 'ImagePicker']

/** Deletes the pictures and documents that the phone has kept. The system's own caches beside them stay. */
export async function forgetFiles() {
  try {
    await Promise.all([Image.clearMemoryCache(), Image.clearDiskCache()])
    for (const entry of Paths.cache.list()) if (entry instanceof File || copies.includes(entry.name)) entry.delete()
  } catch (error) {
    console.warn('Cached files were not deleted:', String(error))
  }
}
