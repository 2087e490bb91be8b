import { computed, type Ref, ref } from 'vue'
import type { MaterialItem, PropGroup } from './api'

/** The choice of one label in each group of a material, and what is stocked of it. */
export function specification(material: Ref<MaterialItem | undefined>) {
  /** The chosen label of each group, "" for none. */
  const chosen = ref<string[]>([])

  const groups = computed(() => material.value?.propGroups ?? [])
  const choiceIn = (place: number) => chosen.value[place] ?? ''
  const choices = computed(() => groups.value.map((_, place) => choiceIn(place)))
  const isComplete = computed(() => choices.value.length > 0 && choices.value.every(Boolean))
  const sku = computed(() => (isComplete.value ? material.value?.priceData?.[choices.value.join()] : undefined))
  const localStorage = computed(() => Number(sku.value?.storage ?? 0))

  /** The labels of combinations that are sold out and hold all of these. */
  function soldOutWith(ids: string[]) {
    const keys = Object.entries(material.value?.priceData ?? {})
      .filter(([, { storage }]) => Number(storage) === 0)
      .map(([key]) => key.split(','))
    return new Set(keys.filter((key) => ids.every((id) => key.includes(id))).flat())
  }

  const disabled = computed(() => {
    const given = choices.value.filter(Boolean)
    const open = choices.value.length - given.length
    if (open > 1 || !given.length) return new Set<string>()
    const out = soldOutWith(open ? given : [])
    for (const id of given) out.delete(id)
    return out
  })

  function isDisabled(group: PropGroup, id: string) {
    const place = groups.value.indexOf(group)
    // With one group open only its own labels can be out of reach.
    return disabled.value.has(id) && (isComplete.value || !choiceIn(place))
  }

  function labelClick(group: PropGroup, id: string) {
    if (isDisabled(group, id)) return
    const place = groups.value.indexOf(group)
    chosen.value = choices.value.map((old, at) => (at === place ? (old === id ? '' : id) : old))
  }

  return {
    chosen,
    groups,
    sku,
    isComplete,
    localStorage,
    isDisabled,
    labelClick,
    isChosen: (group: PropGroup, id: string) => choiceIn(groups.value.indexOf(group)) === id,
  }
}
