/*
 * Serves the sample video from disk, and draws pictures, PDFs and tiles on request from the rest
 * of the path.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { type Area, Content } from '../../call'
import { drawPicture } from '../../pictures'
import { drawPdf } from '../../pictures/pdf'
import { drawTile } from '../../pictures/tiles'

const video = join(import.meta.dirname, '../../media/field.mp4')

/**
 * A PDF address loses its `.pdf` ending and is split at the full-width comma, so `甲，乙.pdf` passes
 * two parts to `drawPdf`.
 */
export default {
  'GET static/video/field.mp4': async () => new Content('video/mp4', await readFile(video)),
  'GET static/picture/*': (_, { rest }) => new Content('image/svg+xml', drawPicture(rest)),
  'GET static/pdf/*': (_, { rest }) => new Content('application/pdf', drawPdf(rest.replace(/\.pdf$/, '').split('，'))),
  'GET tiles/*': (_, { rest }) => {
    // `parseInt` lets the row carry a file ending: `5.svg` becomes 5.
    const [style, zoom, column, row] = rest.split('/')
    return new Content('image/svg+xml', drawTile(style, Number(zoom), Number(column), parseInt(row)))
  },
} satisfies Area
