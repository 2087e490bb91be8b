/*
 * Builds the list, form and detail view for the simple kinds of field work, weeding and watering,
 * from a type and a name. The type goes into the saved record and into the page paths, while the
 * name goes into the titles: 'weed' and '除草' give './weedAdd' and '除草日期'.
 */
import { reactive } from 'vue'
import { detailOf, formOf } from '@/components/describe'
import { suyuanApi } from '../../api'
import { photos, recorded } from '../../recordFormMixin'
import { newWork, saveWork, workChecks, workFields, workList } from './fieldWork'

/** Work that a photo proves. */
function photoWork(type: 'weed' | 'water', name: string) {
  const timeTitle = `${name}日期`

  return {
    list: () => ({
      ...workList(type, `${name}记录`),
      addUrl: `./${type}Add`,
      detailUrl: `./${type}Detail`,
      firstPageOnly: true,
    }),

    form() {
      // newWork is spread into a new object, so each opened form starts with its own empty image.
      const form = reactive({ type, ...newWork, image: '' })
      const fields = workFields(timeTitle)
      return formOf({
        ...recorded,
        form,
        infoList: () => [...fields, { title: '图片', prop: 'image', control: photos() }],
        checks: [...workChecks, ['image', '图片未上传']],
        save: () => saveWork(form),
      })
    },

    detail: () =>
      detailOf({
        url: suyuanApi.produceList,
        formConfig: ({ handleDate, image }) => [
          { title: timeTitle, value: handleDate },
          { title: '图片', pictures: image },
        ],
      }),
  }
}

/**
 * Both are built once on import, but their list, form and detail are functions, so state arises
 * only when a page calls them.
 */
export const weeding = photoWork('weed', '除草')
export const watering = photoWork('water', '浇水')
