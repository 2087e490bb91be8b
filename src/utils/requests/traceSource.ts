/*
 * Binds back-end paths to functions that send their parameters by GET or as a JSON POST. The
 * address lookup differs: it goes through thirdRequest, which is handed the configured geocoder as
 * the base of the address.
 */
import { config } from '@/api/config'
import type { RequestData } from '@/platform/request'
import { thirdRequest } from '../request'
import { get, postJson } from './calls'

export const addAdvise = postJson('/source-api/addAdvise')
export const getSpecialtyGoods = get('/resourceNeed/specialtyInfo-api/queryById')
export const getUserScanRecord = get('/source-api/getUserScanRecord')
export const goodDetailById = get('/source-api/getGoodsById')
export const goodsById = get('/source-api/goodsList')
export const scanCode = postJson('/source-api/scanCode')
export const subjectById = get('/source-api/getCompanyById')

export const getAddress = (params?: RequestData) => thirdRequest(config.nationalGeocoder, '/geocoder', params, 'GET')
