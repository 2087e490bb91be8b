import { setting } from '@/api/config'

export const brandConfig = {
  /** The news module of the brand, and the one that is shown without a choice. */
  newsModule: setting('BRAND_NEWS_MODULE', '1602491326987608065'),
  otherNewsModule: setting('BRAND_OTHER_NEWS_MODULE', '1496370779755597826'),
  /** Answers questions about packaging and labels. */
  servicePhone: setting('BRAND_SERVICE_PHONE', '0380-8652000'),
}
