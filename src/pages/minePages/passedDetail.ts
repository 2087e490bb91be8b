import { type Ref, shallowRef } from 'vue'
import { usePage } from '@/platform/pages'

/** The record that the opener hands over, empty for a screen opened by its address. */
export function passedDetail<Row extends object>(): Ref<Partial<Row>> {
  const record = shallowRef<Partial<Row>>({})
  usePage().opener.on<Row>('passDetail', (passed) => (record.value = passed))
  return record
}
