/*
 * Draws the part of a saved quotation that stays visible when its card is closed: client, date and
 * folio at the left, total and status at the right. Whether it is open is decided by the parent; a
 * press only reports the id and the native view of the head through onToggle. The rounded lower
 * corners go when it opens, so that the rows below can join it.
 */
import { memo, useRef } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { getQuoteStatus, getQuoteTotal, getShortFolio } from '@/lib/history/quote-figures';
import { statusBadge } from '@/lib/history/status-names';
import { uiText } from '@/lib/localization/ui-text';
import type { Quotation } from '@/lib/quote/quotation';
import { StatusMark } from './status-mark';
import { useQuotationMoney } from './use-quotation-money';

export interface CardHeadProps {
  quotation: Quotation;
  expanded: boolean;
  /**
   * Should keep its identity between renders: memo compares props by reference, so a new arrow
   * function each time would redraw every head. The view is null when it isn't mounted.
   */
  onToggle: (id: string, head: View | null) => void;
}

/** A saved quotation in two lines; a press opens or closes its card. A letter typed in the search redraws only new ones. */
export const CardHead = memo(function CardHead({ quotation, expanded, onToggle }: CardHeadProps) {
  useTextsFollowLanguage();
  // Read at the moment of the press and not while rendering, when the view may not be attached
  // yet.
  const head = useRef<View>(null);
  const colors = useColors();
  const money = useQuotationMoney(quotation);
  // An empty client name is replaced like a missing one, while a missing date leaves an empty text
  // before the folio.
  const { id, cliente, fecha } = quotation;
  return (
    <PressArea
      ref={head}
      aria-expanded={expanded}
      onPress={() => onToggle(id, head.current)}
      className={`mt-3 min-h-[72px] flex-row items-center gap-2 border border-border bg-surface py-3 pl-4 pr-2 ${expanded ? 'rounded-t-2xl' : 'rounded-2xl'}`}
    >
      <View className="flex-1 gap-0.5">
        <AppText look="heading" numberOfLines={expanded ? undefined : 1}>
          {cliente?.nombre || uiText('Cliente sin nombre')}
        </AppText>
        <AppText look="caption" tone="muted">{`${fecha ?? ''} · #${getShortFolio(quotation)}`}</AppText>
      </View>
      <View className="items-end gap-1">
        <AppText look="heading" tone="primary">
          {money(getQuoteTotal(quotation))}
        </AppText>
        <StatusBadge quotation={quotation} />
      </View>
      <Icon name={expanded ? 'expand-less' : 'expand-more'} color={colors.muted} />
    </PressArea>
  );
});

function StatusBadge({ quotation }: { quotation: Quotation }) {
  // The badge's fill is the status colour with '22' appended, about 13% opaque, so the colour has
  // to be a six-digit hex value.
  const { label, color } = statusBadge(getQuoteStatus(quotation));
  return (
    <View className="rounded-full px-2.5 py-0.5" style={{ backgroundColor: `${color}22` }}>
      <StatusMark label={label} color={color} />
    </View>
  );
}
