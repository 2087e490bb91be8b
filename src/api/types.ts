/** What the back end answers to every request. */
export interface ApiResponse<T = unknown> {
  success: boolean
  code: number
  message: string
  /** Missing wherever the back end has left it empty. */
  result?: T
  timestamp: number
}

export interface PageResult<T> {
  records: T[]
  total: number
  current: number
  pages: number
}

export interface DictItem {
  value: string
  text: string
  title?: string
}
