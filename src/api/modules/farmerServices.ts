/*
 * Gives the requests about auctions, leases, jobs, life services, broadcasts and industry
 * information their addresses, and describes the records that come back. A path is tied to its
 * answer's type where one is declared, so a screen that asks through `vavavor` knows what it gets.
 * Lists wrap in `PageResult` the record that a detail path gives alone, as `auctionPage` and
 * `auctionDetail` do with `AuctionItem`. The types are gone at run time, so they have to be
 * changed together with what the back end sends.
 */
import type { PageResult } from '@/api/types'
import { change, noChange, path } from '@/api/path'

/**
 * `path` takes the answer's type in a first call and the address in a second, because TypeScript
 * can't infer one type argument while another is written out. Entries that are plain strings name
 * no answer type. `zpDelete` and `zpDel` hold the same address, so a change to one has to be made
 * to the other.
 */
export const vavavor = {
  szInquiry: path<ThreeCapitalsRecord>()('vovi/cxVoviSzglCertificate-api/detail'),
  auctionAdd: 'vovi/cxSzglAuction-api/add',
  auctionCollectPage: path<PageResult<AuctionItem>>()('vovi/cxSzglAuction-api/collectionPage'),
  auctionDel: change('vovi/cxSzglAuction-api/delete'),
  auctionDetail: path<AuctionItem>()('vovi/cxSzglAuction-api/detail'),
  auctionPage: path<PageResult<AuctionItem>>()('vovi/cxSzglAuction-api/list'),
  auctionPublishPage: path<PageResult<AuctionItem>>()('vovi/cxSzglAuction-api/publishPage'),
  otherDetail: path<AnyLease>()('vovi/cxVoviSzglOhterLease-api/detail'),
  otherLease: 'vovi/cxVoviSzglOhterLease-api/add',
  leaseAdd: 'vovi/cxSzglLease-api/add',
  leaseCollectPage: 'vovi/cxSzglLease-api/collectionPage',
  leaseDel: change('vovi/cxSzglLease-api/delete'),
  leaseDetail: path<AnyLease>()('vovi/cxSzglLease-api/detail'),
  leasePage: path<PageResult<LeaseHouse>>()('vovi/cxSzglLease-api/list'),
  leasePublishPage: 'vovi/cxSzglLease-api/publishPage',
  employmentList: path<PageResult<ResidentEmployment>>()('vovi/cxVoviDgqEmployment-api/page'),
  employStatistics: path<EmploymentRate[]>()('vovi/cxVoviDgqEmployment-api/statistics'),
  zpAdd: 'vovi/cxVoviDgqRecruit-api/add',
  zpStarPage: path<PageResult<RecruitPost>>()('vovi/cxVoviDgqRecruit-api/collectionPage'),
  zpDelete: change('vovi/cxVoviDgqRecruit-api/delete'),
  zpJobDetail: path<RecruitPost>()('vovi/cxVoviDgqRecruit-api/detail'),
  zpArea: path<PageResult<RecruitPost>>()('vovi/cxVoviDgqRecruit-api/page'),
  zpPublishPage: path<PageResult<RecruitPost>>()('vovi/cxVoviDgqRecruit-api/publishPage'),
  qzAdd: 'vovi/cxVoviDgqJob-api/add',
  qzStarPage: path<PageResult<JobSeeker>>()('vovi/cxVoviDgqJob-api/collectionPage'),
  qzJobDetail: path<JobSeeker>()('vovi/cxVoviDgqJob-api/detail'),
  qzDel: change('vovi/cxVoviDgqJob-api/delete'),
  qzArea: path<PageResult<JobSeeker>>()('vovi/cxVoviDgqJob-api/page'),
  qzPublishPage: path<PageResult<JobSeeker>>()('vovi/cxVoviDgqJob-api/publishPage'),
  wealthPage: path<PageResult<WorkshopPost>>()('vovi/cxVoviDgqRichFarm-api/page'),
  wealthDetail: path<WorkshopPost>()('vovi/cxVoviDgqRichFarm-api/detail'),
  wealthDel: change('vovi/cxVoviDgqRichFarm-api/delete'),
  wealthRelease: 'vovi/cxVoviDgqRichFarm-api/add',
  wealthPublishPage: path<PageResult<WorkshopPost>>()('vovi/cxVoviDgqRichFarm-api/publishPage'),
  wealthCollectPage: path<PageResult<WorkshopPost>>()('vovi/cxVoviDgqRichFarm-api/collectionPage'),
  read: noChange('vovi/cxVoviUserOperation-api/read'),
  like: 'vovi/cxVoviUserOperation-api/like',
  cancelLike: 'vovi/cxVoviUserOperation-api/cancelLike',
  disgust: 'vovi/cxVoviUserOperation-api/disgust',
  cancelDisgust: 'vovi/cxVoviUserOperation-api/cancelDisgust',
  collect: 'vovi/cxVoviUserOperation-api/collect',
  cancelCollect: 'vovi/cxVoviUserOperation-api/cancelCollect',
  isLike: 'vovi/cxVoviUserOperation-api/isLike',
  isDisgust: 'vovi/cxVoviUserOperation-api/isDisgust',
  isCollect: noChange('vovi/cxVoviUserOperation-api/isCollected'),
  broadcastRandom: path<BroadcastItem[]>()('vovi/cxVoviGbjBroadcast-api/random'),
  broadcastDetail: path<BroadcastItem>()('vovi/cxVoviGbjBroadcast-api/detail'),
  broadcastPage: path<PageResult<BroadcastItem>>()('vovi/cxVoviGbjBroadcast-api/gbjList'),
  broadcastList: path<PageResult<BroadcastItem>>()('vovi/cxVoviGbjBroadcast-api/list'),
  policyList: path<PageResult<BroadcastItem>>()('vovi/cxVoviGbjBroadcast-api/policyList'),
  informationList: path<PageResult<BroadcastItem>>()('vovi/cxVoviGbjBroadcast-api/informationList'),
  broadcastSubscribe: 'vovi/cxVoviGbjBroadcast-api/subscribe',
  broadcastUnsubscribe: change('vovi/cxVoviGbjBroadcast-api/subscribeCancel'),
  broadcastSubscribeList: path<PageResult<BroadcastSubscription>>()('vovi/cxVoviGbjBroadcast-api/subscribeList'),
  industryList: path<PageResult<IndustryInfoItem>>()('vovi/cxVoviCyxxIndustry-api/list'),
  industryDetail: path<IndustryInfoItem>()('vovi/cxVoviCyxxIndustry-api/detail'),
  industryScreenList: path<string[]>()('vovi/cxVoviCyxxIndustry-api/screenList'),
  competingGoodsList: path<PageResult<CompetingProduct>>()('vovi/cxVoviCyxxIndustry-api/competingGoodsList'),
  competingGoodsDetail: path<CompetingProduct>()('vovi/cxVoviCyxxIndustry-api/competingGoodsDetail'),
  serveAdd: 'vovi/cxVoviFwtjService-api/add',
  serveDetail: path<LifeService>()('vovi/cxVoviFwtjService-api/detail'),
  serveLifePage: path<PageResult<LifeService>>()('vovi/cxVoviFwtjService-api/page'),
  servePublishPage: path<PageResult<LifeService>>()('vovi/cxVoviFwtjService-api/publishPage'),
  serveCancel: change('vovi/cxVoviFwtjService-api/cancel'),
  serveDetailApplyList: path<PageResult<ServiceApplication>>()('vovi/cxVoviFwtjService-api/detailApplyPage'),
  serveApply: 'vovi/cxVoviFwtjService-api/toApply',
  serveApplyPage: path<PageResult<ServiceApplication>>()('vovi/cxVoviFwtjService-api/applyPage'),
  serveApplyDetail: path<ServiceApplication>()('vovi/cxVoviFwtjService-api/applyDetail'),
  serveApplyAgree: change('vovi/cxVoviFwtjService-api/agree'),
  serveApplyRefuse: change('vovi/cxVoviFwtjService-api/refuse'),
  serveApplyRevoke: change('vovi/cxVoviFwtjService-api/revoke'),
  zpDel: change('vovi/cxVoviDgqRecruit-api/delete'),
  changeJobStatus: change('vovi/cxVoviDgqJob-api/changeJobStatus'),
  getNewsMyself: 'module/default/news/portal/news-api/news/pageNewsBriefForMyself',
  delNewsMyself: 'module/default/news/portal/news-api/news/del',
} as const

/**
 * In the development back end, the step that `publishing` adds turns "wait" into "pass" after half
 * a minute; it doesn't produce "refuse".
 */
export type ReviewStatus = 'wait' | 'pass' | 'refuse'

/** A chosen place: its address with the typed detail, and its position as decimal text. */
interface Place {
  address: string
  /**
   * Being text, it has to become a number before it is compared or reckoned with: as strings,
   * "9.5" is greater than "10.2".
   */
  lat: string
  lon: string
}

/**
 * What auctions, houses for lease, recruitment, job seekers and workshops have in common. A member
 * added here appears in all five, and through `LeaseHouse` as an optional one in `AnyLease`.
 */
interface Publication extends Place {
  id: string
  phone: string
  status: ReviewStatus
}

export interface AuctionItem extends Publication {
  productName: string
  sender: string
  price: string
  /**
   * A real array, whereas both kinds of lease join their addresses into one string; code that
   * shows either has to split the latter first.
   */
  images: string[]
  introduction: string
  startTime: string
  endTime: string
  previewCount: number
}

export interface LeaseHouse extends Publication {
  /** "房屋租赁" among the collected leases, "租房信息" in the lease hall. */
  type: string
  title: string
  space: string
  houseType: string
  /**
   * `orientation` repeats this and `houseType`: "两室一厅" and "南" give "两室一厅|南". Whoever changes one
   * of the parts has to write the joined text again.
   */
  toward: string
  /** `houseType`, "|" and `toward`. */
  orientation: string
  floor: string
  price: string
  rentMin: number
  /**
   * Where it is missing, a test such as `rent <= rentMax` is false for every rent, so a filter
   * needs a case of its own for that.
   */
  rentMax?: number
  /** Their addresses joined by ",". */
  images: string
  sender: string
  street: string
  introduction: string
  previewCount: number
}

/**
 * Extends `Place` and not `Publication`, so it has no review status. No path in the table answers
 * with it alone; it reaches the screens through `AnyLease`, where only `id` is certain.
 */
export interface LeaseItem extends Place {
  id: string
  title: string
  name: string
  price: string
  /** Their addresses joined by ",". */
  images: string
  /**
   * `LeaseHouse` has `sender` instead. In an `AnyLease` both are optional, so a screen has to look
   * for either.
   */
  publisher: string
  phone: string
  street: string
  introduction: string
  previewCount: number
}

/** A lease of either kind, each of which has some of the members. */
export type AnyLease = Pick<LeaseItem, 'id'> & Partial<Omit<LeaseHouse, 'type'> & LeaseItem>

export interface RecruitPost extends Publication {
  title: string
  publisher: string
  salaryRange: string
  /**
   * Auctions, leases, job seekers and services call theirs `introduction`, so a part shared
   * between them can't read one fixed name.
   */
  introduce: string
}

/**
 * Serves both `jobStatus` of a job seeker and `status` of an employed resident.
 */
export type JobStatus = 'employmentWait' | 'employmentIng'

/**
 * Without `address` this no longer fits where a `Place` is asked for, although `lat` and `lon`
 * remain; the address in words is `familyAddress`.
 */
export interface JobSeeker extends Omit<Publication, 'address'> {
  realname: string
  experience: string
  education: string
  salary: string
  /**
   * Words, where `UserInfo` has numbers: 1 becomes "男" and 2 becomes "女", while "未知" has no number
   * there.
   */
  sex?: '男' | '女' | '未知'
  birthday: string
  familyAddress: string
  introduction: string
  /**
   * Independent of the inherited `status`, which tells how the review of the entry stands.
   */
  jobStatus: JobStatus
}

export interface WorkshopPost extends Publication {
  publisher: string
  productType: string
  /**
   * Adding two of these as they are joins their digits: "2" and "3" give "23".
   */
  productCount: string
  recruit: string
  description: string
}

/** What the land and house register holds about a person. */
export interface ThreeCapitalsRecord {
  realname: string
  sex: string
  birthday: string
  idCard: string
  phone: string
  landInformation: string
  houseSite: string
  equityInfo: string
}

export interface ResidentEmployment {
  realname: string
  birthday: string
  phone: string
  city: string
  /**
   * Holds a `JobStatus` here, unlike the `status` of a publication, so a label table for reviews
   * doesn't fit.
   */
  status: JobStatus
  frequency: number
}

/**
 * `employStatistics` answers with a bare array of these, not with a page. A chart in percent has
 * to multiply `value` by 100, so that 0.85 shows as 85.
 */
export interface EmploymentRate {
  date: string
  /** A fraction: 0.5 is half. */
  value: number
}

/** The kinds of records that users can like, dislike and collect. */
export type ReactionType = 'AUCTION' | 'LEASE' | 'RECRUIT' | 'JOB' | 'richWorkshop'

/**
 * Not a `Publication`: the phone is `contactPhone` and the state is `upStatus`, so code written
 * for publications can't take it.
 */
export interface LifeService extends Place {
  id: string
  contactName: string
  contactPhone: string
  category: string
  introduction: string
  price: string
  images: string[]
  createTime: string
  upStatus: 'upIng' | 'cancelDown' | 'endDown' | 'platformDown' | 'applyWait'
}

/**
 * Members that begin with `service` describe the service applied for, so a list can show it
 * without asking for each one: `category` of `LifeService` is `serviceCategory` here. `serviceId`
 * names the service itself.
 */
export interface ServiceApplication extends Place {
  id: string
  serviceId: string
  name: string
  phone: string
  startTime: string
  endTime: string
  status: 'applyWait' | 'applyOk' | 'inService' | 'serviceEnd' | 'revoke' | 'refuse'
  /**
   * Shares only "refuse" with `status`; "wait" and "accept" stand here where the other has
   * "applyWait" and "applyOk", so the two can't be compared directly.
   */
  acceptStatus: 'wait' | 'accept' | 'refuse'
  serviceCategory: string
  serviceContactName: string
  serviceContactPhone: string
  serviceImages: string[]
  serviceIntroduction: string
  servicePrice: string
}

/** What the broadcast station pushes: notices, highlights, recommended, policy and information items. */
export interface BroadcastItem {
  /**
   * The only member that is certain, since one type covers every kind of item. A screen has to try
   * `title` and then `name` for the headline, and `richText` and then `content` for the body.
   */
  id: string
  title?: string
  /** The headline of a policy. */
  name?: string
  brief?: string
  /**
   * `[cover].flat()` makes a list of either form: "a.jpg" and ["a.jpg"] both give ["a.jpg"]. A
   * missing cover gives [undefined], which has to be filtered out.
   */
  cover?: string | string[]
  multiLabel?: string[]
  moduleName?: string
  moduleId?: string
  classificationId?: string
  createTime?: string
  updateTime?: string
  previewCount?: number
  readNum?: number
  /** HTML of a notice. */
  richText?: string
  /** HTML of every other item. */
  content?: string
  source?: string
  publishName?: string
  publishTime?: string
}

/** An item as a list hands it to the screen that shows it. */
export type PushedItem = Partial<BroadcastItem> & { mType?: 'random' | 'policy' | 'information' }

export interface BroadcastSubscription {
  module: string
}

export interface IndustryInfoItem {
  id: string
  title: string
  category: string
  address: string
  cityCode: string
  contactName: string
  contactPhone: string
  /**
   * Means little without `priceUnit`, as `stock` and `yield` do without theirs; two items can be
   * compared only where their units agree.
   */
  price: string
  priceUnit: string
  stock: string
  stockUnit: string
  yield: string
  yieldUnit: string
  images: string[]
  introduction: string
}

export interface CompetingProduct {
  id: string
  productName: string
  brand: string
  /**
   * Plain text, not the `Place` type with its position.
   */
  place: string
  type: string
  packingSpecification: string
  netContent: string
  dosageForm?: string
  introduce: string
}
