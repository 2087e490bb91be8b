import type { Rating } from './records'

interface Score {
  prop: Exclude<keyof Rating, 'comment'>
  name: string
  /** What the form calls it, where that is something else. */
  asked?: string
}

export interface Rater {
  /** Stands above the ratings in a record. */
  title: string
  source: 1 | 2
  scores: Score[]
  placeholder: string
}

// Both sides of a job rate each other.

export const farmerRater: Rater = {
  title: '用户评论',
  source: 1,
  scores: [
    { prop: 'manner', name: '服务态度' },
    { prop: 'result', name: '防控效果' },
    { prop: 'workpieceRatio', name: '服务效率', asked: '工作效率' },
  ],
  placeholder: '环境怎么样？服务态度怎么样？(谈谈你对本次作业的反馈吧)',
}

export const workerRater: Rater = {
  title: '防护人员评论',
  source: 2,
  scores: [
    { prop: 'manner', name: '配合度' },
    { prop: 'result', name: '信用度' },
    { prop: 'workpieceRatio', name: '态度' },
  ],
  placeholder: '这是对农户评价的回复',
}
