import { computed, watch } from 'vue'
import { findRecord } from '@/components/describe'
import { answerTo } from '@/mixins/answer'
import { tapLock } from '@/mixins/tapLock'
import { isOnScreen, openPage, usePage } from '@/platform/pages'
import { getStorage } from '@/platform/storage'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { signInAgain } from '@/utils/reply'
import { digitalFinanceApi, type FinanceProduct } from '../api'
import { browseClock } from './browseClock'

interface Options {
  /** Answers the product by its id. */
  url: string
  /** How records of visits name this kind of product. */
  type: 'MONEY' | 'INSURANCE' | 'GUARANTEE'
  /** Takes the length of a visit. */
  durationUrl?: string
  /** Where the way to an application begins. */
  start: string
}

const applicants = ['WLW_ENT', 'farmer']
/** Nobody waits until his visit has been recorded. */
const quietly = { showLoading: false }

/** One product: each visit is recorded, and whoever grows something may apply. */
export function productScreen<Product extends FinanceProduct & { organizationId?: string }>(options: Options) {
  const { url, type, durationUrl, start } = options
  const page = usePage()
  const { id } = page.query

  const product = answerTo(() => findRecord<Product>(url, id))
  void product.ask()

  const isThere = computed(() => product.state === 'there')
  function noteVisit() {
    const { organizationId } = product.value!
    const visit = { productId: id, type, ...(type !== 'GUARANTEE' && { organizationId }) }
    void $http.post(digitalFinanceApi.addOrganBrowse, visit, null, { ...quietly, formData: true })
  }
  // Who goes back before it has come has visited nothing.
  watch(isThere, noteVisit, { once: true })
  if (durationUrl) browseClock(isThere, (duration) => $http.get(durationUrl, { id, duration }, null, quietly))

  const { locked, busy } = tapLock()
  const apply = locked(async () => {
    // A visitor may well be a grower.
    if (!getStorage('token')) return signInAgain({ token: '', page }, openPage)
    const { result } = await $http.get(digitalFinanceApi.getRoles)
    if (!isOnScreen(page)) return
    const mayApply = recordsIn(result).some(({ roleCode }) => applicants.includes(roleCode))
    if (mayApply) openPage(start, { query: { id: product.value?.id ?? id } })
    else $toast.showToast('您当前无资格进入')
  })

  return { product, apply, busy }
}
