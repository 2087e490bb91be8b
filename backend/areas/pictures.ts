import { type Area, Content } from '../call'
import { drawPicture } from '../pictures'

export const pictures: Area = {
  'GET static/picture/*': (_, { rest }) => new Content('image/svg+xml', drawPicture(rest)),
}
