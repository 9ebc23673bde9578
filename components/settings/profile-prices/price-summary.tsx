/*
 * Shows the prices of a category as one wide table, a row for each profile and a column for each
 * finish. Stored and typed prices are combined row by row, so the table follows the typing before
 * anything is saved. It scrolls sideways and only displays.
 */
import { memo } from 'react';
import { ScrollView, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { SectionCard } from '@/components/ui/section-card';
import { formatMoney } from '@/lib/localization/region';
import type { RegionalConfig } from '@/lib/localization/types';
import { pricesOf, type TypedPrices } from '@/lib/settings/profile-price-entry';
import type { ProfilePriceTable } from '@/lib/settings/types';

interface PriceSummaryProps {
  profiles: readonly string[];
  finishes: readonly { value: string; label: string }[];
  /**
   * By profile and then by finish, as in `typed`; a profile may be missing from either.
   */
  stored: ProfilePriceTable;
  typed: TypedPrices;
  regionalConfig: RegionalConfig;
}

/**
 * Heading and price cells share this width, which is all that keeps the columns aligned. The
 * profile column does the same with its own `w-36`, written in both places.
 */
const CELL = 'w-28 px-2 py-1.5 text-right';

/** All finishes side by side, as they would be saved now. */
export function PriceSummary({ profiles, finishes, stored, typed, regionalConfig }: PriceSummaryProps) {
  const { t } = useLocalization();
  return (
    <SectionCard title={t('quote.summary')}>
      <ScrollView horizontal {...keyboardScrolling}>
        <View>
          <View className="flex-row border-b border-border">
            <AppText look="label" className="w-36 py-1.5">
              Perfil
            </AppText>
            {finishes.map(({ value, label }) => (
              <AppText key={value} look="label" className={CELL}>
                {label}
              </AppText>
            ))}
          </View>
          {profiles.map((profile) => (
            <SummaryRow
              key={profile}
              profile={profile}
              finishes={finishes}
              stored={stored[profile]}
              typed={typed[profile]}
              regionalConfig={regionalConfig}
            />
          ))}
        </View>
      </ScrollView>
    </SectionCard>
  );
}

/**
 * Gets only its own profile's part of both tables, so that typing in another row leaves these
 * props as they were. `finishes` is compared by reference too: a new array at each render would
 * redraw all rows.
 */
interface SummaryRowProps extends Pick<PriceSummaryProps, 'finishes' | 'regionalConfig'> {
  profile: string;
  stored: ProfilePriceTable[string] | undefined;
  typed: TypedPrices[string] | undefined;
}

/** Remembered: a typed digit changes one row of fourteen. */
const SummaryRow = memo(function SummaryRow({ profile, finishes, stored, typed, regionalConfig }: SummaryRowProps) {
  // The cells below follow the key order of this result, while the headings follow `finishes`.
  // Both orders have to agree, or a price would stand under the wrong finish.
  const prices = pricesOf(
    stored,
    typed,
    finishes.map(({ value }) => value),
  );
  // A price of 0 is still printed, but muted, so that profiles without a price of their own stand
  // out.
  return (
    <View className="flex-row">
      <AppText look="caption" numberOfLines={1} className="w-36 py-1.5">
        {profile}
      </AppText>
      {Object.entries(prices).map(([finish, price]) => (
        <AppText key={finish} look="caption" tone={price > 0 ? 'primary' : 'muted'} className={CELL}>
          {formatMoney(price, regionalConfig)}
        </AppText>
      ))}
    </View>
  );
});
