/*
 * Describes the form for publishing an offer or a need of farm produce, and posts it. The type,
 * fixed when the form is made, decides the titles, whether the kind of business is asked, and what
 * counts as complete. Texts live in one reactive object and the coordinates of the address in a
 * second one; both are joined only when the form is saved.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import PlaceField from '@/components/choose/place-field.vue'
import { choicesOf, formOf, joined, use } from '@/components/describe'
import { isIncomplete } from '@/components/form/checks'
import { pictures } from '@/components/form/uploads'
import type { Place } from '@/platform/location'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { changongApi } from './api'

/** An offer names the kind of business, a need says how much. */
export function publishing(type: 'supply' | 'need') {
  const isOffer = type === 'supply'
  // A need has undefined for manageType, and the check below leaves that key out, so a field that
  // is not shown cannot block publishing.
  const form = reactive({
    ...blankTexts('name', 'price', 'spec', 'linkman', 'phone'),
    manageType: isOffer ? '' : undefined,
    ...blankTexts('address', 'image'),
  })
  const place = reactive({ latitude: '' as number | '', longitude: '' as number | '' })

  return formOf({
    form,
    beside: place,
    action: '发布',
    warn: $toast.showToast,
    infoList: () => [
      { title: '发布类型', value: isOffer ? '供应' : '需求' },
      { title: '农产品名称', prop: 'name' },
      { title: isOffer ? '价格' : '期望价格', prop: 'price' },
      { title: isOffer ? '发货规格' : '需求量', prop: 'spec' },
      { title: '联系人', prop: 'linkman' },
      { title: '联系电话', prop: 'phone', inputmode: 'tel' },
      ...(isOffer
        ? [
            {
              title: '经营类型',
              prop: 'manageType' as const,
              control: use(PickField, { range: choicesOf('企业', '合作社', '种植园区', '种植大户') }),
            },
          ]
        : []),
      {
        title: '收货地址',
        prop: 'address',
        control: use(PlaceField, { kept: 'address', placeholder: '请输入', typed: true }),
        // Called without a place, the default empties both coordinates, so those of an earlier
        // place do not stay beside a new address. Since ?? replaces only null and undefined, a
        // latitude of 0 is kept.
        onChange: ({ latitude, longitude }: Partial<Place> = {}) =>
          Object.assign(place, { latitude: latitude ?? '', longitude: longitude ?? '' }),
      },
      { title: '农产品图片', prop: 'image', control: joined(pictures(2)) },
    ],
    checks: [
      ({ manageType, ...asked }) => isIncomplete(isOffer ? { ...asked, manageType } : asked) && '请填写完整信息',
    ],
    // The address comes from form and its coordinates from place; type is added here because it is
    // no field of the form.
    save: () => $http.post(changongApi.addSupply, { ...form, type, ...place }),
    finish: ({ goBackAndRefreshPage }) => goBackAndRefreshPage('refresh', '发布成功'),
  })
}
