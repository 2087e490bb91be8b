/*
 * Defines the application for a guarantee as three steps: the applicant, the business and the
 * request itself. For each step, begin gives the blank values, fields the questions for the
 * present answers, and open fills in what is already known or loads choices. Answers of all steps
 * are kept as strings under the names they are sent by, and beside derives further values for the
 * body from them. The last step starts with a sample choice that the loaded institutions and banks
 * replace.
 */
import { type Choice, type Choices, findRecord, numbered, use } from '@/components/describe'
import { fillIn } from '@/mixins/fillIn'
import { blankTexts } from '@/utils/object'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'
import { digitalFinanceApi } from '../api'
import { sampleInstitution } from '../config'
import { type Answers, type ChosenProduct, offer } from './answers'
import AreaField from './area-field.vue'
import { months, pick, pickName } from './fields'
import type { ApplicationKind } from './kind'
import { fillApplicant, ownFirm } from './known'

/* Choices are kept by their keys here. */

const marriages = [
  { value: '10', text: '已婚（无子女）' },
  { value: '11', text: '已婚（有子女）' },
  { value: '20', text: '未婚' },
  { value: '30', text: '离异/丧偶（无子女）' },
  { value: '31', text: '离异/丧偶（有子女）' },
]
const UNMARRIED = '20'

/**
 * Strings, because beside and open compare them with ===. A number 2 in place of '2' would make
 * beside send the enterprise's name and number for a person.
 */
const FIRM = '1'
const PERSON = '2'
const subjects = [
  { value: FIRM, text: '企业' },
  { value: PERSON, text: '个体' },
]

/**
 * Turns the values that numbered gives into strings, the form in which answers are kept.
 */
const keyed = (...names: string[]) => numbered(...names).list.map(({ text, value }) => ({ text, value: String(value) }))

const industries = keyed(
  '农产品初加工',
  '粮食种植',
  '重要、特色农产品种植',
  '其他畜牧业',
  '生猪养殖',
  '农产品流通',
  '渔业生产',
  '农资、农机、农技等农业社会化服务',
  '农业新业态',
  '农田建设',
  '其他农业项目',
)

/**
 * The list is cut at single spaces, so a unit's name cannot contain one.
 */
const units = keyed(...'平方米 亩 头 尾 只 羽 万元 千克 顷 条 件 个 间 克 辆 艘 台 箱 份 张 组 户'.split(' '))
/**
 * The index starts at 0, hence the added 1: keys run from '1' to '10', texts from 1年 to 10年.
 */
const years = Array.from({ length: 10 }, (_, year) => ({ value: String(year + 1), text: `${year + 1}年` }))

/** Offered until the institutions and banks are known. */
const samples: Choice[] = [{ value: '1', text: sampleInstitution }]

/**
 * The samples stand in only while nothing has been offered for the field. An empty list that was
 * offered counts as offered: it is not replaced by the samples, and standsIn is false. On the
 * review, pick looks the text up in the same list and shows the bare value if it is not there.
 */
const pickInstitution = (title: string, prop: string, { choices }: Answers, load: Choices['load']) =>
  pick(title, prop, choices[prop] ?? samples, { load, standsIn: !choices[prop] })

/**
 * Without a product it returns early and leaves the choices as they were. Each institution keeps
 * its maxMoney within the choice, because beside needs it when the application is sent.
 */
async function offerInstitutions(answers: Answers, { id }: ChosenProduct) {
  const product = await findRecord(digitalFinanceApi.getRnsureDetail, id)
  if (!product) return
  const institutions = recordsIn(product.collaborateBankList).map(
    ({ collaborateId, collaborateName, collaborateMaxMoney }) => ({
      value: collaborateId,
      text: collaborateName,
      maxMoney: collaborateMaxMoney,
    }),
  )
  // This also empties a collaborateId that is not in the new list: '1' picked from the samples is
  // cleared when only '7' is offered, and has to be chosen anew.
  offer(answers, 'collaborateId', institutions)
}

/**
 * Works like offerInstitutions, but the banks do not depend on the product.
 */
async function offerBanks(answers: Answers) {
  const { result } = await $http.post(digitalFinanceApi.getNewEnsureBankList)
  const banks = recordsIn(result).map(({ bankId, bankName }) => ({ value: bankId, text: bankName }))
  offer(answers, 'intendedBank', banks)
}

export const guarantee: ApplicationKind = {
  name: 'ensure',
  product: digitalFinanceApi.getRnsureDetail,
  apply: digitalFinanceApi.applyNewEnsure,
  records: '/uni_modules/zv-digitalfinance/pages/digital/myEnsure/myEnsureList',

  beside({ id, name }, body, steps) {
    // Index 2 is the request step, the one whose choices hold the institutions, so moving the
    // steps means changing it. Both ids are compared as strings, as one may be a number. If none
    // matches, the institution's name and maxMoney are sent as undefined.
    const institution = steps[2]?.choices.collaborateId?.find(
      ({ value }) => String(value) === String(body.collaborateId),
    )
    // Decides whose name and number stand for the customer: '2' takes those of the contact, every
    // other value those of the enterprise.
    const isPerson = body.straight === PERSON
    return {
      productId: id,
      product: name,
      collaborateName: institution?.text,
      collaborateMaxMoney: institution?.maxMoney,
      isAuth: true,
      lpIdcard: body.contactIdcard,
      lpName: body.contactName,
      lpTel: body.contactMobileNumber,
      tel: body.contactMobileNumber,
      customerName: isPerson ? body.contactName : body.contactEnterpriseName,
      certType: isPerson ? '0' : 'b',
      idNumber: isPerson ? body.contactIdcard : body.contactEnterpriseIdNumber,
    }
  },

  steps: [
    {
      title: '基本资料',
      // The exception to choices kept by key: idType is made with pickName, so its preset must be
      // the exact name of the single choice.
      begin: () => ({
        ...blankTexts('contactName', 'contactIdcard', 'area', 'address', 'contactMobileNumber', 'career'),
        ...blankTexts('maritalStatus', 'spouseName', 'spouseIdnumber'),
        idType: '身份证',
      }),
      fields: ({ values }) => [
        { title: '姓名', prop: 'contactName' },
        pickName('证件类型', 'idType', '身份证'),
        { title: '证件号码', prop: 'contactIdcard', test: 'identity' },
        {
          title: '经营地址',
          prop: 'area',
          control: use(AreaField),
          // The review lays this over the row's title and value, so the same control shows the
          // stored area but cannot change it.
          reads: () => ({ control: use(AreaField, { disabled: true }) }),
        },
        { title: '详细地址', prop: 'address' },
        { title: '联系方式', prop: 'contactMobileNumber', inputmode: 'tel', test: 'phone' },
        { title: '职业', prop: 'career' },
        pick('婚姻情况', 'maritalStatus', marriages),
        ...(values.maritalStatus && values.maritalStatus !== UNMARRIED
          ? ([
              { title: '配偶姓名', prop: 'spouseName' },
              { title: '配偶证件号码', prop: 'spouseIdnumber', test: 'identity' },
            ] as const)
          : []),
      ],
      open(answers, _, isNew) {
        const names = { name: 'contactName', number: 'contactIdcard', phone: 'contactMobileNumber' }
        // The names map each known detail to the field that takes it. Only a new step is filled,
        // so answers given earlier are left alone when the user returns.
        if (isNew) return fillApplicant(answers, names)
      },
    },
    {
      title: '经营信息',
      begin: () => ({
        ...blankTexts('straight', 'contactEnterpriseName', 'contactEnterpriseIdNumber', 'industry'),
        ...blankTexts('opScale', 'opScaleUnit', 'opExp', 'opProgram'),
      }),
      fields: () => [
        pick('主体类型', 'straight', subjects),
        { title: '企业名称', prop: 'contactEnterpriseName' },
        { title: '统一社会信用代码', prop: 'contactEnterpriseIdNumber' },
        pick('行业分类', 'industry', industries),
        { title: '经营规模', prop: 'opScale', inputmode: 'decimal', test: 'number' },
        pick('经营规模单位', 'opScaleUnit', units),
        pick('经营年限', 'opExp', years),
        { title: '主营业务', prop: 'opProgram' },
      ],
      async open({ values }) {
        const firm = await ownFirm()
        // The subject is read after the wait, so a choice made meanwhile counts. If it is already
        // a firm, the name and number entered for it are not touched.
        if (!firm || values.straight === FIRM) return
        fillIn(values, {
          straight: FIRM,
          contactEnterpriseName: firm.name,
          contactEnterpriseIdNumber: firm.number,
        })
      },
    },
    {
      title: '申请信息',
      // Each call makes a fresh object, which matters because offer writes into the values in
      // place.
      begin: () => blankTexts('collaborateId', 'intendedBank', 'applicationAmount', 'applicationTerm', 'loanUse'),
      fields: (answers, again) => [
        pickInstitution('意向机构', 'collaborateId', answers, again),
        pickInstitution('意向银行', 'intendedBank', answers, again),
        { title: '融资额度(元)', prop: 'applicationAmount', inputmode: 'decimal', test: 'number' },
        months('申请期限(月)', 'applicationTerm'),
        { title: '贷款用途', prop: 'loanUse' },
      ],
      // Both lists are asked for at the same time, since neither needs the other; each fills its
      // own field.
      open: (answers, product) =>
        Promise.all([offerInstitutions(answers, product), offerBanks(answers)].map(ifAnswered)),
    },
  ],
}
