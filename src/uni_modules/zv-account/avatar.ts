import { chooseImages } from '@/platform/media'
import { $http } from '@/utils/http'

/** The address of a newly chosen and stored picture; none when the user cancels. */
export async function chooseAvatar() {
  const [picture] = await chooseImages({ count: 1 })
  return picture && $http.uploadFile(picture)
}
