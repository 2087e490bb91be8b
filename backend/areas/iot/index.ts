/*
 * Answers requests about bases, their weather, devices and warnings, and merges in the handlers
 * for irrigation, live pictures and roll film. Device counts and the watering state are worked out
 * for each request instead of being stored, so there is no second copy to keep in step.
 */
import type { wlw } from '@/uni_modules/app-IOT/api'
import { type Area, Refusal } from '../../call'
import { enterprises } from '../../data/producers'
import { changeOnce, edit, find, nameIn, page } from '../../operations'
import { mySubject } from '../../subject'
import { bases } from './bases'
import { devices } from './devices'
import { irrigation, statusOf } from './irrigation'
import { live } from './live'
import { rollFilm } from './rollFilm'
import { warnings } from './warnings'
import { weatherOf } from './weather'

const deviceNum = ({ id }: { id: string }) => devices.filter(({ baseId }) => baseId === id).length

export default {
  ...irrigation,
  ...live,
  ...rollFilm,

  'GET wlw/base/list': page(bases, {
    mine: true,
    search: ['name'],
    names: { subjectId: nameIn(enterprises, 'enterpriseName') },
    more: (base) => ({ deviceNum: deviceNum(base) }),
  }),
  // Here the enterprise is named where lists give its id.
  'GET wlw/base/detail': ({ id }: { id: string }, call) => {
    const base = find(call.rows(bases), id)
    return { ...base, deviceNum: deviceNum(base), subjectId: mySubject(call, base.subjectId).enterpriseName }
  },
  'GET wlw/base/getWeather': ({ id }: { id: string }, call) => {
    const base = find(call.rows(bases), id)
    mySubject(call, base.subjectId)
    // The base's place in the list, not its id, shifts the weather curves, so reordering the bases
    // changes the weather each one shows.
    return weatherOf(call.rows(bases).indexOf(base))
  },
  'GET wlw/base/getDevice': page(devices, {
    mine: true,
    more: (device, call) => ({ status: statusOf(device, call) }),
  }),

  'GET wlw/warn/list': page(warnings, { mine: true }),
  'PUT wlw/warn/edit': (sent: { id: string; name: string; phone: string; remark: string }, call) => {
    const { id, name, phone, remark } = sent
    const warning = find(call.rows(warnings), id)
    changeOnce(warning, call, () => {
      // The state is looked at before the edit, so the name, phone and method of whoever handled
      // the warning first are not overwritten by a later request.
      if (warning.state === 'handled') throw new Refusal('该预警已处理')
      edit(warnings)({ id, state: 'handled', handlerName: name, handlerPhone: phone, handleMethod: remark }, call)
    })
  },
} satisfies Area<typeof wlw>
