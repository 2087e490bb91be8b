import { pictureOf } from '../../config'
import insurance from './insurance.html?raw'
import seedlings from './seedlings.html?raw'
import subsidy from './subsidy.html?raw'

/** The latest policies; `desc` counts their readers. */
export const foregroundNewsList = [
  {
    id: '1',
    img: pictureOf('document/1/扶持政策'),
    title: '关于印发2023年度紫茎禾芷产业扶持政策的通知',
    time: '3月16日',
    desc: '1286',
    detail: subsidy,
  },
  {
    id: '2',
    img: pictureOf('document/2/农业保险'),
    title: '关于做好2023年特色农产品政策性保险工作的通知',
    time: '4月10日',
    desc: '864',
    detail: insurance,
  },
  {
    id: '3',
    img: pictureOf('document/3/种苗基地'),
    title: '关于开展紫茎禾芷优质种苗基地认定的通知',
    time: '4月25日',
    desc: '532',
    detail: seedlings,
  },
]
