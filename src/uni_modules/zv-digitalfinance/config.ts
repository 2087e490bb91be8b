import { setting, settings } from '@/api/config'

/** Where the map opens for an institution without a place. */
export const defaultPoint = {
  latitude: Number(setting('FINANCE_LATITUDE', '30')),
  longitude: Number(setting('FINANCE_LONGITUDE', '120')),
}

/** The companies by which insurance can be filtered, joined by ",". */
export const insurers = settings('INSURERS', '江澜农业保险公司,云岚财产保险公司')

/** Stands among the choices of a guarantee until its institutions and banks are known. */
export const sampleInstitution = setting('SAMPLE_INSTITUTION', '澄溪农村商业银行')

/** Whom members consult about agricultural projects, by chat account and by user id. */
export const expertChatAccount = setting('EXPERT_CHAT_ACCOUNT', '1015')
export const expertUserId = setting('EXPERT_USER_ID', '1015')

/** The news modules with the policies and with the projects made public. */
export const policyModule = setting('POLICY_MODULE', '1600456723009282049')
export const publicityModule = setting('PUBLICITY_MODULE', '1602561186169987074')
