/*
 * Visits the account and login screens, adding for two members the addresses that need a query.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/zv-account/', '/pages/login/'], {
  '13900000001': [
    '/uni_modules/zv-account/pages/richText?title=项目申报&position=1',
    '/uni_modules/zv-account/pages/cancelWriteOff?phone=13900000014',
  ],
  '13900000011': [
    '/uni_modules/zv-account/pages/subjectEnterStatus?title=审核中&message=由后台人员进行审核，审核通过会有信息提醒！',
  ],
})
