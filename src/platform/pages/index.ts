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
export { placeOf } from './place'
export { forgetResults } from './results'
export { namePart, partName, takeResults, wayTo } from './ways'
