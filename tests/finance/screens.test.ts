/*
 * Lists the addresses of the finance module that visitScreens is to go through, grouped by the
 * phone number they belong to. The tests themselves come from that helper; here is only the data,
 * and the top-level await holds the module until the helper is done.
 */
import { visitScreens } from '../support/visits'

// Each address carries the query its screen reads, and the forms differ: some take id and name
// apart, others one idName holding both as JSON. A new entry has to follow the form of its screen.
// The ids go by kind, as 21001 for a loan, 22001 for an insurance and 23001 for a guarantee.
await visitScreens(['/uni_modules/zv-digitalfinance/'], {
  '13900000002': [
    '/uni_modules/zv-digitalfinance/pages/digital/loans/loansDetail?id=21001',
    '/uni_modules/zv-digitalfinance/pages/digital/loans/loansStartAuth?id=21001',
    '/uni_modules/zv-digitalfinance/pages/digital/loans/loansAuthBook?id=21001&name=禾芷种植贷',
    '/uni_modules/zv-digitalfinance/pages/digital/loans/loansFillInfoFst?idName={"id":"21001","name":"禾芷种植贷"}',
    '/uni_modules/zv-digitalfinance/pages/digital/insure/insureStartAuth?id=22001',
    '/uni_modules/zv-digitalfinance/pages/digital/insure/insureAuthBook?idName={"id":"22001","name":"禾芷种植成本保险"}',
    '/uni_modules/zv-digitalfinance/pages/digital/insure/insureFillInfoFst?idName={"id":"22001","name":"禾芷种植成本保险"}',
    '/uni_modules/zv-digitalfinance/pages/digital/ensure/ensureStartAuth?id=23001',
    '/uni_modules/zv-digitalfinance/pages/digital/ensure/ensureAuthBook?idName={"id":"23001","name":"政银担惠农保"}',
    '/uni_modules/zv-digitalfinance/pages/digital/ensure/ensureFillInfoFst?idName={"id":"23001","name":"政银担惠农保"}',
    '/uni_modules/zv-digitalfinance/pages/digital/organ/organDetail?id=20002',
    '/uni_modules/zv-digitalfinance/pages/digital/myEnsure/myEnsureDetail?status=拒绝担保&id=27113',
    '/uni_modules/zv-digitalfinance/pages/digital/myLoans/myLoansDetail?status=申请中&id=25101',
    '/uni_modules/zv-digitalfinance/pages/digital/myInsure/myInsureDetail?status=申请中&id=26101',
    '/uni_modules/zv-digitalfinance/pages/digital/organEnter/enterStatus?title=提交成功&message=请等待审核',
  ],
  '13900000001': [
    '/uni_modules/zv-digitalfinance/pages/digital/insure/insureDetail?id=22001',
    '/uni_modules/zv-digitalfinance/pages/digital/ensure/ensureDetail?id=23001',
    '/uni_modules/zv-digitalfinance/pages/project/detail?id=10601',
    '/uni_modules/zv-digitalfinance/pages/project/question?title=禾芷种植保险保费财政补贴七成',
  ],
})
