import type { CSSProperties } from 'vue'

/** What `zx-form-generator` reads of an item; a screen's items may hold more for its own controls. */
export interface FormFrame {
  /** An empty one leaves only the body of the item. */
  title: string
  /** Names the slots that fill the item; one of another type than those asked for draws its children alone. */
  type?: string
  /** Both follow the form unless the item decides for itself. */
  required?: boolean | null
  border?: boolean | null
  style?: CSSProperties
}

/** One field of a form, or one row of a detail. */
export interface FormConfigItem<Value = string, Choice = unknown> extends FormFrame {
  /** The record's field that the value goes to. */
  prop?: string
  key?: string
  value?: Value
  dics?: Choice[]
  zindex?: number
  children?: FormConfigItem<Value, Choice>[]
}

/** The notice in the middle of the screen. */
export interface FormInfo {
  isShow: boolean
  isSuccess: boolean
  text: string
}
