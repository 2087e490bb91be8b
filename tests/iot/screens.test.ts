/*
 * Visits the screens of the IoT module and, as 13900000002, those that need a base id or a whole
 * record as JSON in their address.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/app-IOT/'], {
  '13900000002': [
    '/uni_modules/app-IOT/pages/baseDetail?id=5101',
    '/uni_modules/app-IOT/pages/earlyWarningRecord?baseId=5101',
    '/uni_modules/app-IOT/pages/earlyWarningDetail?item={"id":"5901","baseId":"5101","subjectId":"2001","warnValueStart":"15"}',
    '/uni_modules/app-IOT/pages/earlyWarningHandle?item={"id":"5901","baseId":"5101","subjectId":"2001","warnValueStart":"15"}',
    '/uni_modules/app-IOT/pages/deviceHistoryPlayback?baseInfo={"id":"5101","name":"一号基地"}',
  ],
})
