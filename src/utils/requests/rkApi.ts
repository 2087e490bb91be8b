/*
 * Binds back-end paths to request functions: get and postForm each return a function that sends
 * its parameters to the path when called. The map lookups go to hosts from the configuration
 * instead, two through askMapService and one through thirdRequest.
 */
import { config } from '@/api/config'
import { request, type RequestData } from '@/platform/request'
import { thirdRequest } from '../request'
import { joinUrl } from '../UrlUtil'
import { get, postForm } from './calls'

export const GetpointApiPage = get('/inspection/point-api/page')
export const SaoMaGetId = get('/inspection/point-api/get-id')
export const detailApiAdd = postForm('/inspection/detail-api/add')
export const detailApiGetId = get('/warning/cmsExecuteDetail-api/queryById')
export const detailApiGetMy = postForm('/inspection/detail-api/get-my')
export const getRange = get('/inspection/detail-api/get-range')

/** The map service is none of the back end's: it gets no token. */
async function askMapService(path: string, params?: RequestData) {
  const reply = await request({ method: 'GET', url: joinUrl(config.amapService, path), data: params })
  return reply.data
}

/**
 * The caller's parameters are spread last, so a key among them replaces the configured one.
 */
export const amapGeocodeDistance = (params?: Record<string, unknown>) =>
  askMapService('/v3/distance', { key: config.AMapKey, ...params })
export const amapGeocodeRegeo = (params?: RequestData) => askMapService('/v3/geocode/regeo', params)
export const tmapGeocodeRegeo = (params?: RequestData) =>
  thirdRequest(config.tmapService, '/ws/geocoder/v1', params, 'GET')
