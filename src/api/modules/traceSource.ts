/*
 * Turns fixed paths into ready-to-call requests about goods, their companies and scanned codes,
 * while address lookup goes through `thirdRequest` with its own base address.
 */
import type { RequestData } from '@/platform/request'
import { thirdRequest } from '@/utils/request'
import { get, postJson } from '../calls'
import { config } from '../config'

export const addAdvise = postJson('/source-api/addAdvise')
export const getSpecialtyGoods = get('/resourceNeed/specialtyInfo-api/queryById')
export const getUserScanRecord = get('/source-api/getUserScanRecord')
export const goodDetailById = get('/source-api/getGoodsById')
export const goodsById = get('/source-api/goodsList')
export const scanCode = postJson('/source-api/scanCode')
export const subjectById = get('/source-api/getCompanyById')

/**
 * `config.nationalGeocoder` is read at each call, whereas the requests above are built once on
 * import.
 */
export const getAddress = (params?: RequestData) => thirdRequest(config.nationalGeocoder, '/geocoder', params, 'GET')
