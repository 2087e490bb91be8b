/*
 * Serves market prices, the reports that gatherers send in, and market news. Averages are computed
 * on request from the variety, the market's place and the number of days back, while reports are
 * stored rows. A report enters with status 2; while it waits its sender may withdraw it, and once
 * it has status 3 it may be sent again, which puts it back to 2. Both ways of sending go through
 * refuseSecond and stored, so the same rules hold for new and repeated reports.
 */
import type { marketPrice, PriceReportForm } from '@/pages/marketPrice/api'
import { type Area, type Call, Refusal } from '../../call'
import { addOnce, changeOnce, find, list, page, pageOf, queryById, remove } from '../../operations'
import { newId } from '../../store'
import { timeText } from '../../time'
import { average, dayOf, inClass, marketNews, markets, reports, slides, tree, varieties } from './prices'

const variety = (id: string) => find(varieties, id)
/**
 * Prices are shifted by a market's place in the list, not by its id. An unknown id gives -1.
 */
const marketAt = (id: string) => markets.findIndex((market) => market.id === id)

/** "2024-3-5" as "2024-03-05". */
const fullDate = (date: string) =>
  date
    .split(/[-/]/)
    .map((part) => part.padStart(2, '0'))
    .join('-')

function stored(form: PriceReportForm) {
  // The list of prices is taken out of the form so that it is kept once, as prices, and not under
  // its old name as well.
  const { varietiesPriceDTOList, ...report } = form
  const prices = varietiesPriceDTOList.map((price) => {
    // Name and picture come from the list of varieties and replace whatever the form holds for
    // them.
    const { name: varietiesName, imgUrl } = variety(price.varietiesId)
    return { ...price, varietiesName, imgUrl }
  })
  // The undefined rejectReason matters when a refused report is sent again: Object.assign then
  // clears the old reason.
  return {
    ...report,
    collectionTime: fullDate(form.collectionTime),
    escalationTime: timeText(),
    escalationStatus: 2,
    prices,
    rejectReason: undefined,
  }
}

/** One report a day for a market; a refused one makes way. */
function refuseSecond({ marketId, collectionTime, id }: PriceReportForm, { me, rows }: Call) {
  // Stored dates are padded, so the sent one must be too: 2024-3-5 would otherwise not match
  // 2024-03-05 and a second report would get in.
  const isSame = (report: (typeof reports)[number]) =>
    report.createBy === me.id && report.marketId === marketId && report.collectionTime === fullDate(collectionTime)
  // The id comparison keeps a report that is sent again from clashing with itself.
  if (rows(reports).some((report) => report.id !== id && isSame(report) && report.escalationStatus !== 3)) {
    throw new Refusal('该市场当日价格已上报')
  }
}

function ownReport(id: string, { me, rows }: Call) {
  const report = find(rows(reports), id)
  // Reports of other people are refused even when their id is known, for looking at prices as well
  // as for sending again.
  if (report.createBy !== me.id) throw new Refusal('没有操作权限')
  return report
}

/** How many of a unit half a kilogram is. */
const inJin = { 克: 500, 斤: 1, 千克: 0.5, 吨: 0.0005 }

/** Five days, the newest first; what the gatherer has reported stands beside the market's average. */
function lastDays({ marketId, varietiesId }: { marketId: string; varietiesId: string }, { person, rows }: Call) {
  const [market, sold] = [marketAt(marketId), variety(varietiesId)]
  const reportedOn = (day: string) => {
    const report = rows(reports).find(
      (one) => one.createBy === person?.id && one.marketId === marketId && one.collectionTime === day,
    )
    const price = report?.prices.find((one) => one.varietiesId === varietiesId)
    // Both ends are brought to the price of half a kilogram before they are averaged: 12 for 千克 is
    // 6, and with a lowest price of 4 for 斤 the result is 5. It is undefined if that day has no
    // report or the report lacks this variety.
    return price && (price.maxPrice * inJin[price.maxPriceUnit] + price.minPrice * inJin[price.minPriceUnit]) / 2
  }
  return [1, 2, 3, 4, 5].map((ago) => {
    const day = dayOf(sold, market, ago)
    // A day without a reported price falls back to the market's average, so the two lines meet
    // there.
    const distribution = Math.round((reportedOn(day.collectionTime) ?? day.avgPrice) * 100) / 100
    // Both changes are measured against the market's average of the day before, also the change of
    // the gatherer's own price. With 3.40 before and 3.55 reported, distributionUpdown is 0.15.
    // riseAndFall replaces the fraction that dayOf gives with such a difference in money.
    const before = average(sold, market, ago + 1)
    const since = (price: number) => Math.round((price - before) * 100) / 100
    return {
      ...day,
      distribution,
      distributionUpdown: since(distribution),
      riseAndFall: since(day.avgPrice),
    }
  })
}

export default {
  'GET jgcj/cxJgcjMarket-api/list': () => markets,
  'GET jgcj/cxJgcjMarket-api/varietieslist': ({ marketId }: { marketId: string }) =>
    varieties.filter((_, index) => index % 3 !== marketAt(marketId)).slice(0, 4),
  'GET jgcj/cxJgcjMarket-api/commonVarietiesList': ({ classifyId }: { classifyId: string }) => inClass(classifyId),
  'GET jgcj/cxJgcjClassification-api/classifyAndVarietiesTree': () => tree,
  'GET jgcj/cxJgcjPriceManage-api/queryDetailById': queryById(varieties),
  'GET jgcj/cxJgcjVipMember-api/queryById': (_, { me }) => ({
    isVip: me.memberRoles.includes('jgcjVip'),
    isCollector: me.memberRoles.includes('jgcjPerson'),
  }),

  'POST jgcj/cxJgcjPriceManage-api/report': (form: PriceReportForm, call) => {
    addOnce(reports, call, () => {
      refuseSecond(form, call)
      // The id and the author are set last, so neither can be chosen by the form.
      return { ...stored(form), id: newId(), createBy: call.me.id }
    })
  },
  'PUT jgcj/cxJgcjPriceManage-api/againReport': (form: PriceReportForm, call) => {
    const report = ownReport(form.id!, call)
    changeOnce(report, call, () => {
      // Sending again sets the status to 2, so a further attempt with the same report stops here.
      if (report.escalationStatus !== 3) throw new Refusal('该上报已重新提交')
      refuseSecond(form, call)
      Object.assign(report, stored(form), { id: report.id })
    })
  },
  'DELETE jgcj/cxJgcjPriceManage-api/delete': remove(reports, ({ escalationStatus }) => {
    // Status 2 means that no review has taken place yet; after one the report has to stay.
    if (escalationStatus !== 2) throw new Refusal('该上报已审核，不能撤销')
  }),
  'GET jgcj/cxJgcjPriceManage-api/record': (input, call) => {
    // The filter gets an empty input, so what the client sends reaches pageOf alone.
    const own = list(reports, { mine: true })({}, call)
    return pageOf(
      own.map(({ prices, createBy, ...report }) => ({
        ...report,
        userId: createBy,
        marketName: find(markets, report.marketId).name,
        varietyNumber: prices.length,
      })),
      input,
    )
  },
  'GET jgcj/cxJgcjPriceManage-api/varietiesInfo': (
    { priceId, varietiesName = '' }: { priceId: string; varietiesName?: string },
    call,
  ) => ({
    records: ownReport(priceId, call)
      .prices.filter((price) => price.varietiesName.includes(varietiesName))
      .map((price) => ({
        ...price,
        distributionUpdown: Math.round(dayOf(variety(price.varietiesId), 0, 1).riseAndFall * 100),
      })),
  }),

  'GET jgcj/cxJgcjVarieties-api/varietiesPage': (input: { varietiesName?: string; pageNo?: number }) => {
    // Without a name the search text is empty, which every name includes, so all varieties are
    // found.
    const found = varieties.filter(({ name }) => name.includes(input.varietiesName ?? ''))
    const brief = (sold: (typeof varieties)[number]) => ({
      varietiesId: sold.id,
      varietiesName: sold.name,
      imgUrl: sold.imgUrl,
      introduction: sold.introduction,
      avgDistribution: average(sold, 0, 1),
    })
    return pageOf(found.map(brief), input)
  },
  'GET jgcj/cxJgcjVarieties-api/lastFiveDaysPrice': lastDays,
  'GET jgcj/cxJgcjVarieties-api/lastFivePriceAnalysis': lastDays,
  'GET jgcj/cxJgcjVarieties-api/lastFiveDaysPriceInfo': ({ varietiesId }: { varietiesId: string }) =>
    [1, 2, 3, 4, 5].map((ago) => dayOf(variety(varietiesId), 0, ago)),
  'GET jgcj/cxJgcjVarieties-api/priceTrendAnalysis': ({ varietiesId }: { varietiesId: string }) =>
    [7, 6, 5, 4, 3, 2, 1].map((ago) => {
      const { collectionTime, avgPrice: distribution } = dayOf(variety(varietiesId), 0, ago)
      // The forecast for a day is the average of the day after it; for yesterday, the last point,
      // that is today's average.
      const forecastPrice = average(variety(varietiesId), 0, ago - 1)
      // A fraction with four decimals: 4.10 forecast against 4.00 gives 0.025.
      const forecastDif = Math.round(((forecastPrice - distribution) / distribution) * 10_000) / 10_000
      return { collectionTime, distribution, forecastPrice, forecastDif }
    }),

  'GET jgcj/cxJgcjMessageManage-api/page': page(marketNews),
  'GET jgcj/cxJgcjMessageManage-api/list': (_, { rows }) =>
    slides.map((slide) => ({ ...find(rows(marketNews), slide.id), ...slide })),
  'GET jgcj/cxJgcjMessageManage-api/queryDetailById': queryById(marketNews),
  'PUT jgcj/cxJgcjMessageManage-api/viewAdd': ({ id }: { id: string }, { rows }) =>
    void find(rows(marketNews), id).views++,
} satisfies Area<typeof marketPrice>
