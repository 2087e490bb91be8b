import type { BrandRequest, publicBrandApi } from '@/uni_modules/zv-publicbrand/api'
import { type Area, type Call, Refusal } from '../../call'
import { add, find, nameIn, page, queryById, remove, save } from '../../operations'
import { after } from '../../review'
import { mySubject } from '../../subject'
import { daysAgo, timeText } from '../../time'
import { brandApplications, brandPictures, brands, brandVideos } from './brands'
import { grantOf, review } from './grants'
import { materialApplications, materials } from './materials'

const reviewed = after(review)

const mayUse = (brandId: string, call: Call) => Boolean(grantOf(call.person?.enterpriseId, brandId, call))

/** What has been ordered of a material, refused orders left out. */
const ordered = (materialId: string, { rows }: Call) =>
  rows(materialApplications)
    .filter((one) => one.materialId === materialId && one.status !== '4')
    .reduce((sum, { applyCount }) => sum + Number(applyCount), 0)

const brandNames = { brandId: nameIn(brands) }
const withOrders = { more: ({ id }: { id: string }, call: Call) => ({ applyNum: ordered(id, call) }) }

const asked = (input: BrandRequest, call: Call) => ({
  subjectId: mySubject(call).id,
  logo: find(call.rows(brands), input.brandId).logo,
  status: 1,
  createTime: timeText(),
  expirtTime: daysAgo(-730),
})

/** An application that its enterprise may still change. */
function undecided(id: string, call: Call) {
  const application = find(call.rows(brandApplications), id)
  if (application.subjectId !== mySubject(call).id) throw new Refusal('没有操作权限')
  if (Number(application.status) !== 1) throw new Refusal('该申请已处理')
  return application
}

function likedBy({ likes, otherLikes }: (typeof brandVideos)[number], { person }: Call) {
  return { likeCount: likes.length + otherLikes, like: likes.includes(person?.id ?? '') }
}

export default {
  'GET ggpp/cxGgppBrand-api/list': page(brands, { where: ({ status }) => status === 1 }),
  'GET ggpp/cxGgppBrand-api/queryById': queryById(brands),
  'GET ggpp/cxGgppBrand-api/isApply': ({ brandId }: { brandId: string }, call) => mayUse(brandId, call),
  'GET ggpp/cxGgppImage-api/list': page(brandPictures),

  'POST ggpp/cxGgppAuth-api/apply': add(brandApplications, asked),
  'PUT ggpp/cxGgppAuth-api/update': (input: BrandRequest & { id: string }, call) => {
    undecided(input.id, call)
    return save(brandApplications, asked)(input, call)
  },
  'PUT ggpp/cxGgppAuth-api/repeal': ({ id }: { id: string }, call) => {
    undecided(id, call).status = 5
  },
  'GET ggpp/cxGgppAuth-api/queryById': queryById(brandApplications, { names: brandNames }),
  'GET ggpp/cxGgppAuth-api/getMy': reviewed(
    page(brandApplications, {
      mine: true,
      names: brandNames,
      filters: { name: ({ brandId }, wanted) => brands.find(({ id }) => id === brandId)?.name === wanted },
    }),
  ),
  'GET ggpp/cxGgppAuth-api/getSubjectList': (_, { me, rows }) => [
    ...new Set(rows(brandApplications).flatMap((one) => (one.subjectId === me.enterpriseId ? one.subjectName : []))),
  ],

  'GET ggpp/cxGgppMaterial-api/page': page(materials, { ...withOrders, search: ['name'] }),
  'GET ggpp/cxGgppMaterial-api/queryDetailById': queryById(materials, withOrders),
  'POST ggpp/cxGgppMaterialApply-api/apply': (
    input: { materialId: string; skuId: string; applyCount: number | string },
    call,
  ) => {
    const material = find(call.rows(materials), input.materialId)
    const sku = Object.values(material.priceData).find(({ id }) => id === input.skuId)
    const count = Number(input.applyCount)
    if (!mayUse(material.brandId, call)) throw new Refusal('暂无该品牌授权')
    if (!sku || !Number.isInteger(count) || count < 1 || count > sku.storage) throw new Refusal('库存不足')
    sku.storage -= count
    const { name: materialName, type } = material
    const more = { materialName, type, skuId_dictText: sku.propName, img: sku.img, status: '1' }
    add(materialApplications, () => ({ ...more, subjectId: mySubject(call).id }))(input, call)
  },
  'GET ggpp/cxGgppMaterialApply-api/listByMy': reviewed(page(materialApplications, { mine: true })),
  'GET ggpp/cxGgppMaterialApply-api/queryById': queryById(materialApplications),
  'POST ggpp/cxGgppMaterialApply-api/urge': (_, { me }) => void me,
  'DELETE ggpp/cxGgppMaterialApply-api/delete': (input, call) => {
    if (find(call.rows(materialApplications), input.id).status !== '4') throw new Refusal('只能删除已驳回的申请')
    remove(materialApplications)(input, call)
  },

  'GET ggpp/cxGgppVideo-api/page': page(brandVideos, { search: ['title'], more: likedBy }),
  'PUT ggpp/cxGgppVideo-api/like': ({ id }: { id: string }, { me, rows }) => {
    const video = find(rows(brandVideos), id)
    const others = video.likes.filter((member) => member !== me.id)
    video.likes = others.length < video.likes.length ? others : [...others, me.id]
  },
  'PUT ggpp/cxGgppVideo-api/addPlay': ({ id }: { id: string }, { rows }) =>
    void find(rows(brandVideos), id).playCount++,
} satisfies Area<typeof publicBrandApi>
