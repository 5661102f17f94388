import {File, Paths} from 'expo-file-system'
import {Album, Asset, requestPermissionsAsync} from 'expo-media-library'

const albumName = '渡鸥网'

async function addToAlbum(uri: string) {
  const album = await Album.get(albumName)
  await (album ? Asset.create(uri, album) : Album.create(albumName, [uri]))
}

/** Downloads a picture into the phone's photo album; false when it was not saved. */
export async function saveImage(fromUrl: string) {
  try {
    // From Android 13 on a picture of the app's own needs no right, so there the list of those to ask for is empty.
    const {granted, accessPrivileges} = await requestPermissionsAsync(false, [])
    if (!granted) return false
    const {uri} = await File.downloadFileAsync(fromUrl, new File(Paths.cache, `${albumName}-${Date.now()}.png`))
    // An iPhone that shows the app only chosen photos shows it no albums.
    await (accessPrivileges === 'limited' ? Asset.create(uri) : addToAlbum(uri))
    return true
  } catch (error) {
    console.log('下载失败==', String(error))
    return false
  }
}
