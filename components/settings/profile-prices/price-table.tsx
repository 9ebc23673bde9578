/*
 * Draws the editable price column of a single finish, a row for each profile. It keeps no state: a
 * typed text goes up with its profile and finish, and comes back in `typed`.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { useColors } from '@/components/ui/use-colors';
import type { TypedPrices } from '@/lib/settings/profile-price-entry';
import type { ProfilePriceTable } from '@/lib/settings/types';

interface PriceTableProps {
  profiles: readonly string[];
  finish: string;
  finishLabel: string;
  stored: ProfilePriceTable;
  typed: TypedPrices;
  /**
   * Should keep its identity between renders, as it reaches every remembered row.
   */
  onType: (profile: string, finish: string, text: string) => void;
}

/** What a bar of each profile costs in one finish. */
export function PriceTable({ profiles, finish, finishLabel, stored, typed, onType }: PriceTableProps) {
  const { primary } = useColors();
  // A typed text wins over the stored price, and 0 stands in when there is neither. With 850
  // stored, an untouched field shows "850", while an emptied one stays empty, because `??` lets ''
  // through where `||` would bring 850 back.
  return (
    <View className="overflow-hidden rounded-2xl border border-border bg-surface">
      <View className="flex-row gap-3 px-3 py-2" style={{ backgroundColor: `${primary}20` }}>
        <AppText look="label" className="flex-1">
          Perfil
        </AppText>
        <AppText look="label" className="w-40">
          {finishLabel}
        </AppText>
      </View>
      {profiles.map((profile, index) => (
        <PriceRow
          key={profile}
          profile={profile}
          finish={finish}
          finishLabel={finishLabel}
          price={typed[profile]?.[finish] ?? String(stored[profile]?.[finish] ?? 0)}
          shaded={index % 2 === 0}
          onType={onType}
        />
      ))}
    </View>
  );
}

interface PriceRowProps extends Pick<PriceTableProps, 'finish' | 'finishLabel' | 'onType'> {
  profile: string;
  /**
   * Already a string, so `memo` compares it by value and only the row whose text changed is drawn
   * again.
   */
  price: string;
  shaded: boolean;
}

const PriceRow = memo(function PriceRow({ profile, finish, finishLabel, price, shaded, onType }: PriceRowProps) {
  // The tint is made by appending two hex digits of opacity, 0D being 13/255 or about 5%. That
  // needs `primary` to be a six-digit hex colour.
  const { primary } = useColors();
  return (
    <View
      className="flex-row items-center gap-3 px-3 py-1.5"
      style={shaded ? { backgroundColor: `${primary}0D` } : undefined}
    >
      <AppText numberOfLines={2} className="flex-1">
        {profile}
      </AppText>
      <AmountField
        label=""
        aria-label={`${profile}, ${finishLabel}`}
        className="w-40"
        value={price}
        onChangeText={(text) => onType(profile, finish, text)}
      />
    </View>
  );
});
