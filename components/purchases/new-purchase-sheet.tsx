/*
 * Draws the sheet in which a purchase is put together: first the supplier, then the missing items
 * to order, then a note. `EditorSheet` starts from an empty draft and passes the current one, with
 * its setter, to the function that draws the fields. The rows change that draft through updater
 * functions and so needn't know it, which lets an unchanged row skip drawing. On saving, the draft
 * is checked and goes to `purchases.order`.
 */
import { memo, type Dispatch, type SetStateAction } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Chips } from '@/components/ui/choices';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { Field, TextField } from '@/components/ui/field';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { useWorkInks, WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { InventorySupplier, PurchaseCandidate } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import type { Purchases } from './use-purchases';

/**
 * The empty draft, and through `typeof` also the draft's type; without the casts `supplierId`
 * could only be null. It is one shared object, so changes must copy it, as the setters below do,
 * and never write into it.
 */
const NOTHING = { supplierId: null as string | null, candidateIds: [] as string[], note: '' };

interface NewPurchaseSheetProps {
  record: InventoryState;
  purchases: Purchases;
}

/** Groups what is missing into an order to one supplier. */
export function NewPurchaseSheet({ record, purchases }: NewPurchaseSheetProps) {
  const { accent } = useWorkInks();
  // Inactive suppliers can't be chosen. The chosen one is looked up in this same list, so its
  // fields show only while it is active.
  const suppliers = record.suppliers.filter(({ active }) => active);
  return (
    <EditorSheet
      visible={purchases.ordering}
      title={uiText('Nueva compra')}
      subtitle={uiText('Agrupa faltantes del mismo proveedor')}
      saveLabel={uiText('Crear solicitud')}
      saveFill={WORK_BUTTON_FILL}
      onClose={purchases.endOrder}
      value={NOTHING}
      onSave={({ supplierId, candidateIds, note }) => {
        // Choosing in the supplier chips empties the ticks. With two items ticked for one
        // supplier, a change to another leaves none, and saving throws here until something is
        // ticked again.
        if (supplierId === null || candidateIds.length === 0) {
          throw new Error('Selecciona proveedor y al menos un faltante vinculado.');
        }
        return purchases.order(supplierId, candidateIds, note);
      }}
    >
      {({ supplierId, candidateIds, note }, setDraft) => {
        // Undefined until a supplier is chosen. The rows wait for it, since they need its offers
        // to tell what can be ordered; the note waits with them.
        const supplier = suppliers.find(({ id }) => id === supplierId);
        return (
          <>
            <Field label={uiText('Proveedor')}>
              <Chips
                label={uiText('Proveedor')}
                options={suppliers.map(({ id, name }) => ({ value: id, label: name }))}
                value={supplierId}
                onChange={(chosen) => setDraft((draft) => ({ ...draft, supplierId: chosen, candidateIds: [] }))}
                ink={accent}
              />
              {suppliers.length === 0 ? (
                <AppText tone="muted">
                  {uiText('Agrega el primer proveedor y vincula los materiales que realmente suministra.')}
                </AppText>
              ) : null}
            </Field>
            {supplier ? (
              <>
                <Field label={uiText('Faltantes')}>
                  {purchases.candidates.map((candidate) => (
                    <CandidateRow
                      key={candidate.id}
                      candidate={candidate}
                      origin={purchases.originOf(candidate)}
                      supplier={supplier}
                      chosen={candidateIds.includes(candidate.id)}
                      onChange={setDraft}
                    />
                  ))}
                </Field>
                <TextField
                  label={uiText('Notas')}
                  multiline
                  placeholder={uiText('Condiciones o indicaciones reales')}
                  value={note}
                  onChangeText={(typed) => setDraft((draft) => ({ ...draft, note: typed }))}
                />
              </>
            ) : null}
          </>
        );
      }}
    </EditorSheet>
  );
}

/**
 * `memo` compares these one by one, so a row skips drawing only while all of them stay identical.
 * That is why it gets `chosen` as a boolean: the whole list of ticked ids would be new after each
 * tick and redraw every row.
 */
interface CandidateRowProps {
  candidate: PurchaseCandidate;
  origin: string;
  supplier: InventorySupplier;
  chosen: boolean;
  /**
   * Must be called with an updater function. A row that skipped drawing hasn't seen the latest
   * ticks, so it works from the draft it is handed: with `['a']` ticked, pressing `b` gives `['a',
   * 'b']`, and pressing `a` then gives `['b']`.
   */
  onChange: Dispatch<SetStateAction<typeof NOTHING>>;
}

/** Hundreds can be missing: a tick draws its own row only. */
const CandidateRow = memo(function CandidateRow(row: CandidateRowProps) {
  const { candidate, origin, supplier, chosen, onChange } = row;
  const inks = useWorkInks();
  const { muted } = useColors();
  const { id, description, quantity, materialId, directToWorkOrder } = candidate;
  // Both conditions must hold for the same offer: an inactive offer of this material doesn't
  // count, nor does an active one of another material.
  const offered = supplier.offers.some((offer) => offer.active && offer.materialId === materialId);
  // The direct purchase is asked first, so it shows its own text whether or not the supplier
  // offers the material.
  const state = directToWorkOrder
    ? uiText('Compra a medida')
    : offered
      ? uiText('Vinculado')
      : uiText('Vincula este material en Proveedores');
  // An item bought directly for a work order needs no offer from the supplier; any other can be
  // ticked only with an active one.
  const usable = directToWorkOrder || offered;
  // Drawn in the row and also part of its spoken label, so a screen reader tells why a row is
  // disabled. Three linked units read "3 unidad(es) física(s) · Vinculado" in the Spanish texts.
  const amount = `${quantity}${uiText(' unidad(es) física(s) · ')}${state}`;
  return (
    <PressArea
      role="checkbox"
      aria-label={`${description}. ${origin}. ${amount}`}
      aria-checked={chosen}
      disabled={!usable}
      onPress={() =>
        onChange((draft) => ({
          ...draft,
          candidateIds: draft.candidateIds.includes(id)
            ? draft.candidateIds.filter((each) => each !== id)
            : [...draft.candidateIds, id],
        }))
      }
      className={`min-h-12 flex-row items-center gap-3 rounded-xl border border-border px-3 py-2 ${usable ? 'bg-surface' : ''}`}
      style={chosen ? { borderColor: inks.accent, backgroundColor: `${inks.accent}18` } : undefined}
    >
      {/* Not dimmed as a whole: the row says what is to be done before it can be ordered. */}
      {usable ? (
        <Icon name={chosen ? 'check-box' : 'check-box-outline-blank'} color={inks.accent} />
      ) : (
        <Icon name="link-off" color={muted} />
      )}
      <View className="flex-1 gap-0.5">
        <AppText look="label" tone={usable ? 'foreground' : 'muted'}>
          {description}
        </AppText>
        <AppText look="caption" tone="muted">
          {amount}
        </AppText>
        <AppText look="caption" tone="muted">
          {origin}
        </AppText>
      </View>
    </PressArea>
  );
});
