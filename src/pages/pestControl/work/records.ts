/** A worked field; `farmland` is its address, `village` what it is called. */
export interface Farmland {
  address: string
  /** In 亩. */
  area: string | number
  farmland: string
  village: string
}

/** A pest found on the fields, by its name. */
interface Risk {
  pestId: string
  /** 1 to 5 */
  level: number
  image: string
}

/** One active ingredient of the main drugs. */
export interface Drug {
  recipeName: string
  drugId: string
  shape: string
  content: string
  spec: string
  pack: string
  dosage: string | number
  amount: string | number
  /** The dose converted to the pure ingredient. */
  zbl: string
  image?: string
}

export interface HelpDrug {
  recipeName: string
  drugId: string
  content: string
  image?: string
}

/** What one side says about the other; the scores are given by half stars. */
export interface Rating {
  comment: string
  manner: number
  result: number
  workpieceRatio: number
}

/** What a farmer and a service worker agree on before the work. */
export interface Agreement {
  org: string
  principal: string
  phone: string
  owner: string
  ownerPhone: string
  plantType: string
  address: string
  /** In yuan per 亩. */
  cost: string
  /** The code from the farmer's phone. */
  code: string
  /** The holder's prevention code. */
  perventCode: string
}

/** One spraying job. The agreement creates it, and each step of the work form adds its part; pictures are joined by ",". */
export interface WorkRecord extends Omit<Agreement, 'code'> {
  id: string
  createTime: string
  updateTime: string

  town?: string
  /** Single and double cropping on the same fields. */
  isMix?: number
  farmlandStatus?: Farmland[]
  growStage?: string
  growStatus?: string
  growImage?: string
  riskDetail?: Risk[]

  drugDetail?: Drug[]
  helpDrugDetail?: HelpDrug[]
  dosageImage?: string

  mapPoint?: string
  uavTrack?: string
  workImage?: string
  workTime?: string
  temp?: string
  rain?: string
  wind?: string
  userTime?: string
  workArea?: string
  water?: string

  /** In yuan. */
  subsidy?: string | number
  illegalHint?: string
  feedback?: string
  farmlandComment?: Rating[]
  workerComment?: Rating[]
  farmlandCommentStatus?: boolean
}

/** A record as lists carry it, with its fields as JSON text. */
export interface WorkRow extends Pick<WorkRecord, 'id' | 'createTime' | 'plantType' | 'town' | 'workTime'> {
  farmerName: string
  town_dictText?: string
  farmlandStatus?: string
  farmlandCommentStatus?: boolean
}

/** A mixture that a worker keeps by its name: the entries of each member are joined by ",". */
export type Recipe = { id: string; /** 1 main drugs, 2 auxiliary agents */ type: '1' | '2'; name: string } & Partial<
  Record<Exclude<keyof Drug, 'recipeName'>, string>
>
