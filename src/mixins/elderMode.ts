/*
 * Holds the app's large-type flag and derives the text styles from it. A stored value, read at
 * every elderMode() call, or an 'isElder' event goes through setElder, which changes the flag and
 * the root element's class together. The computed styles then switch between two presets.
 */
import { computed, ref } from 'vue'
import { onEvent } from '@/platform/events'
import { getStorage } from '@/platform/storage'

type Preset = Record<string, string | number>

const bold = { 'font-family': 'PingFang-SC-Bold, PingFang-SC', 'font-weight': 'bold' }
const medium = { 'font-family': 'PingFangSC-Medium, PingFang SC' }

/**
 * The rest is spread last and would win over size and line: preset(18, 26) gives just 18px on a
 * 26px line.
 */
function preset(size: number, line: number, rest: Preset = {}): Preset {
  return { 'font-size': `${size}px`, 'line-height': `${line}px`, ...rest }
}

const normal = {
  htmlStyle: { img: 'width: 100%' } as Record<string, string>,
  headLineStyle: preset(20, 30, bold),
  titleStyle: preset(18, 26, bold),
  subheadStyle: preset(16, 24, { ...medium, 'font-weight': 600 }),
  contentStyle: preset(14, 20, { ...medium, 'font-weight': 400 }),
  captionStyle: preset(12, 16, { 'font-family': 'PingFangSC-Regular, PingFang SC', 'font-weight': 400 }),
}

/**
 * Typed after the normal preset, so that no style lacks its counterpart when the flag turns.
 */
const elder: typeof normal = {
  htmlStyle: { p: 'font-size: 20px !important; line-height: 28px', img: 'width: 100%' },
  headLineStyle: preset(30, 42, { 'font-weight': 'bold' }),
  titleStyle: preset(24, 34, { 'font-weight': 'bold' }),
  subheadStyle: preset(22, 30, { 'font-weight': 'bold' }),
  contentStyle: preset(20, 28, { 'font-weight': 'bold' }),
  captionStyle: preset(18, 26),
}

/** One flag for the whole app: every component follows the switch at once. */
const isElder = ref(false)
const presets = computed(() => (isElder.value ? elder : normal))
const styles = {
  htmlStyle: computed(() => presets.value.htmlStyle),
  headLineStyle: computed(() => presets.value.headLineStyle),
  titleStyle: computed(() => presets.value.titleStyle),
  subheadStyle: computed(() => presets.value.subheadStyle),
  contentStyle: computed(() => presets.value.contentStyle),
  captionStyle: computed(() => presets.value.captionStyle),
}

function setElder(on: boolean) {
  isElder.value = on
  document.documentElement.classList.toggle('elder', on)
}

onEvent<boolean>('isElder', setElder)

/** The elder (large type) flag and the text styles that follow it. */
export function elderMode() {
  // Only a stored true turns large type on; a missing value turns it off, even after an event had
  // set it.
  setElder(getStorage<boolean>('isElder') === true)
  return { isElder, ...styles }
}
