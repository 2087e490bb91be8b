import { setting } from '@/api/config'

/** Twelve digits; the city whose towns the reports offer. */
export const cityCode = setting('CITY_CODE', '380102000000')

/** The household whose jobs are shown to whoever names no prevention code. */
export const defaultPreventionCode = setting('PREVENTION_CODE', '3801020020240011301')

/** Where samples go for testing. */
export const testingSite = {
  联系人: setting('TESTING_CONTACT', '钱立春'),
  联系电话: setting('TESTING_PHONE', '0571-00012316'),
  所在地区: setting('TESTING_REGION', '云岚省澄溪市城北街道'),
  详细地址: setting('TESTING_ADDRESS', '农技路18号植保检疫站'),
}
