import type { Path } from '@/api/path'
import type { RequestData } from '@/platform/request'
import { apiRequest } from '../request'

/** Functions that ask one path with the parameters they are given. */
export const get =
  <T>(path: Path<T>) =>
  (params?: RequestData) =>
    apiRequest(path, params, 'GET')
export const postJson =
  <T>(path: Path<T>) =>
  (params?: RequestData) =>
    apiRequest(path, params, 'POST')
export const postForm =
  <T>(path: Path<T>) =>
  (params?: RequestData) =>
    apiRequest(path, params, 'POST', 'query')
