/*
 * Shows one sheet for three kinds of entry, chosen by finances.mode: a client's payment, a payment
 * to a supplier, or an expense. The draft is handed out by EditorSheet and starts from an empty
 * one; fields send partial changes that are merged into it, and save from finances receives the
 * result. Payments pick a target from a list, and that target decides the currency shown beside
 * the amount. An expense has no target and carries its own concept, currency and optional project
 * instead.
 */
import { View } from 'react-native';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { ChipRow, Chips } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { Field, TextField } from '@/components/ui/field';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { checkedState } from '@/components/ui/pressed-state';
import { useFirstEntries } from '@/components/ui/show-more';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import { quotationCurrency } from '@/lib/finance/ledger';
import { PAYMENT_METHODS } from '@/lib/finance/payment-methods';
import { getShortFolio } from '@/lib/history/quote-figures';
import { formatAmount } from '@/lib/localization/format-amount';
import { joined } from '@/lib/records/joined';
import { purchaseDetail, purchaseTitle } from './purchase-texts';
import type { EntryMode, FinanceDraft, Finances } from './use-finances';

/**
 * Typed as a Record over EntryMode, so a new mode doesn't compile until it has a title.
 */
const TITLES: Record<EntryMode, string> = {
  quote: 'Registrar abono',
  purchase: 'Pagar compra',
  expense: 'Registrar gasto',
};

/** Enters a client's payment, one to a supplier, or an expense. */
export function FinanceEntrySheet({ finances }: { finances: Finances }) {
  // Has to stand above the early return: React needs the same hooks in the same order at each
  // draw, whether the sheet is open or not.
  const { accent } = useWorkInks();
  const { mode, end, save, currencyCode } = finances;
  // No mode means closed. The sheet is then taken off the tree and not just hidden, which is why
  // visible can be fixed to true below.
  if (mode === null) return null;
  // The amount is text, as typed, and no target is chosen yet. The currency starts as the general
  // one, but it is the expense form that lets the user change it.
  const empty: FinanceDraft = {
    targetId: null,
    amount: '',
    paymentMethod: 'transfer',
    reference: '',
    note: '',
    concept: '',
    currency: currencyCode,
    projectId: null,
  };
  return (
    <EditorSheet visible title={TITLES[mode]} saveFill={WORK_BUTTON_FILL} onClose={end} value={empty} onSave={save}>
      {(draft, setDraft) => {
        // Merges into the current draft and not the one last drawn, so two fields reporting in a
        // row keep both changes. The choice list below is keyed by mode, so going from quotations
        // to purchases starts it anew.
        const set = (part: Partial<FinanceDraft>) => setDraft((current) => ({ ...current, ...part }));
        return (
          <>
            {mode === 'expense' ? (
              <ExpenseFields draft={draft} set={set} finances={finances} />
            ) : (
              <ChoiceList
                key={mode}
                choices={mode === 'quote' ? quotationChoices(finances) : purchaseChoices(finances)}
                value={draft.targetId}
                onChange={(targetId) => set({ targetId })}
              />
            )}
            <AmountField
              label="Importe *"
              commaGroups
              suffix={currencyOf(draft, finances)}
              value={draft.amount}
              onChangeText={(amount) => set({ amount })}
            />
            <Field label="Método">
              <Chips
                label="Método"
                options={PAYMENT_METHODS}
                value={draft.paymentMethod}
                onChange={(paymentMethod) => set({ paymentMethod })}
                ink={accent}
              />
            </Field>
            <TextField
              label="Referencia"
              returnKeyType="done"
              value={draft.reference}
              onChangeText={(reference) => set({ reference })}
            />
            <TextField label="Nota" multiline value={draft.note} onChangeText={(note) => set({ note })} />
          </>
        );
      }}
    </EditorSheet>
  );
}

/** A payment is in the currency of what it pays: none before that is chosen. */
function currencyOf({ targetId, currency }: FinanceDraft, finances: Finances): string {
  const { mode, quotations, purchases, currencyCode } = finances;
  // An expense has no target to look up, so the typed currency is shown as it stands.
  if (mode === 'expense') return currency;
  // Undefined while nothing is chosen, and also when the chosen id isn't among the quotations; the
  // amount then has no currency beside it.
  const quotation = quotations.find((each) => each.quotation.id === targetId)?.quotation;
  if (mode === 'quote') return quotation ? quotationCurrency(quotation, currencyCode) : '';
  const purchase = purchases.find((each) => each.purchase.id === targetId)?.purchase;
  // Uses || and not ??, so a purchase with an empty currency falls back to the general one too.
  // With currencyCode "MXN", a blank gives "MXN" and "USD" stays "USD".
  return purchase ? purchase.currency || currencyCode : '';
}

interface ExpenseFieldsProps {
  draft: FinanceDraft;
  /**
   * Takes any part of the draft, so a field names just what it changes.
   */
  set: (part: Partial<FinanceDraft>) => void;
  finances: Finances;
}

/**
 * The chips work with strings, so no project is the empty string there and null in the draft: null
 * is shown as '' and '' is turned back into null. Currency letters are raised in code as well,
 * since autoCapitalize just steers the on-screen keyboard: "usd" becomes "USD".
 */
function ExpenseFields({ draft, set, finances: { projects } }: ExpenseFieldsProps) {
  const { accent } = useWorkInks();
  return (
    <>
      <TextField
        label="Concepto *"
        returnKeyType="done"
        value={draft.concept}
        onChangeText={(concept) => set({ concept })}
      />
      <TextField
        label="Moneda *"
        autoCapitalize="characters"
        returnKeyType="done"
        value={draft.currency}
        onChangeText={(currency) => set({ currency: currency.toUpperCase() })}
      />
      <Field label="Proyecto opcional">
        <ChipRow
          label="Proyecto opcional"
          options={[
            { value: '', label: 'Sin proyecto' },
            ...projects.map(({ id, title }) => ({ value: id, label: title })),
          ]}
          value={draft.projectId ?? ''}
          onChange={(projectId) => set({ projectId: projectId || null })}
          ink={accent}
        />
      </Field>
    </>
  );
}

/**
 * The common shape into which quotations and purchases are brought, so one list can draw both. The
 * id is that of the quotation or purchase and ends up as the draft's targetId.
 */
interface Choice {
  id: string;
  label: string;
  detail: string;
}

/** A copy has the client and the balance of its original, and a payment can't be undone: date and folio tell them apart. */
const quotationChoices = ({ quotations, currencyCode }: Finances): Choice[] =>
  quotations.map(({ quotation, balance }) => ({
    id: quotation.id,
    label: quotation.cliente.nombre || 'Cliente',
    detail: joined([
      `Saldo ${formatAmount(balance, quotationCurrency(quotation, currencyCode))}`,
      quotation.fecha,
      `#${getShortFolio(quotation)}`,
    ]),
  }));

/**
 * Needs the whole finances object, because the title and the detail are built with it in
 * purchaseTitle and purchaseDetail.
 */
const purchaseChoices = (finances: Finances): Choice[] =>
  finances.purchases.map((owed) => {
    const { purchase, balance } = owed;
    // A null balance means unknown and is not the same as 0: null reads "Saldo por confirmar",
    // while 0 is formatted as an amount. The currency fallback matches the one in currencyOf, so
    // the row and the amount field agree.
    const owing =
      balance === null
        ? 'Saldo por confirmar'
        : `Saldo ${formatAmount(balance, purchase.currency || finances.currencyCode)}`;
    return { id: purchase.id, label: purchaseTitle(purchase, finances), detail: purchaseDetail(owing, owed, finances) };
  });

interface ChoiceListProps {
  choices: readonly Choice[];
  /**
   * Null until something is chosen; it equals no id, so no row is marked then.
   */
  value: string | null;
  onChange: (id: string) => void;
}

function ChoiceList({ choices, value, onChange }: ChoiceListProps) {
  const { accent } = useWorkInks();
  // Starts with 20 entries to keep a long list short; more is the element the hook supplies for
  // the rest. Called before the empty check because hooks can't follow a conditional return.
  const { shown, more } = useFirstEntries(choices, 20);
  // Replaces the list but not the sheet: amount, method and notes are still drawn, though there is
  // no target to pick.
  if (choices.length === 0) return <AppText tone="muted">No hay saldos pendientes.</AppText>;
  return (
    <View className="gap-2">
      {shown.map(({ id, label, detail }) => (
        <PressArea
          key={id}
          aria-label={`${label}. ${detail}`}
          {...checkedState(id === value)}
          onPress={() => onChange(id)}
          className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border bg-surface px-3 py-2"
          style={id === value ? { borderColor: accent, backgroundColor: `${accent}18` } : undefined}
        >
          <View className="flex-1 gap-0.5">
            <AppText look="label">{label}</AppText>
            <AppText look="caption" tone="muted">
              {detail}
            </AppText>
          </View>
          {id === value ? <Icon name="check" color={accent} /> : null}
        </PressArea>
      ))}
      {more}
    </View>
  );
}
