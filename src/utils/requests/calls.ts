import type { RequestData } from '@/platform/request'
import { apiRequest } from '../request'

/** Functions that ask one path with the parameters they are given. */
export const get = (path: string) => (params?: RequestData) => apiRequest(path, params, 'GET')
export const postJson = (path: string) => (params?: RequestData) => apiRequest(path, params, 'POST')
export const postForm = (path: string) => (params?: RequestData) => apiRequest(path, params, 'POST', 'query')
