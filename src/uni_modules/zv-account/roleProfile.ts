/*
 * Builds the rows of a profile screen from one role record and gives each changeable row the
 * action that saves it. The rows are computed from the record and the type, and taps or typing go
 * back through save or typeInto, so a changed record redraws the list. Pickers and the nickname
 * screen save one patch at once, while typed fields collect text first and save when the field is
 * left.
 */
import { computed, type MaybeRefOrGetter, toValue } from 'vue'
import { setUserInfo } from '@/mixins/appUtils'
import { ENTERPRISE, FARMER, type RoleInfo, roleRecord, type RoleType } from '@/mixins/roleRecord'
import { emitEvent } from '@/platform/events'
import { showActionSheet } from '@/platform/feedback'
import { placeChoice } from '@/platform/location'
import { previewImages } from '@/platform/media'
import { onUnload, wayTo } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { chooseAvatar } from './avatar'
import type { ProfileRow } from './components/profile-rows.vue'

/**
 * Keyed by bulkType: 1 shows 电商销售类主体, and a code outside 0 to 3 finds no text, so the row has
 * none.
 */
const enterpriseTypes: Record<string, string> = {
  0: '生产类主体',
  1: '电商销售类主体',
  2: '物流服务类主体',
  3: '加工类主体',
}

/**
 * The order matters, because changeMarriage takes the chosen position as index. The text itself is
 * what gets saved, and farmerRows compares with 已婚 literally, so the two must be changed together.
 */
const marriageType = ['未婚', '已婚'] as const

/** The rows of a farm's or an enterprise's profile. Who shows them elsewhere hears of changes when the screen closes. */
export function roleProfile(type: MaybeRefOrGetter<RoleType>) {
  const { record: roleInfo, type: typeInto, save, settled } = roleRecord(type)

  // The event waits for settled instead of going out at once; a listener that reads the record
  // anew could otherwise overtake a save that is still under way.
  onUnload(() => void settled().then(() => emitEvent('updateRoleInfo')))

  async function updateAvatar() {
    const picture = await chooseAvatar()
    // Farm rows show headPhoto and enterprise rows headPortrait, so one picture goes into both. A
    // cancelled choice gives no picture and saves nothing.
    if (picture) await save({ headPhoto: picture, headPortrait: picture })
  }

  async function rename({ farmerName }: Pick<RoleInfo, 'farmerName'>) {
    // Saving comes first: if it rejects, the next line is not reached and the nickname in the user
    // info stays as it was.
    await save({ farmerName })
    setUserInfo({ nickname: farmerName })
  }
  const askName = wayTo('/uni_modules/zv-account/pages/setNickname', { setNickName: rename })
  const setterNickName = () => askName().emit('farmerName', roleInfo.value?.farmerName)

  const addressClick = placeChoice(({ address }) => save({ farmerAddress: address }))

  async function changeMarriage() {
    const choice = await showActionSheet([...marriageType])
    // Compared with undefined because 0 is a real choice: 0 saves 未婚, which a plain truth test
    // would drop.
    if (choice !== undefined) await save({ maritalStatus: marriageType[choice] })
  }

  /** Enterprises may register without a licence. */
  function previewImg(photo: string | undefined) {
    if (photo) previewImages({ urls: [photo] })
    else $toast.showToast('暂无营业执照')
  }

  // A row for text typed in place: each input goes into the record under its key, and leaving the
  // field calls save without a patch, since the record already holds the text.
  const typed = (title: string, key: keyof RoleInfo, role: Partial<RoleInfo>): ProfileRow => ({
    title,
    text: role[key],
    typing: { type: (text) => typeInto({ [key]: text }), leave: () => save() },
  })

  const farmerRows = (role: Partial<RoleInfo>): ProfileRow[] => [
    { title: '修改头像', avatar: role.headPhoto ?? '', tap: updateAvatar },
    { title: '昵称', text: role.farmerName, tap: setterNickName },
    { title: '联系方式', text: role.phone },
    { title: '身份证号', text: role.documentNumber },
    { title: '住址', text: role.farmerAddress, tap: () => addressClick() },
    typed('详细地址', 'address', role),
    { title: '婚姻情况', text: role.maritalStatus, tap: changeMarriage },
    ...(role.maritalStatus === '已婚'
      ? [
          typed('配偶姓名', 'wifeName', role),
          typed('配偶联系方式', 'wifePhone', role),
          typed('配偶证件号码', 'wifeNumber', role),
        ].map((row) => ({ ...row, arrow: true }))
      : []),
  ]

  const enterpriseRows = (role: Partial<RoleInfo>): ProfileRow[] => [
    { title: '修改头像', avatar: role.headPortrait ?? '', tap: updateAvatar },
    { title: '统一社会信用代码', text: role.creditId },
    { title: '企业名称', text: role.enterpriseName },
    { title: '营业执照', text: '点击预览', look: 'link', arrow: false, tap: () => previewImg(role.photo) },
    { title: '企业类型', text: enterpriseTypes[role.bulkType ?? ''] },
    { title: '企业地址', text: role.enterpriseAddress },
    { title: '联系人', text: role.contacts },
    { title: '联系方式', text: role.phone },
  ]

  // Empty until the record is there, and also for a type that is neither farm nor enterprise.
  const rows = computed(() => {
    if (!roleInfo.value) return []
    if (toValue(type) === FARMER) return farmerRows(roleInfo.value)
    return toValue(type) === ENTERPRISE ? enterpriseRows(roleInfo.value) : []
  })

  return { roleInfo, rows }
}
