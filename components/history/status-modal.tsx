/*
 * Shows a dialog in which one quotation is given another status. Everything it knows comes from
 * `change`, and it keeps no state of its own: a quotation in statusQuotation opens the dialog, and
 * null closes it. Pressing an option hands its value to applyStatus. While statusSaving is true, a
 * spinner shows and the options and the cancel button are disabled, so no second status can be
 * picked meanwhile.
 */
import { ActivityIndicator, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { CardDialog } from '@/components/ui/card-dialog';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import { getQuoteStatus } from '@/lib/history/quote-figures';
import { QUOTE_STATUS_COLORS } from '@/lib/history/status';
import { statusOptions } from '@/lib/history/status-names';
import { uiText } from '@/lib/localization/ui-text';
import type { StatusChange } from './use-status-change';

/** Gives a quotation another status; repeating its own is allowed and runs its effects again. */
export function StatusModal({ change }: { change: StatusChange }) {
  const { t } = useLocalization();
  const { primary } = useColors();
  // The dialog's children are built even while statusQuotation is null, hence the optional
  // chaining and the null check before getQuoteStatus. A missing or empty client name falls back
  // to the general word.
  const { statusQuotation, statusSaving, closeStatusModal, applyStatus } = change;
  const title = uiText('Cambiar estado');
  return (
    <CardDialog visible={statusQuotation !== null} label={title} onClose={closeStatusModal} outsideCloses>
      <View className="flex-row items-center gap-3">
        <View className="flex-1 gap-0.5">
          <AppText look="title" role="heading">
            {title}
          </AppText>
          <AppText look="caption" tone="muted">
            {`${uiText('Cotización de ')}${statusQuotation?.cliente?.nombre || uiText('cliente')}`}
          </AppText>
        </View>
        {statusSaving ? <ActivityIndicator color={primary} /> : null}
      </View>
      {statusOptions().map(({ value, label }) => (
        <StatusOption
          key={value}
          label={label}
          color={QUOTE_STATUS_COLORS[value]}
          selected={statusQuotation !== null && getQuoteStatus(statusQuotation) === value}
          disabled={statusSaving}
          onPress={() => applyStatus(value)}
        />
      ))}
      <Button kind="secondary" label={t('common.cancel')} disabled={statusSaving} onPress={closeStatusModal} />
    </CardDialog>
  );
}

interface StatusOptionProps {
  label: string;
  /**
   * Must be a six-digit hex colour such as #336699, because two more digits are appended for the
   * tint.
   */
  color: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => unknown;
}

/**
 * A selected option is tinted with its own colour at low opacity: #336699 becomes #33669918, where
 * hex 18 is 24 of 255, about 9 %. The others get no inline style and keep the border of their
 * classes.
 */
function StatusOption({ label, color, selected, disabled, onPress }: StatusOptionProps) {
  return (
    <PressArea
      {...pressedState(selected)}
      disabled={disabled}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border px-4 disabled:opacity-50"
      style={selected ? { backgroundColor: `${color}18`, borderColor: color } : undefined}
    >
      <View className="h-3 w-3 rounded-full" style={{ backgroundColor: color }} />
      <AppText className="flex-1 font-semibold">{label}</AppText>
      {selected ? <Icon name="check" size={22} color={color} /> : null}
    </PressArea>
  );
}
