/*
 * Works out the present state of applications for machines from what is stored. Status and free
 * counts are derived at each request, never saved, so machines come free by themselves once an
 * application's end date has passed. `shown` joins an application with its provider and models for
 * the reader, and falls back to defaults where one of them isn't found.
 */
import type { ChosenDevice, DeviceUseApplication } from '@/api/modules/machinery'
import { type Call, Refusal } from '../../call'
import { find } from '../../operations'
import { producerName } from '../../subject'
import { dateIn } from '../../time'
import { deviceApplications, machineModels, machineOwners, type StoredApplication } from './machines'

export const chosenIn = ({ deviceChoose }: StoredApplication) => JSON.parse(deviceChoose) as ChosenDevice[]

/** 0 open, 1 withdrawn, 2 over and to be rated, 3 rated. */
export function statusOf({ withdrawn, evaluate, endTime }: StoredApplication) {
  // Withdrawal is tested first, so a withdrawn application stays 1 after its end date too.
  if (withdrawn) return 1
  if (evaluate) return 3
  // Dates compare as text, so an application still counts as open on its last day.
  return endTime < dateIn(0) ? 2 : 0
}

/** What is left of a model while others use it. */
export function freeNum(model: (typeof machineModels)[number], { rows }: Call) {
  const inUse = rows(deviceApplications)
    .filter((application) => statusOf(application) === 0)
    .flatMap(chosenIn)
    .filter(({ modelId }) => modelId === model.id)
  // Needed numbers may be text, hence the conversion. With a count of 4 and open applications for
  // 1 and 2, one is left; with a count of 0 and one in use the result is 0, not -1.
  return Math.max(model.count - inUse.reduce((sum, { needNum }) => sum + Number(needNum), 0), 0)
}

export function modelsOf(ownerId: string, call: Call) {
  const models = call.rows(machineModels).filter((model) => model.ownerId === ownerId)
  return models.map((model) => ({ ...model, freeNum: freeNum(model, call) }))
}

export function shown(application: StoredApplication, call: Call): DeviceUseApplication {
  const { rows } = call
  const provider = rows(machineOwners).find(({ id }) => id === application.provideUserId)
  return {
    ...application,
    status: statusOf(application),
    isisEvaluate: Boolean(application.evaluate),
    enterpriseName: producerName(application.provideUserId, call) ?? provider?.username ?? '',
    score: provider?.score ?? 5,
    briefIntroduction: provider?.introduction ?? '',
    deviceChoose: chosenIn(application).map((device) => {
      const model = rows(machineModels).find(({ id }) => id === device.modelId)
      return {
        ...device,
        imgUrl: model?.imgUrl ?? '',
        categoryName: model?.categoryName ?? '',
        intro: model?.describeInfo ?? '',
      }
    }),
  }
}

export function ownApplication(id: string, { me, rows }: Call) {
  const application = find(rows(deviceApplications), id)
  if (application.createBy !== me.id) throw new Refusal('没有操作权限')
  return application
}
