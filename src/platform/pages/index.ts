export { closeOnBack, leaveRoom, onBack } from './above'
export { onHide, onLoad, onReachBottom, onShow, onUnload, pageKey, reachedBottom, usePage } from './moments'
export {
  closePage,
  finishAt,
  forgetPages,
  goBack,
  interrupt,
  leavePage,
  type OpenOptions,
  openPage,
  relaunch,
  replacePage,
  retryPage,
  startPages,
  switchTab,
} from './navigation'
export { getPages, isOnScreen, livingPages, type Page, sceneChanges, setTitle, topPage } from './openPages'
export { beforeEveryLoad, learnScreens, prepareScreen } from './screens'
export { forgetResults } from './visits'
export { namePart, partName, placeOf, takeResults, wayTo } from './ways'
