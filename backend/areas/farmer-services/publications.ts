/*
 * Builds the sample posts of members and strangers: auctions, leases, recruitments, job seekers
 * and workshops. For each kind, published supplies the shared part (id, place, phone, state,
 * views, owner) and the callback adds what is special to it. The index decides everything,
 * including the owner, so the same index means the same publisher in each table. The first ids lie
 * 100 apart because views are counted by id across all these tables; a table of more than 100 rows
 * would run into the next one's ids.
 */
import type {
  AuctionItem,
  JobSeeker,
  LeaseHouse,
  LeaseItem,
  RecruitPost,
  ReviewStatus,
  WorkshopPost,
} from '@/api/modules/farmerServices'
import { towns } from '../../data/region'
import { publisherOf } from '../../data/publishers'
import { owner, pick, placeNear, roughen, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo, dateIn } from '../../time'

interface Owned {
  /**
   * Compared with the signed-in member to tell whose post it is.
   */
  createBy: string
  status: ReviewStatus
  type?: string
}

/** What each member who can sign in has published, in this order; then comes one of somebody else's in each town. */
const states: ReviewStatus[] = ['pass', 'wait', 'pass', 'refuse']
/**
 * Four states times three rows make 12 posts of the members; row 12 is the first of somebody
 * else's.
 */
const own = states.length * 3
const count = own + towns.length

/**
 * Past the members' rows no owner is passed, which leaves the choice to publisherOf.
 */
const publisher = (index: number) => publisherOf(index, index < own ? owner(index) : undefined)

/**
 * Three rows in turn share a state: 0 to 2 pass, 3 to 5 wait, 6 to 8 pass, 9 to 11 are refused,
 * and from 12 on the lookup runs off the list and falls back to pass. The term with firstId shifts
 * the places, so 9100 starts at 0 and 9200 at 1. Views stay between 30 and 329, and a higher index
 * means an older post.
 */
function published(firstId: number, index: number) {
  const { createBy, phone } = publisher(index)
  return {
    id: String(firstId + index),
    ...placeNear(index * 2 + ((firstId / 100) % 7)),
    phone,
    status: states[Math.floor(index / 3)] ?? 'pass',
    previewCount: 30 + ((index * 47) % 300),
    createTime: daysAgo(index + 1),
    createBy,
  }
}

/** One, many, or none. */
const pictures = (kind: string, firstId: number, index: number) =>
  rows(pick([1, 9, 3, 0], index), (n) => picture(kind, `${firstId + index}-${n}`))

/**
 * Takes the first town whose name occurs in the address. The address must contain one, because the
 * assertion hides an undefined result from the compiler.
 */
const townOf = ({ address }: { address: string }) => towns.find((town) => address.includes(town))!

const lots = [
  ['紫茎禾芷种苗2万株', '1800', 'sprout'],
  ['二手旋耕机一台', '6500', 'tractor'],
  ['云岭高山茶30斤', '2400', 'tea'],
  ['连栋大棚钢架一批', '12000', 'greenhouse'],
  ['散养土鸡120只', '7200', 'livestock'],
  ['新米500公斤', '2900', 'rice'],
  ['植保无人机整机', '15800', 'drone'],
] as const

export const auctions: (AuctionItem & Owned)[] = rows(count, (index) => {
  const [productName, price, kind] = pick(lots, index)
  return {
    ...published(9100, index),
    productName,
    price,
    sender: publisher(index).name,
    images: pictures(kind, 9100, index),
    introduction: `${productName}，实物与图片一致，可到现场查看，成交后三日内自提。`,
    startTime: daysAgo(index + 1),
    endTime: `${dateIn(12 + index)} 00:00:00`,
  }
})

// Row 6 is in a block that has passed, so this irregular post does reach the hall.
roughen(auctions[6], { price: 15800, sender: null, introduction: null, endTime: null })

/** The kind of a lease that is a house. */
export const houseLease = '房屋租赁'

/**
 * A label to show, then the bounds as numbers. The last range is open upwards, hence no upper
 * bound.
 */
const rents = [
  ['1000以下', 0, 1000],
  ['1000-1500', 1000, 1500],
  ['1500-2000', 1500, 2000],
  ['2000-2500', 2000, 2500],
  ['2500', 2500, undefined],
] as const

const houses = ['近车站精装公寓', '农家小院整租', '园区旁员工宿舍', '临街商铺带仓库', '湖景两居室', '田园民宿套间']

const houseLeases: (LeaseHouse & Owned)[] = rows(count, (index) => {
  const [price, rentMin, rentMax] = pick(rents, index)
  const [houseType, toward] = [pick(['1室0厅1卫', '2室1厅1卫', '3室2厅2卫'], index), pick(['南', '东', '北'], index)]
  // Kept in a variable because townOf needs its address for the street as well.
  const offer = published(9200, index)
  return {
    ...offer,
    type: houseLease,
    title: pick(houses, index),
    space: String(45 + index * 9),
    houseType,
    toward,
    orientation: `${houseType}|${toward}`,
    floor: `${(index % 6) + 1}层/共6层`,
    price,
    rentMin,
    rentMax,
    images: pictures('house', 9200, index).join(),
    sender: publisher(index).name,
    street: townOf(offer),
    introduction: '采光好，家具家电齐全，拎包入住，可短租。',
  }
})

const items = [
  ['大型联合收割机', '3600', 'tractor'],
  ['闲置冷库200平', '5200', 'building'],
  ['晒谷场', '900', 'field'],
  ['育苗温室两座', '2800', 'greenhouse'],
] as const

/**
 * These rows have no rentMin, which is how the rent filter tells them from houses and turns to the
 * price. Eight rows stay below 12, so all belong to members.
 */
const itemLeases: (LeaseItem & Owned)[] = rows(8, (index) => {
  const [title, price, kind] = pick(items, index)
  const offer = published(9300, index)
  return {
    ...offer,
    type: '其他租赁',
    title: `${title}出租`,
    name: title,
    price,
    images: pictures(kind, 9300, index).join(),
    publisher: publisher(index).name,
    street: townOf(offer),
    introduction: `${title}，设施完好，按月起租。`,
  }
})

roughen(houseLeases[6], { price: 2000, space: 96, orientation: null, images: null, introduction: null })

/**
 * One table serves both kinds, so their ids must not overlap: houses count from 9200, other items
 * from 9300.
 */
export const leases: ((LeaseHouse | LeaseItem) & Owned)[] = [...houseLeases, ...itemLeases]

type Job = [title: string, salary: string, publisher: string]

/** The members' own. */
const ownJobs: Job[] = [
  ['周末采摘园帮工', '160元/天', '周晓芸'],
  ['禾芷基地采收工', '180-220元/天', '鹤源禾芷技术股份有限公司'],
  ['大棚番茄采摘帮工', '150-180元/天', '王建国'],
  ['节庆礼盒包装工', '140元/天', '周晓芸'],
  ['育苗大棚管理员', '5000-6500元/月', '鹤源禾芷技术股份有限公司'],
  ['禾芷移栽短工', '200元/天', '王建国'],
  ['家宴帮厨', '200元/天', '周晓芸'],
  ['水肥一体机操作员', '6000-8000元/月', '鹤源禾芷技术股份有限公司'],
  ['搭棚架帮手', '220元/天', '王建国'],
  ['农家小院保洁', '45元/小时', '周晓芸'],
  ['冷库理货员', '4500-6000元/月', '鹤源禾芷技术股份有限公司'],
  ['晒场翻晒工', '130元/天', '王建国'],
]

/**
 * Used from row 12 on, for posts that belong to no member.
 */
const jobs: Job[] = [
  ['冷链仓库分拣员', '4500-6000元/月', '远舟冷链物流有限公司'],
  ['植保无人机飞手', '8000-12000元/月', '澄溪市禾安植保专业合作社'],
  ['农产品主播', '5000-9000元/月', '青禾优选电子商务有限公司'],
  ['大棚种植技术员', '6000-8000元/月', '竹坞方家生态农场'],
]

export const recruits: (RecruitPost & Owned)[] = rows(count, (index) => {
  // This publisher is the job's own text and hides the function of that name inside the callback;
  // owner and phone still come from published. The members' jobs repeat their publishers every
  // three rows and must keep that order to agree with the owners.
  const [title, salaryRange, publisher] = pick(index < own ? ownJobs : jobs, index)
  return {
    ...published(9400, index),
    title,
    salaryRange,
    publisher,
    introduce: '包吃住，提供工作服和意外保险，本地村民优先，有经验者优先。',
  }
})

// The first post that is not a member's. It exists as long as there is at least one town.
roughen(recruits[own], {
  publisher: '云岚省澄溪市鹤源区白鹭镇下塘村紫茎禾芷标准化种植示范基地股份经济合作联合社',
  salaryRange: 6000,
  introduce: null,
})

export const seekers: (JobSeeker & Owned)[] = rows(count, (index) => {
  const { name, sex, birthday } = publisher(index)
  // Who looks for work several times says the same of himself.
  const person = index < own ? (index % 3) + 1 : index
  // For the members' rows person runs 1, 2, 3 and repeats, so rows 0, 3, 6 and 9 all read entry 1:
  // up to one year of experience and high school. Wanted salary and job state follow the index
  // instead and may differ between posts of one person.
  return {
    ...published(9500, index),
    realname: name,
    experience: pick(['', '一年以内', '二年', '三年', '五年及以上', '无'], person),
    education: pick(['初中', '高中', '大专', '本科'], person),
    salary: pick(['2000-4000', '4000-7000', '7000-10000', '20000', '面议'], index),
    sex,
    birthday,
    familyAddress: placeNear(index).address,
    introduction: '身体健康，吃苦耐劳，可随时到岗。',
    jobStatus: pick(['employmentWait', 'employmentIng'] as const, index),
  }
})

const crafts = [
  ['共富车间', '禾芷分拣包装'],
  ['手工编织社', '竹编工艺品'],
  ['妇女创业工坊', '茶叶精选'],
  ['来料加工点', '节庆灯饰'],
] as const

export const workshops: (WorkshopPost & Owned)[] = rows(count, (index) => {
  // The town in the publisher's name is read from this address, not from the row's own, which is
  // blank for every fifth row starting with 0.
  const offer = published(9600, index)
  const [kind, productType] = pick(crafts, index)
  return {
    ...offer,
    address: index % 5 ? offer.address : '',
    publisher: townOf(offer) + kind,
    productType,
    productCount: String(500 + index * 120),
    recruit: String(6 + (index % 10) * 2),
    description: '计件结算，时间灵活，可带料回家加工，适合留守妇女和老人。',
  }
})

roughen(seekers[6], { salary: 4500, birthday: null, experience: null, education: null })
// Count and places become numbers here, while other workshops hold them as strings.
roughen(workshops[6], { productCount: 1200, recruit: 18, description: null })
