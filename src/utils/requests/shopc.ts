/*
 * Turns paths listed under shop into callable requests. The paths sit in the API module, while the
 * choice between get, postJson and postForm, and so how parameters travel, is made here.
 */
import { shop } from '@/api/modules/traceBatches'
import { get, postForm, postJson } from './calls'

export const addAdvise = postJson(shop.addAdvise)
export const addt = postForm(shop.addt)
export const getBatchInfo = get(shop.getBatchInfo)
export const getCompanyById = get(shop.getCompanyById)
export const getGoodsList = get(shop.getGoodsList)
export const getWorkerInfo = get(shop.getWorkerInfo)
export const login = postForm(shop.login)
export const saveWorkData = postForm(shop.saveWorkData)
export const scanCode = postJson(shop.scanCode)
export const sendSms = postForm(shop.sendSms)
export const workConf = get(shop.workConf)
