/*
 * Answers picture and tile addresses with SVG drawn on request from the rest of the path.
 */
import { type Area, Content } from '../call'
import { drawPicture } from '../pictures'
import { drawTile } from '../pictures/tiles'

export const pictures: Area = {
  'GET static/picture/*': (_, { rest }) => new Content('image/svg+xml', drawPicture(rest)),
  'GET tiles/*': (_, { rest }) => {
    // `parseInt` reads a last part such as `5.svg` as 5, where `Number` would give NaN.
    const [style, zoom, column, row] = rest.split('/')
    return new Content('image/svg+xml', drawTile(style, Number(zoom), Number(column), parseInt(row)))
  },
}
