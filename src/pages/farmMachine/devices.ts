import type { FarmMachineModel } from '@/api/modules/machinery'
import { openPage, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'

/** A model that the user wants, and how many of it. */
export interface WantedModel extends FarmMachineModel {
  needsNum: number
}

export const wanted = (model: FarmMachineModel): WantedModel => ({ ...model, needsNum: 1 })

/** The way from an owner's machines to the application, which answers a need if the user came from one. */
export function devicePicking() {
  const { needId } = usePage().query
  return {
    pick(userId: string, model: FarmMachineModel) {
      if (!model.freeNum) return $toast.showError('无空闲设备')
      const query = { userId, ...(needId && { needId }) }
      openPage('/pages/farmMachine/useApplicationDetail', { query }).emit('addOneDevice', model)
    },
    showModels: (userId: string) =>
      openPage('/pages/farmMachine/deviceUseApplication', { query: { userId, ...(needId && { needId }) } }),
  }
}
