import { memo } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { useWorkInks, workColors } from '@/components/ui/work-colors';
import { paymentMethodLabel } from '@/lib/finance/payment-methods';
import type { FinanceTransaction } from '@/lib/finance/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { joined } from '@/lib/records/joined';

/** One movement of the ledger. */
export const TransactionRow = memo(function TransactionRow({ transaction }: { transaction: FinanceTransaction }) {
  const inks = useWorkInks();
  const { type, concept, occurredAt, paymentMethod, reference, note, amount, currency } = transaction;
  const isIncome = type === 'quote_payment';
  const tone = isIncome ? 'done' : 'alert';
  return (
    <View className="mt-3 flex-row items-center gap-3 rounded-2xl border border-border bg-surface p-3">
      <View
        className="h-10 w-10 items-center justify-center rounded-xl"
        style={{ backgroundColor: `${workColors[tone]}18` }}
      >
        <Icon name={isIncome ? 'south-west' : 'north-east'} size={22} color={workColors[tone]} />
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="label">{concept}</AppText>
        <AppText look="caption" tone="muted">
          {joined([occurredAt.slice(0, 10), paymentMethodLabel(paymentMethod), reference])}
        </AppText>
        {note ? (
          <AppText look="caption" tone="muted">
            {note}
          </AppText>
        ) : null}
      </View>
      <AppText look="label" style={{ color: inks[tone] }}>
        {`${isIncome ? '+' : '-'}${formatAmount(amount, currency)}`}
      </AppText>
    </View>
  );
});
