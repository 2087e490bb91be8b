/*
 * Builds the sample brands, the enterprises' applications to use them, the banners and the videos.
 * Brand ids count up from 8301 in the order of `names`, and applications, banners and materials
 * refer to those ids as plain text. Reordering `names` therefore changes which brand they all
 * point to.
 */
import type { BrandAuthApplication, BrandPicture, BrandVideo, PublicBrand } from '@/uni_modules/zv-publicbrand/api'
import { enterprises } from '../../data/producers'
import { pick, rows } from '../../data/sample'
import { picture, sampleVideo } from '../../pictures/address'
import { daysAgo } from '../../time'

const names = ['澄溪禾芷', '云岭茶芽', '白鹭鲜蔬', '梅溪果香']

/**
 * The fourth brand has status 0, which keeps it out of the brand list, since that shows status 1
 * alone.
 */
export const brands: (PublicBrand & { status: number })[] = names.map((name, index) => ({
  id: String(8301 + index),
  name,
  logo: picture('emblem', `brand-${index}`, name.slice(-2)),
  intro: `<p><strong>${name}</strong>是澄溪市培育的区域公用品牌，由全市统一标准种植、统一检测、统一包装。</p><p><img src="${picture(pick(['field', 'tea', 'vegetable', 'apple'], index), `brand-${index}`)}"></p>`,
  applyRule:
    '一、申请主体须在本市登记注册，产地在规划区域内；\n二、近三年无农产品质量安全事故；\n三、通过审核后方可使用品牌名称、标识和统一包装，有效期两年。',
  status: index === 3 ? 0 : 1,
}))

/**
 * The brand's name is left out because it is looked up from `brandId` on reading; `subjectId` is
 * added to tell whose application it is. Ids leave ten places for each enterprise: the first has
 * 8400 to 8404, the second 8410. The first enterprise's five rows run through brands 8301, 8302,
 * 8303, 8301, 8302 with states 2, 1, 3, 4, 5, so its one granted brand is 8301.
 */
type StoredApplication = Omit<BrandAuthApplication, 'brandId_dictText'> & { subjectId: string }

/** One of each state for the first enterprise; the others may use the first brand. */
export const brandApplications: StoredApplication[] = enterprises.flatMap(
  ({ id: subjectId, enterpriseName, contacts, phone }, place) =>
    rows(place ? 1 : 5, (index) => ({
      id: `${8400 + place * 10 + index}`,
      subjectId,
      brandId: String(8301 + (index % 3)),
      subjectName: enterpriseName,
      licenseUrl: picture('document', `brand-${place}`, '营业执照'),
      area: String(60 + index * 45),
      linkman: contacts,
      phone,
      verificationCode: '',
      logo: picture('emblem', `brand-${index % 3}`, names[index % 3].slice(-2)),
      status: place ? 2 : [2, 1, 3, 4, 5][index],
      idea: !place && index === 2 ? '营业执照照片不清晰，请重新上传。' : undefined,
      createTime: daysAgo(20 + index * 30),
      expirtTime: index === 3 && !place ? daysAgo(12) : daysAgo(-700),
    })),
)

/**
 * Ids are given by position at the end, from 1 to 5. Targets are ids kept elsewhere: 8301 is a
 * brand, 8101 and 8103 are materials, and they have to change together.
 */
export const brandPictures: (BrandPicture & { id: string; position: string })[] = [
  {
    position: '3',
    url: picture('field', 'brand-home-1', '澄溪禾芷 自然馈赠'),
    jumpModule_dictText: '品牌详情页',
    jumpTarget: '8301',
  },
  {
    position: '3',
    url: picture('market', 'brand-home-2', '区域品牌展销周'),
    jumpModule_dictText: '内部咨询',
    jumpTarget: '10902',
  },
  {
    position: '3',
    url: picture('people', 'brand-home-3', '品牌授权企业风采'),
    jumpModule_dictText: '外部链接',
    jumpTarget: '',
  },
  {
    position: '2',
    url: picture('basket', 'brand-pack-1', '统一包装 统一标识'),
    jumpModule_dictText: '物料详情页',
    jumpTarget: '8101',
  },
  {
    position: '2',
    url: picture('shop', 'brand-pack-2', '新款礼盒上线'),
    jumpModule_dictText: '物料详情页',
    jumpTarget: '8103',
  },
].map((banner, index) => ({ ...banner, id: String(index + 1) }))

/**
 * Likes are kept as member ids plus a fixed number of others, so that a member's own like can be
 * switched; the total is worked out on reading. Row 3 has one id and 3 * 13 = 39 others, which
 * makes 40. The `?v=` number gives each row its own address for the same sample film.
 */
export const brandVideos: (Omit<BrandVideo, 'like' | 'likeCount'> & { likes: string[]; otherLikes: number })[] = rows(
  34,
  (index) => ({
    id: String(8501 + index),
    title: pick(['禾芷从育苗到餐桌', '云岭茶园的一天', '清晨的白鹭菜园', '品牌包装里的讲究', '授权企业这一年'], index),
    intro: `区域公用品牌系列短片第${index + 1}集。`,
    cover: picture(pick(['sprout', 'tea', 'vegetable', 'basket', 'people'], index), `video-${index}`),
    videoUrl: `${sampleVideo}?v=${index}`,
    playCount: 120 + ((index * 37) % 900),
    likes: index % 3 ? [] : ['102'],
    otherLikes: (index * 13) % 80,
    createTime: daysAgo(index * 3),
  }),
)
