import { $http } from '@/utils/http'

/** Stores the picture of a map that was drawn on, and gives its address. */
export async function storeMapPicture(picture: string) {
  const blob = await (await fetch(picture)).blob()
  const file = new File([blob], 'mapAreaCapture.png', { type: 'image/png' })
  return $http.uploadFile(file, '/upload', null, { fileType: 'image' })
}
