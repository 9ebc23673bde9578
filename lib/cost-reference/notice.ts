import type { RegionalConfig } from '@/lib/localization/types';

/** Of the text that asks for the consent. A decision counts only for the version that it answers: a new one asks again. */
export const COST_REFERENCE_NOTICE_VERSION = '2026-09-17-v1';

export const COST_REFERENCE_COUNTRY = 'MX';
export const COST_REFERENCE_CURRENCY = 'MXN';
export const COST_REFERENCE_TAX_TREATMENT = 'iva_included';

/** What the server waits for before it shows a reference. The notice promises both. */
export const COST_REFERENCE_MIN_CONTRIBUTIONS = 10;
export const COST_REFERENCE_MIN_AGE_DAYS = 90;

/** The references are Mexican and in pesos: nobody else is asked, and nobody else's prices count. */
export const isCostReferenceRegion = ({ countryCode, currencyCode }: RegionalConfig): boolean =>
  countryCode === COST_REFERENCE_COUNTRY && currencyCode === COST_REFERENCE_CURRENCY;
