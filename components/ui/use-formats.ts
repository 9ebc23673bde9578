/*
 * Binds the formatters of money and lengths to the user's settings, so that a caller passes only
 * the number. Money follows the app's regional settings; lengths follow the measurement
 * preferences and the language, which come from the localization.
 */
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { formatMeasurement } from '@/lib/localization/measurement';
import { formatMoney } from '@/lib/localization/region';

/** Money and lengths as the user has them written. */
export function useFormats() {
  const { regionalConfig } = useApp().settings;
  const { language, measurementPreferences } = useLocalization();
  return {
    money: (amount: number) => formatMoney(amount, regionalConfig),
    wholeMoney: (amount: number) =>
      formatMoney(amount, regionalConfig, { minimumFractionDigits: 0, maximumFractionDigits: 0 }),
    measure: (centimeters: number) => formatMeasurement(centimeters, measurementPreferences, language),
  };
}
