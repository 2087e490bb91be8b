/*
 * Routes the text of a scanned code. A text that carries a sign is looked up on the back end: a
 * blank code leads to the assigning page, a filled one to its web page. Without a sign the text's
 * beginning decides between a web page and a page of the app.
 */
import { areaConfig } from '@/api/areaConfig'
import { isOnScreen, openPage, topPage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { openWebPage } from '@/utils/webPage'
import { suyuanApi } from '../../../api'
import { readPrintedCode } from '../../../printedCode'

async function openTraceCode(sign: string) {
  const from = topPage.value
  const { result } = await $http.get(suyuanApi.scanQRCodeResult, { sign })
  // The request takes time; if the user has left the page the scan began on, nothing opens over
  // the new one.
  if (!result || !isOnScreen(from)) return
  if (result.isBlank) openPage('/uni_modules/app-suyuan/pages/tabPage/assignCode')
  else openWebPage(result.fillQrCodeUrl)
}

function openOwnPage(address: string) {
  // The route is what follows the first '/#/': 'x/#/pages/a' gives 'pages/a', opened as
  // '/pages/a'.
  const route = address.split('/#/')[1]
  if (route) openPage(`/${route}`)
  else $toast.showToast('非合法路径')
}

/** Opens what a scanned code stands for; a text that means nothing here changes nothing. */
export function openCode(text: string) {
  const { sign } = readPrintedCode(text)
  if (sign) return openTraceCode(sign)
  if (text.startsWith(areaConfig.provincialCodes)) openWebPage(text)
  else if (areaConfig.ownPages.some((start) => text.startsWith(start))) openOwnPage(text)
}
