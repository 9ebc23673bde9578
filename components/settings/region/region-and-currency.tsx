/*
 * Offers two rows of chips, one for the country and one for the currency, above a preview of a
 * sample amount. Both rows read the same drafted region and write back to it, so a tap shows in
 * the chips and in the preview before anything is saved.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Chips } from '@/components/ui/choices';
import { HeadedGroup } from '@/components/ui/headed-group';
import {
  formatMoney,
  REGIONAL_COUNTRIES,
  REGIONAL_CURRENCIES,
  regionalConfigForCountry,
  regionalConfigForCurrency,
} from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { useDraftRegion } from '../settings-draft';

/**
 * Built once, when the module loads. The flag is part of the visible label, while `spokenLabel`
 * leaves it out so that it isn't read aloud.
 */
const COUNTRIES = REGIONAL_COUNTRIES.map(({ code, label, flag }) => ({
  value: code,
  label: `${flag} ${label}`,
  spokenLabel: label,
}));

/**
 * The code is both the stored value and the visible text, so these chips need no translation.
 */
const CURRENCIES = REGIONAL_CURRENCIES.map(({ code }) => ({ value: code, label: code }));

/** How money is written. It waits for the save button and converts no amount. */
export function RegionAndCurrencySection() {
  // The saved region with the drafted choices over it. Both handlers hand back a whole region,
  // from which the hook merges the changed fields into the draft.
  const [region, changeRegion] = useDraftRegion();
  return (
    <>
      <AppText look="caption" tone="muted">
        {uiText(
          'País y moneda se configuran de forma independiente. Cambiar la moneda modifica únicamente la presentación: no convierte precios ni costos.',
        )}
      </AppText>
      <HeadedGroup title={uiText('País y formato regional')}>
        <Chips
          label={uiText('País y formato regional')}
          options={COUNTRIES}
          value={region.countryCode}
          onChange={(code) => changeRegion(regionalConfigForCountry(code, region))}
        />
      </HeadedGroup>
      <HeadedGroup title={uiText('Moneda')}>
        <Chips
          label={uiText('Moneda')}
          options={CURRENCIES}
          value={region.currencyCode}
          onChange={(code) => changeRegion(regionalConfigForCurrency(code, region))}
        />
      </HeadedGroup>
      <View className="flex-row items-center justify-between rounded-xl border border-border bg-background p-3">
        <AppText look="label" tone="muted">
          {uiText('Vista previa')}
        </AppText>
        <AppText look="heading" tone="primary">
          {formatMoney(1234.5, region)}
        </AppText>
      </View>
    </>
  );
}
