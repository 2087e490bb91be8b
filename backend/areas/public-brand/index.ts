/*
 * Handles brands, applications to use them, orders of brand materials, and videos. An application
 * starts at status 1, and once it stands at `GRANTED` the enterprise may order that brand's
 * materials, which takes pieces out of stock. Names, ordered totals and like counts are not stored
 * but added to rows as they are read. Application states are compared as numbers here, while order
 * states are text.
 */
import type { BrandRequest, publicBrandApi } from '@/uni_modules/zv-publicbrand/api'
import { type Area, type Call, Refusal } from '../../call'
import { add, changeOnce, edit, find, nameIn, page, queryById, remove } from '../../operations'
import { mySubject } from '../../subject'
import { daysAgo, timeText } from '../../time'
import { brandApplications, brandPictures, brands, brandVideos } from './brands'
import { grantOf } from './grants'
import { materialApplications, materials } from './materials'

/**
 * Without a signed-in person, or for a person without an enterprise, no application matches and
 * the answer is false.
 */
const mayUse = (brandId: string, call: Call) => Boolean(grantOf(call.person?.enterpriseId, brandId, call))

/** What has been ordered of a material, refused orders left out. */
const ordered = (materialId: string, { rows }: Call) =>
  rows(materialApplications)
    .filter((one) => one.materialId === materialId && one.status !== '4')
    .reduce((sum, { applyCount }) => sum + Number(applyCount), 0)

const brandNames = { brandId: nameIn(brands) }
/**
 * The total is summed from the orders at each read, so it follows new, refused and deleted orders
 * without being kept in step by hand.
 */
const withOrders = { more: ({ id }: { id: string }, call: Call) => ({ applyNum: ordered(id, call) }) }

/**
 * Sets what the applicant does not decide: the owner, the brand's logo, the waiting state and the
 * dates. The negative day count puts the end 730 days ahead, matching the two years stated in the
 * brands' rules.
 */
const asked = (input: BrandRequest, call: Call) => ({
  subjectId: mySubject(call).id,
  logo: find(call.rows(brands), input.brandId).logo,
  status: 1,
  createTime: timeText(),
  expirtTime: daysAgo(-730),
})

/** An enterprise may change its application until it is decided. */
function change(id: string, call: Call, how: (application: (typeof brandApplications)[number]) => void) {
  const application = find(call.rows(brandApplications), id)
  // Ownership is settled before anything is changed, so knowing another enterprise's application
  // id is not enough to edit or withdraw it.
  if (application.subjectId !== mySubject(call).id) throw new Refusal('没有操作权限')
  changeOnce(application, call, () => {
    // Status 1 is the waiting state. The test stands directly before `how`, so editing and
    // withdrawing share it, and a withdrawn application, at 5, can't be changed again.
    if (Number(application.status) !== 1) throw new Refusal('该申请已处理')
    how(application)
  })
}

/**
 * The count may arrive as text or number, so it is converted before it is compared or subtracted.
 */
interface Order {
  materialId: string
  skuId: string
  applyCount: number | string
}

/**
 * Returns the fields the order takes from the material rather than from the caller. The name, type
 * and picture are copied, so later changes to the material leave existing orders as they were.
 */
function takeFromStock({ materialId, skuId, applyCount }: Order, call: Call) {
  const { brandId, name, type, priceData } = find(call.rows(materials), materialId)
  const sku = Object.values(priceData).find(({ id }) => id === skuId)
  const count = Number(applyCount)
  if (!mayUse(brandId, call)) throw new Refusal('暂无该品牌授权')
  // `Number.isInteger` also turns away NaN, so a count such as `abc` or `2.5` is refused. With 40
  // in stock, 40 passes and 41 does not.
  if (!sku || !Number.isInteger(count) || count < 1 || count > sku.storage) throw new Refusal('库存不足')
  // Stock is reduced only after every check above has passed, so a refused order takes nothing. An
  // order of 15 from 40 leaves 25.
  sku.storage -= count
  return {
    materialName: name,
    type,
    skuId_dictText: sku.propName,
    img: sku.img,
    status: '1',
    subjectId: mySubject(call).id,
  }
}

/**
 * Turns the stored ids into what the viewer sees. A video liked by `102` with 39 others counts 40
 * for everybody, but only member 102 gets `like: true`.
 */
function likedBy({ likes, otherLikes }: (typeof brandVideos)[number], { person }: Call) {
  return { likeCount: likes.length + otherLikes, like: likes.includes(person?.id ?? '') }
}

export default {
  'GET ggpp/cxGgppBrand-api/list': page(brands, { where: ({ status }) => status === 1 }),
  'GET ggpp/cxGgppBrand-api/queryById': queryById(brands),
  'GET ggpp/cxGgppBrand-api/isApply': ({ brandId }: { brandId: string }, call) => mayUse(brandId, call),
  'GET ggpp/cxGgppImage-api/list': page(brandPictures),

  'POST ggpp/cxGgppAuth-api/apply': ({ verificationCode, ...application }: BrandRequest, call) =>
    add(brandApplications, asked)({ ...application, verificationCode }, call, application),
  'PUT ggpp/cxGgppAuth-api/update': (input: BrandRequest & { id: string }, call) =>
    change(input.id, call, () => edit(brandApplications)(input, call)),
  'PUT ggpp/cxGgppAuth-api/repeal': ({ id }: { id: string }, call) =>
    change(id, call, (application) => (application.status = 5)),
  'GET ggpp/cxGgppAuth-api/queryById': queryById(brandApplications, { names: brandNames }),
  'GET ggpp/cxGgppAuth-api/getMy': page(brandApplications, {
    mine: true,
    names: brandNames,
    filters: { name: ({ brandId }, wanted) => brands.find(({ id }) => id === brandId)?.name === wanted },
  }),
  'GET ggpp/cxGgppAuth-api/getSubjectList': (_, { me, rows }) => [
    ...new Set(rows(brandApplications).flatMap((one) => (one.subjectId === me.enterpriseId ? one.subjectName : []))),
  ],

  'GET ggpp/cxGgppMaterial-api/page': page(materials, { ...withOrders, search: ['name'] }),
  'GET ggpp/cxGgppMaterial-api/queryDetailById': queryById(materials, withOrders),
  'POST ggpp/cxGgppMaterialApply-api/apply': add(materialApplications, takeFromStock),
  'GET ggpp/cxGgppMaterialApply-api/listByMy': page(materialApplications, { mine: true }),
  'GET ggpp/cxGgppMaterialApply-api/queryById': queryById(materialApplications),
  'POST ggpp/cxGgppMaterialApply-api/urge': (_, { me }) => void me,
  'DELETE ggpp/cxGgppMaterialApply-api/delete': remove(materialApplications, ({ status }) => {
    // Status `4` is the refused state, which `ordered` skips, so deleting such a row leaves the
    // material's total unchanged.
    if (status !== '4') throw new Refusal('只能删除已驳回的申请')
  }),

  'GET ggpp/cxGgppVideo-api/page': page(brandVideos, { search: ['title'], more: likedBy }),
  'PUT ggpp/cxGgppVideo-api/like': ({ id }: { id: string }, { me, rows }) => {
    const video = find(rows(brandVideos), id)
    const others = video.likes.filter((member) => member !== me.id)
    // A shorter list means the member had liked the video, so this call takes the like back;
    // otherwise it adds one. Calling twice restores the first state, and an id is never added
    // twice.
    video.likes = others.length < video.likes.length ? others : [...others, me.id]
  },
  'PUT ggpp/cxGgppVideo-api/addPlay': ({ id }: { id: string }, { rows }) =>
    void find(rows(brandVideos), id).playCount++,
} satisfies Area<typeof publicBrandApi>
