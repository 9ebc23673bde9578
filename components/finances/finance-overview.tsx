import { FlatList, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OperationalBackupButton } from '@/components/documents/operational-backup-button';
import { AppText } from '@/components/ui/app-text';
import { EmptyState } from '@/components/ui/empty-state';
import { FigureLine } from '@/components/ui/figure-line';
import { Icon, type IconName } from '@/components/ui/icon';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { Notice } from '@/components/ui/notice';
import { PressArea } from '@/components/ui/press-area';
import { useFirstEntries } from '@/components/ui/show-more';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { buildFinancesBackupDocument } from '@/lib/documents/backups/finances-backup';
import type { FinanceCurrencySummary } from '@/lib/finance/types';
import { formatAmount } from '@/lib/localization/format-amount';
import { OutstandingBalances } from './outstanding-balances';
import { TransactionRow } from './transaction-row';
import type { Finances } from './use-finances';

/** Balances, what is outstanding and the latest movements. Its texts are Spanish in every language. */
export function FinanceOverview({ finances }: { finances: Finances }) {
  const { bottom } = useSafeAreaInsets();
  const { shown, more } = useFirstEntries(finances.movements, 40);
  return (
    <FlatList
      data={shown}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => <TransactionRow transaction={item} />}
      ListHeaderComponent={<Head finances={finances} />}
      ListEmptyComponent={<EmptyState icon="payments" title="Registra el primer abono, pago o gasto." />}
      ListFooterComponent={more ? <View className="pt-3">{more}</View> : null}
      contentContainerStyle={{ padding: 16, paddingBottom: bottom + 24 }}
      {...keyboardScrolling}
    />
  );
}

function Head({ finances }: { finances: Finances }) {
  const { summary, currencyCode, movements, begin } = finances;
  const balances = summary.length > 0 ? summary : [{ currency: currencyCode, income: 0, expenses: 0, balance: 0 }];
  return (
    <View className="gap-4 pb-1">
      <Notice
        icon="account-balance-wallet"
        title="Control operativo"
        text="Abonos, pagos y gastos reales. No sustituye contabilidad fiscal y no convierte monedas."
      />
      <OperationalBackupButton
        document={() => buildFinancesBackupDocument(movements)}
        fileLabel="Finanzas"
        subtitle="Abonos, pagos y gastos operativos"
      />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        className="-mx-4"
        contentContainerClassName="gap-3 px-4"
      >
        {balances.map((balance) => (
          <CurrencyCard key={balance.currency} {...balance} />
        ))}
      </ScrollView>
      <View className="flex-row gap-2">
        <Action icon="payments" label="Registrar abono" onPress={() => begin('quote')} />
        <Action icon="shopping-cart-checkout" label="Pagar compra" onPress={() => begin('purchase')} />
        <Action icon="receipt-long" label="Registrar gasto" onPress={() => begin('expense')} />
      </View>
      <OutstandingBalances finances={finances} />
      <AppText look="heading" role="heading">
        Movimientos recientes
      </AppText>
    </View>
  );
}

function CurrencyCard({ currency, income, expenses, balance }: FinanceCurrencySummary) {
  const inks = useWorkInks();
  return (
    <View className="w-72 gap-2 rounded-2xl border border-border bg-surface p-4">
      <AppText look="heading" style={{ color: inks.accent }}>
        {currency}
      </AppText>
      <FigureLine label="Ingresos" value={formatAmount(income, currency)} color={inks.done} />
      <FigureLine label="Egresos" value={formatAmount(expenses, currency)} color={inks.alert} />
      <FigureLine
        label="Saldo operativo"
        value={formatAmount(balance, currency)}
        color={balance >= 0 ? inks.accent : inks.alert}
      />
    </View>
  );
}

const Action = ({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) => (
  <PressArea
    aria-label={label}
    onPress={onPress}
    className="min-h-[76px] flex-1 items-center justify-center gap-1 rounded-2xl px-1 py-2"
    style={{ backgroundColor: WORK_BUTTON_FILL }}
  >
    <Icon name={icon} size={24} color="#FFFFFF" />
    <AppText look="label" className="text-center" style={{ color: '#FFFFFF' }}>
      {label}
    </AppText>
  </PressArea>
);
