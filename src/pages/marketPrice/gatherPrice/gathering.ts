/*
 * Runs the screen on which a gatherer enters a market's prices and reports them. The address
 * decides the kind of report; choosing a market, or opening a refused report, loads varieties into
 * `varieties`, and `prices` derives from these what is sent. Loaders share two pieces of state:
 * `choice` lets them drop answers that come too late, and `missing` remembers what has still to be
 * fetched before a report may go out. `submit` looks at `missing` first and only then hands over
 * to the form.
 */
import { computed, onBeforeMount, reactive, ref } from 'vue'
import { choices } from '@/components/describe'
import { useForm } from '@/mixins/useForm'
import { fromJson } from '@/platform/address'
import { showToast } from '@/platform/feedback'
import { goBack, isOnScreen, setTitle, usePage } from '@/platform/pages'
import { getDays } from '@/utils/DateUtil'
import { $http } from '@/utils/http'
import { ownInfo } from '@/utils/member'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'
import { marketPrice, type PriceReport, type PriceReportForm, type PriceVariety, type ReportedPrice } from '../api'
import { figures, type GatheredVariety, newEntries, pricesOf } from '../prices'

const tell = (icon: 'success' | 'error', title: string) => showToast({ icon, title, duration: 2000 })

/** A report of the day's prices, of an earlier day's, or of one that was refused. */
export function gathering() {
  const page = usePage()
  const { type, model } = page.query
  // A `type` in the address rules out a refused report; `model` isn't even parsed then.
  const refused = type ? undefined : fromJson<PriceReport>(model)
  if (type) setTitle('价格补报', page)

  // A refused report keeps its day, a late one starts without any so that the gatherer has to
  // choose, and an ordinary one takes today. A `type` of "1" becomes the number 1, no type at all
  // 0. `id` is left out entirely unless a refused report brings one.
  const report = reactive({
    marketId: refused?.marketId ?? '',
    collectionTime: refused?.collectionTime ?? (type ? '' : getDays(new Date(), 0, 1)[0]),
    escalationType: Number(refused?.escalationType ?? type ?? 0) as 0 | 1,
    userId: ownInfo().id ?? '',
    ...(refused?.id && { id: refused.id }),
  })

  const markets = choices(marketPrice.marketList, { collectorId: report.userId }, ({ id, name }) => ({
    value: id,
    text: name,
  }))
  /** A refused report keeps a market that the gatherer no longer has. */
  const marketId = computed(() => (markets.list.some(({ id }) => id === report.marketId) ? report.marketId : ''))
  /** The seven days before today. */
  const days = getDays(new Date(), 7, 1)
    .slice(0, 7)
    .map((day) => ({ value: day, text: day.replaceAll('-', '/') }))

  const varieties = ref<GatheredVariety[]>([])
  const offered = ref<PriceVariety[]>([])
  /** What is still to come: nothing is reported for want of an answer, nor less than a refused report held. */
  const missing = ref<'refused' | 'traded' | ''>(refused ? 'refused' : '')
  // Counts the choices of a market. A loader notes the number before it asks and compares it
  // afterwards: an answer asked for at 1 is dropped once a second choice has made it 2.
  let choice = 0

  const has = (id: string) => varieties.value.some((variety) => variety.id === id)

  // The loaders and `addVariety` all add through here, which keeps a variety from appearing twice;
  // a repeated one is dropped together with its prices.
  function append(variety: PriceVariety, prices?: ReportedPrice) {
    if (!has(variety.id)) varieties.value.push({ ...variety, entered: newEntries(prices) })
  }

  const detailOf = async (id: string) => (await $http.get(marketPrice.varietiesDetail, { id })).result
  // Keeps the order and length of `ids`, with `undefined` where a detail failed; `loadRefused`
  // matches details to rows by place.
  const detailsOf = (ids: string[]) => Promise.all(ids.map((id) => ifAnswered(detailOf(id))))

  /** What can be added to the report, once it has a market. */
  async function loadOffered() {
    // Asks only while nothing is offered, so a failed attempt can be repeated by calling again.
    if (!report.marketId || offered.value.length) return
    const question = choice
    const reply = await ifAnswered($http.get(marketPrice.getVarietiesTree))
    const found = recordsIn(reply?.result).flatMap(({ children = [] }) =>
      children.flatMap(({ varietiesList = [] }) => varietiesList),
    )
    if (question === choice) offered.value = found
  }

  /** Every choice of a market begins anew; what an earlier one asked for comes too late. */
  async function chooseMarket(id: string) {
    // Has to come before the loaders start, as they note the new number and answers to the earlier
    // choice no longer match.
    choice++
    report.marketId = id
    varieties.value = []
    offered.value = []
    void loadOffered()
    // Set before the request, so that a failure leaves a note of what to fetch. It also overrides
    // `refused`, since the rows of the refused report have just been dropped.
    missing.value = 'traded'
    await loadTraded()
  }

  async function loadTraded() {
    const question = choice
    const { result } = await $http.get(marketPrice.varietieslist, { marketId: report.marketId })
    const traded = recordsIn(result)
    const details = (await detailsOf(traded.map(({ id }) => id))).filter((detail) => detail !== undefined)
    if (question !== choice) return
    for (const detail of details) append(detail)
    // A market that trades nothing is complete, and one detail out of five is enough. If all five
    // fail, `traded` stays and `submit` tries again.
    if (details.length || !traded.length) missing.value = ''
  }

  async function addVariety(id: string) {
    if (has(id)) return tell('error', '该品种已存在')
    const question = choice
    // Two quick taps can both pass the check above while this waits; `append` checks once more.
    const detail = await detailOf(id)
    if (question === choice && detail) append(detail)
  }

  async function loadRefused() {
    const question = choice
    const { result } = await $http.get(marketPrice.varietiesInfo, { priceId: report.id })
    const rows = recordsIn<ReportedPrice>(result)
    const details = await detailsOf(rows.map(({ varietiesId }) => varietiesId))
    if (question !== choice) return
    // Where a detail failed, the row's own id, name and picture stand in, so no refused price is
    // lost for want of it.
    rows.forEach((row, place) => {
      const { varietiesId: id, varietiesName: name, imgUrl } = row
      append(details[place] ?? { id, name, imgUrl }, row)
    })
    missing.value = ''
  }

  const loadMissing = async () => {
    if (missing.value === 'refused') await loadRefused()
    if (missing.value === 'traded') await loadTraded()
  }

  const prices = computed(() => varieties.value.map(pricesOf))

  // `reactive` unwraps the refs but stays linked to them, so what is written into the form reaches
  // `varieties` and `missing` themselves.
  const form = useForm({
    form: reactive({ report, varieties, missing }),
    checks: [
      ({ report }) => !report.marketId && '请选择市场',
      ({ report }) => !report.collectionTime && '请选择时间',
      () =>
        figures.find(({ member, whenEmpty }) => whenEmpty && prices.value.some((price) => !price[member]))?.whenEmpty,
    ],
    warn: (fault) => tell('error', fault),
    save() {
      const sent: PriceReportForm = { ...report, varietiesPriceDTOList: prices.value }
      // A refused report is replaced under its `id` by PUT, any other is created by POST.
      return refused ? $http.put(marketPrice.rereportPrice, { ...sent }) : $http.post(marketPrice.report, { ...sent })
    },
    async finish() {
      tell('success', refused ? '重新上报成功' : '上报成功')
      // A refused one takes its detail and the history with it.
      if (isOnScreen(page)) await goBack(refused ? 3 : 1)
    },
  })
  // After a reload all of it may be there again, or what was on its way then is missing.
  onBeforeMount(() => {
    void loadOffered()
    void loadMissing()
  })
  const bringMissing = form.locked(loadMissing)

  // With something missing, a tap fetches it and sends nothing; reporting takes another tap.
  // `refused` blocks in any case, `traded` only while there are no varieties, so a gatherer who
  // has added one by hand can go on.
  const submit = () =>
    missing.value && (missing.value === 'refused' || !varieties.value.length) ? bringMissing() : form.submit()

  return {
    report,
    refused,
    markets,
    marketId,
    days,
    varieties,
    offered,
    loadOffered,
    chooseMarket,
    addVariety,
    submit,
    busy: form.busy,
  }
}
