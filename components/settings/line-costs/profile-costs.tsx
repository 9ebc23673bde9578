/*
 * Draws a profile with a checkbox and a price per bar for each finish. Whether a finish is offered
 * isn't stored apart: it is offered when the profile has a price for it, even 0. Ticking therefore
 * sets a price, unticking asks for the finish to be disabled, and both are edits of the whole
 * line, sent up through onEdit.
 */
import { memo, useRef } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { setCustomProfileFinishEnabled, setCustomProfileFinishPrice } from '@/lib/custom-lines/commercial-state';
import type { CustomProfile } from '@/lib/custom-lines/types';
import type { AluminumFinish } from '@/lib/settings/types';
import { CostField } from './cost-field';
import type { UpdateLine } from './use-line-costs';

interface ProfileCostsProps {
  lineId: string;
  /**
   * Compared by identity, so an edit has to make a new object for the profile that it changes and
   * keep those of the others.
   */
  profile: CustomProfile;
  /**
   * Only shown, to tell what length the price per bar is for; nothing is calculated from it here.
   */
  barLengthCm: number;
  /**
   * All finishes of the workshop, not only those of the profile: the others appear unticked.
   */
  finishes: readonly AluminumFinish[];
  currency: string;
  onEdit: UpdateLine;
}

/** Remembered: a digit typed for one profile leaves the others alone. */
export const ProfileCosts = memo(function ProfileCosts({
  lineId,
  profile,
  barLengthCm,
  finishes,
  currency,
  onEdit,
}: ProfileCostsProps) {
  const name = profile.name || 'Perfil sin nombre';
  return (
    <View className="border-t border-border pt-3">
      <View className="flex-row items-baseline gap-2">
        <AppText look="label" className="flex-1">
          {name}
        </AppText>
        <AppText look="caption" tone="muted">
          {barLengthCm} cm/barra
        </AppText>
      </View>
      {finishes.map((finish) => (
        <FinishCost
          key={finish.id}
          finish={finish}
          profileName={name}
          price={profile.finishPrices?.find(({ finishId }) => finishId === finish.id)?.pricePerBar}
          currency={currency}
          onRemove={() => onEdit(lineId, (line) => setCustomProfileFinishEnabled(line, profile.id, finish.id, false))}
          onPrice={(price) => onEdit(lineId, (line) => setCustomProfileFinishPrice(line, profile.id, finish.id, price))}
        />
      ))}
    </View>
  );
});

interface FinishCostProps {
  finish: AluminumFinish;
  profileName: string;
  /** Absent when the profile isn't offered in the finish. */
  price: number | undefined;
  currency: string;
  onRemove: () => void;
  /**
   * Also ticks the finish: setting a price is what makes the profile offered in it.
   */
  onPrice: (price: number) => void;
}

function FinishCost({ finish, profileName, price, currency, onRemove, onPrice }: FinishCostProps) {
  const { primary, muted } = useColors();
  // Compared with undefined, because a price of 0 is falsy and would read as unticked.
  const enabled = price !== undefined;
  /** What a finish cost that was unticked: ticked again it costs that. */
  const before = useRef(0);
  // A finish at 350 that is unticked leaves 350 in the ref, and ticking it sends 350 again. One
  // that had no price since the card was opened starts at 0.
  const toggle = () => {
    if (price === undefined) return onPrice(before.current);
    // Has to be kept here, since the price prop is absent once the finish is off. A ref will do,
    // as nothing on the screen shows it.
    before.current = price;
    onRemove();
  };
  const spoken = `${finish.name} · ${profileName}`;
  // An emptied price field sends 0 and not undefined, so the finish stays ticked and the field
  // doesn't vanish while another price is typed.
  return (
    // On a narrow phone the price goes to a line of its own: its currency would stand on the name of the finish.
    <View className="min-h-[52px] flex-row flex-wrap items-center justify-end gap-x-2">
      <PressArea
        role="checkbox"
        aria-label={spoken}
        aria-checked={enabled}
        onPress={toggle}
        className="min-h-12 min-w-32 flex-1 flex-row items-center gap-2"
      >
        <Icon name={enabled ? 'check-box' : 'check-box-outline-blank'} color={enabled ? primary : muted} />
        <View className="h-5 w-5 rounded-full border border-border" style={{ backgroundColor: finish.swatchHex }} />
        <AppText look="label" className="flex-1">
          {finish.name}
        </AppText>
      </PressArea>
      {enabled ? (
        <CostField label={spoken} currency={currency} value={price} onChange={(typed) => onPrice(typed ?? 0)} />
      ) : null}
    </View>
  );
}
