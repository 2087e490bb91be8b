/*
 * Describes the shipping of batches as a list, an entry form and a detail page. In the form, the
 * chosen batches steer the rest: each choice rebuilds `batchDetail`, from which one group of
 * fields per batch is appended and which the last check goes through. Saving posts the ids and the
 * shares together. The detail page turns the stored record back into rows, with one section for
 * each batch.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import RegionField from '@/components/choose/region-field.vue'
import SeveralField from '@/components/choose/several-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import {
  type Choices,
  choices,
  detailOf,
  formOf,
  type FormRow,
  joined,
  listOf,
  textRows,
  use,
} from '@/components/describe'
import { isIncomplete } from '@/components/form/checks'
import { dictionary } from '@/mixins/dictMixin'
import { $http } from '@/utils/http'
import { noRepeat, textsOf, withUnit } from '@/utils/object'
import { type FlowRecord, suyuanApi } from '../../../api'
import { photos, recorded, recordFormMixin, timed } from '../../../recordFormMixin'

interface IssuedMaterial {
  materialId: string
  materialName: string
}

/**
 * Values of the `type` parameter by which the orders for packages and for labels are told apart.
 */
const PACKAGE = '2'
const LABEL = '1'

/** Materials of the regional brand that the enterprise has been given, each once however often it has ordered it. */
function issuedMaterials(type: string): Choices {
  // Fetches the orders as a single page, so no more than the first 10000 are taken into account.
  const orders = choices(
    'ggpp/cxGgppMaterialApply-api/listByMy',
    { pageNo: 1, pageSize: 10000, status: '3', type },
    ({ materialId, materialName }: IssuedMaterial) => ({ value: materialId, text: materialName }),
  )
  // `list` is a getter, so that repeats are removed from whatever has been loaded by the time it
  // is read. A plain property would be worked out once, here, and miss what `load` brings later.
  return {
    get list() {
      return noRepeat(orders.list, 'materialId')
    },
    load: orders.load,
  }
}

/**
 * Taken from the element type of `FlowRecord`, so that the form and the stored record keep the
 * same shape.
 */
type Share = FlowRecord['batchDetail'][number]

/** What one batch gave to the shipment. */
const shareField = (share: Share): FormRow<{ batchDetail: Share[] }> => ({
  title: `批次-${share.batchId}`,
  rows: [share],
  // Here `prop` names a field of the share, not of the whole form. `rows` holds the share itself
  // rather than a copy, so that what is entered ends up in `batchDetail` and is saved with it.
  infoList: () => [
    { title: '流通批次', value: share.batchId },
    { title: '销售数量(kg）', prop: 'sellWeight', inputmode: 'decimal' },
    { title: '流通金额(元）', prop: 'flowPrice', inputmode: 'decimal' },
  ],
})

export const circulation = {
  // The filters narrow the shipments by place, while `subjectId` is always part of the query.
  list() {
    const { subjectId, placeFields } = recordFormMixin()
    return listOf({
      url: suyuanApi.flowList,
      queryParam: { subjectId },
      filters: placeFields(),
      // A record without `batchDetail` gets a card without details. Each batch makes one entry,
      // and a comma follows all but the last: of three batches, the first two end in one.
      card: ({ id, flowTime, batchDetail = [] }) => ({
        id,
        time: flowTime,
        title: '流通记录',
        // A batch and its weight stay on one line.
        details: batchDetail.map(
          ({ batchId = '', sellWeight }, position) =>
            `${batchId} ${withUnit(sellWeight, 'kg')}${position < batchDetail.length - 1 ? ',' : ''}`,
        ),
      }),
      addUrl: './flowAdd',
      detailUrl: './flowDetail',
      firstPageOnly: true,
    })
  },

  form() {
    // The keys are the names under which `save` posts the values, and the `prop` of each field has
    // to match one of them.
    const form = reactive({
      flowTime: '',
      flowType: '',
      goodsId: '',
      plantType: '',
      pack: '',
      packCount: '',
      identifying: '',
      identifyingCount: '',
      area: '',
      address: '',
      batchId: '',
      batchDetail: [] as Share[],
      deliveryWay: '',
      warehouse: '',
      makeCargo: '',
      photo: '',
    })
    const { subjectId, getBatchList, flowProductDics } = recordFormMixin()
    const flowTypes = dictionary('source_flow_type')
    const deliveryWays = dictionary('source_delivery_way')
    const batches = getBatchList()
    // Without a `subjectId` the condition ends in nothing after "=", instead of the word
    // "undefined".
    const warehouses = dictionary(`cx_source_wearhouse,name,id,subject_id=${subjectId ?? ''}`)
    // Two separate sources, each with its own `load`; only the `type` differs.
    const packages = issuedMaterials(PACKAGE)
    const labels = issuedMaterials(LABEL)
    const goods = flowProductDics()
    const plantTypes = dictionary('source_production_type')

    /** Each chosen batch is asked for its share; a changed choice starts all of them anew. */
    function changeGroup() {
      // With batches A and B chosen there are two blank shares. Adding C makes three blank ones,
      // so amounts already entered for A and B have to be entered again.
      form.batchDetail = textsOf(form.batchId).map((batchId) => ({ batchId, flowPrice: '', sellWeight: '' }))
    }

    return formOf({
      ...recorded,
      form,
      // A function, so that the groups at its end follow `batchDetail` as it stands when the
      // fields are asked for: two chosen batches add two groups after the photo.
      infoList: () => [
        { title: '流通时间', prop: 'flowTime', control: use(TimeField) },
        { title: '流通类型', prop: 'flowType', control: use(PickField, { range: flowTypes }) },
        { title: '流通产品', prop: 'goodsId', control: use(PickField, { range: goods }) },
        { title: '种植类型', prop: 'plantType', control: use(PickField, { range: plantTypes }) },
        {
          title: '流通批次',
          prop: 'batchId',
          control: joined(use(SeveralField, { range: batches })),
          onChange: changeGroup,
        },
        { title: '使用包装名称', prop: 'pack', control: use(PickField, { range: packages }) },
        { title: '使用包装数量', prop: 'packCount', inputmode: 'decimal' },
        { title: '使用标识名称', prop: 'identifying', control: use(PickField, { range: labels }) },
        { title: '使用标识数量', prop: 'identifyingCount', inputmode: 'decimal' },
        { title: '物流配送方式', prop: 'deliveryWay', control: use(PickField, { range: deliveryWays }) },
        { title: '仓储渠道', prop: 'warehouse', control: use(PickField, { range: warehouses }) },
        { title: '接货方', prop: 'makeCargo' },
        { title: '销往地址', prop: 'area', control: use(RegionField) },
        { title: '具体地址', prop: 'address' },
        { title: '交易照片', prop: 'photo', control: photos() },
        ...form.batchDetail.map(shareField),
      ],
      checks: [
        timed('flowTime'),
        ['flowType', '流通类型不能为空'],
        ['goodsId', '流通产品不能为空'],
        ['plantType', '种植类型不能为空'],
        ['batchId', '流通批次不能为空'],
        ({ batchDetail }) => batchDetail.some(isIncomplete) && '批次详情不能为空',
      ],
      // `batchId` and `batchDetail` are both sent. They name the same batches because
      // `changeGroup` derives the second from the first, so any other code that sets `batchId`
      // must call it too.
      save: () => $http.post(suyuanApi.flowAdd, { ...form }),
    })
  },

  detail: () =>
    detailOf({
      url: suyuanApi.flowList,
      // A count that is 0 or missing is shown as empty text. The batches are numbered from 1 by
      // their position, and a record whose `batchDetail` is null or missing simply has no such
      // sections.
      formConfig: (record) => [
        ...textRows({
          流通编号: record.number,
          流通时间: record.flowTime,
          流通类型: record.flowType_dictText,
          流通批次: textsOf(record.batchId).join('\n'),
          流通产品: record.goodsId_dictText,
          种植类型: record.plantType_dictText,
          使用包装名称: record.pack_dictText,
          使用包装数量: record.packCount || '',
          使用标识名称: record.identifying_dictText,
          使用标识数量: record.identifyingCount || '',
          物流配送方式: record.deliveryWay_dictText,
          仓储渠道: record.warehouse_dictText,
          接货方: record.makeCargo,
          销往地址: record.area,
          具体地址: record.address,
        }),
        { title: '交易照片', pictures: record.photo },
        ...(record.batchDetail ?? []).map(({ batchId, sellWeight, flowPrice }, position) => ({
          title: `批次${position + 1}`,
          children: textRows({ 流通批次: batchId, '销售数量（kg）': sellWeight, '流通金额（元）': flowPrice }),
        })),
      ],
    }),
}
