import { $http } from '@/utils/http'
import { suyuanApi } from './api'

interface Opinion {
  desc: string
  uploadImg: string
  uploadVideo: string
}

/** Hands in what an enterprise has to say, or a consumer about the goods of a trace code. */
export const sendFeedback = ({ desc, uploadImg, uploadVideo }: Opinion, codeId?: string) =>
  $http.post(suyuanApi.addFeedBack, { describle: desc, image: uploadImg, video: uploadVideo, id: codeId })
