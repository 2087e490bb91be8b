import { folderAt, setting } from '@/api/config'
import banner from './hub-banner.svg'

/** What a deployment decides about the farmer services. */
export const farmerConfig = {
  /** The picture at the head of the farmer services. */
  banner: setting('SERVICE_BANNER', banner),
  /** Who issues the policies that the broadcast station pushes. */
  government: setting('GOVERNMENT', '澄溪市人民政府'),
  /** Where speech is recognised; "ws/v1" is appended. */
  speechGateway: folderAt(setting('SPEECH_GATEWAY', '/api/speech')),
}
