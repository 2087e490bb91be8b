/*
 * Describes the six kinds of records that a user can publish, so that lists can treat them alike.
 * A kind joins the card that draws a record with the addresses that list the user's own, delete
 * one, list the collected ones and show one in detail. `PublishedRecord` is the common ground of
 * the records, with most of its fields optional because the kinds differ.
 */
import type { Component } from 'vue'
import { type ReviewStatus, vavavor } from '@/api/modules/farmerServices'
import AuctionCard from '@/components/cards/auction-card.vue'
import IndustryCard from '@/components/cards/industry-card.vue'
import JobCard from '@/components/cards/job-card.vue'
import LeaseCard from '@/components/cards/lease-card.vue'
import RecruitCard from '@/components/cards/recruit-card.vue'
import WealthCard from '@/components/cards/wealth-card.vue'

/** What every kind of published record has, as far as these lists read it. */
export interface PublishedRecord {
  id: string
  /**
   * This and `reviewStatus` are both optional, so a reader has to reckon with either one being
   * absent.
   */
  status?: ReviewStatus
  reviewStatus?: ReviewStatus
  type?: string
  title?: string
  productName?: string
  realname?: string
  publisher?: string
}

/**
 * The addresses are plain strings and carry no type for the reply; whoever asks them has to name
 * the type of the records.
 */
export interface Kind {
  value: 'recruit' | 'job' | 'auction' | 'lease' | 'wealth' | 'chat'
  label: string
  card: Component
  /** The user's own records, and what deletes one of them. */
  published: string
  remove: string
  /** The records that the user collected; posts of the exchange aren't collected here. */
  collected?: string
  /**
   * The bare address of a screen; it holds no query and so doesn't say which record is meant.
   */
  detail: string
}

const farmerServices = '/uni_modules/app-vavavor/pages'

/**
 * `chat` is the one kind without `collected`, so a list of collected records has to pass it over.
 * A new kind needs its `value` in the union of `Kind` as well.
 */
export const kinds: Kind[] = [
  {
    value: 'recruit',
    label: '招聘信息',
    card: RecruitCard,
    published: vavavor.zpPublishPage,
    remove: vavavor.zpDel,
    collected: vavavor.zpStarPage,
    detail: `${farmerServices}/workBridge/recruitDetail`,
  },
  {
    value: 'job',
    label: '求职信息',
    card: JobCard,
    published: vavavor.qzPublishPage,
    remove: vavavor.qzDel,
    collected: vavavor.qzStarPage,
    detail: `${farmerServices}/workBridge/seekerDetail`,
  },
  {
    value: 'auction',
    label: '拍卖信息',
    card: AuctionCard,
    published: vavavor.auctionPublishPage,
    remove: vavavor.auctionDel,
    collected: vavavor.auctionCollectPage,
    detail: `${farmerServices}/inquiry/goodDetail`,
  },
  {
    value: 'lease',
    label: '租赁信息',
    card: LeaseCard,
    published: vavavor.leasePublishPage,
    remove: vavavor.leaseDel,
    collected: vavavor.leaseCollectPage,
    detail: `${farmerServices}/inquiry/leaseDetail`,
  },
  {
    value: 'wealth',
    label: '共富流动车间',
    card: WealthCard,
    published: vavavor.wealthPublishPage,
    remove: vavavor.wealthDel,
    collected: vavavor.wealthCollectPage,
    detail: `${farmerServices}/workBridge/wealthDetail`,
  },
  {
    value: 'chat',
    label: '产业交流',
    card: IndustryCard,
    published: vavavor.getNewsMyself,
    remove: vavavor.delNewsMyself,
    detail: `${farmerServices}/industry/chatDetail`,
  },
]
