import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { FoldingCard } from '@/components/ui/folding-card';
import { useFirstEntries } from '@/components/ui/show-more';
import { useWorkInks } from '@/components/ui/work-colors';
import { quotationCurrency } from '@/lib/finance/ledger';
import { formatAmount } from '@/lib/localization/format-amount';
import { uiText } from '@/lib/localization/ui-text';
import { purchaseDetail, purchaseStatus, purchaseTitle } from './purchase-texts';
import type { Finances } from './use-finances';

const STEP = 12;

/** Who still owes the workshop money, and whom it owes. */
export function OutstandingBalances({ finances }: { finances: Finances }) {
  const [open, setOpen] = useState(true);
  const { quotations, purchases } = finances;
  return (
    <FoldingCard
      title="Saldos pendientes"
      summary={`${quotations.length} cotizaciones · ${purchases.length} compras`}
      open={open}
      onToggle={() => setOpen(!open)}
    >
      <OutstandingQuotations finances={finances} />
      <OutstandingPurchases finances={finances} />
    </FoldingCard>
  );
}

function OutstandingQuotations({ finances: { quotations, currencyCode } }: { finances: Finances }) {
  const { accent } = useWorkInks();
  const { shown, more } = useFirstEntries(quotations, STEP);
  return (
    <>
      {shown.map(({ quotation, balance }) => (
        <BalanceRow
          key={quotation.id}
          title={quotation.cliente.nombre || uiText('Cliente')}
          detail={`Cotización · ${quotation.fecha}`}
          amount={formatAmount(balance, quotationCurrency(quotation, currencyCode))}
          color={accent}
        />
      ))}
      {more}
    </>
  );
}

function OutstandingPurchases({ finances }: { finances: Finances }) {
  const { alert } = useWorkInks();
  const { shown, more } = useFirstEntries(finances.purchases, STEP);
  return (
    <>
      {shown.map((owed) => {
        const { purchase, balance } = owed;
        return (
          <BalanceRow
            key={purchase.id}
            title={purchaseTitle(purchase, finances)}
            detail={purchaseDetail(purchaseStatus(purchase), owed, finances)}
            amount={
              balance === null ? 'Por confirmar' : formatAmount(balance, purchase.currency || finances.currencyCode)
            }
            color={alert}
          />
        );
      })}
      {more}
    </>
  );
}

interface BalanceRowProps {
  title: string;
  detail: string;
  amount: string;
  color: string;
}

const BalanceRow = ({ title, detail, amount, color }: BalanceRowProps) => (
  <View className="flex-row items-center gap-3 border-b border-border pb-2">
    <View className="flex-1 gap-0.5">
      <AppText look="label">{title}</AppText>
      <AppText look="caption" tone="muted">
        {detail}
      </AppText>
    </View>
    <AppText look="label" style={{ color }}>
      {amount}
    </AppText>
  </View>
);
