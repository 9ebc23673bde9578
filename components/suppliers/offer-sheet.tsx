/*
 * Shows the sheet in which a supplier's offer for a material is entered or changed. `offered` from
 * the suppliers hook opens it and tells which supplier, offer and materials it is about. The sheet
 * keeps a form of typed texts, `OfferFields` edits it in parts, and saving turns it into an offer
 * through `readOfferForm` and passes that to `saveOffer`.
 */
import { View } from 'react-native';
import { MaterialChoice } from '@/components/inventory/material-choice';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { EditorSheet } from '@/components/ui/editor-sheet';
import { TextField } from '@/components/ui/field';
import { WORK_BUTTON_FILL } from '@/components/ui/work-colors';
import type { InventoryItem, InventoryTrackingMode } from '@/lib/inventory/types';
import { uiText } from '@/lib/localization/ui-text';
import { emptyOfferForm, OFFER_SIZES, offerFormOf, readOfferForm, type OfferForm } from '@/lib/purchases/offer-form';
import type { Suppliers } from './use-suppliers';

/** Says how a supplier sells a material, or changes what was said. */
export function OfferSheet({ suppliers }: { suppliers: Suppliers }) {
  const { offered, endOffer, saveOffer, currencyCode } = suppliers;
  // No offer under way means no sheet, and the lines below can rely on a supplier and its
  // materials.
  if (offered === null) return null;
  // `offer` is missing when a new material is being linked; the form then starts empty, in the
  // currency of the app.
  const { supplier, offer, materials } = offered;
  // Looked up from the form each time, not from the offer, so the fields and the save follow the
  // material chosen last. It gives undefined while no material matches.
  const materialOf = ({ materialId }: OfferForm) => materials.find(({ id }) => id === materialId);
  return (
    <EditorSheet
      visible
      title={uiText('Vincular material')}
      subtitle={supplier.name}
      saveFill={WORK_BUTTON_FILL}
      onClose={endOffer}
      value={offer ? offerFormOf(offer) : emptyOfferForm(currencyCode)}
      onSave={(form) => saveOffer(supplier.id, readOfferForm(form, materialOf(form)))}
    >
      {(form, setForm) => {
        // Merges into the current form, not the one of this render, so two changes in quick
        // succession both stay. `set({ unitPrice: '12' })` leaves the other fields as they are.
        const set = (part: Partial<OfferForm>) => setForm((current) => ({ ...current, ...part }));
        return (
          <>
            <MaterialChoice items={materials} value={form.materialId} onChange={(materialId) => set({ materialId })} />
            <OfferFields form={form} material={materialOf(form)} set={set} />
          </>
        );
      }}
    </EditorSheet>
  );
}

/** What the price is for, however the supplier packs it. */
const PRICED_BY = {
  linear_lots: 'offer.perBar',
  rectangular_lots: 'offer.perSheet',
  units: 'offer.perPiece',
} as const satisfies Record<InventoryTrackingMode, string>;

/**
 * The fields hold no state of their own; what is typed goes up through `set` and comes back in
 * `form`.
 */
interface OfferFieldsProps {
  form: OfferForm;
  /**
   * Undefined until a listed material is chosen; the price hint and the size fields are then left
   * out.
   */
  material: InventoryItem | undefined;
  set: (part: Partial<OfferForm>) => void;
}

/**
 * The currency is put in capitals as it is typed: "usd" is kept as "USD", which also becomes the
 * suffix of the price.
 */
function OfferFields({ form, material, set }: OfferFieldsProps) {
  const { t } = useLocalization();
  // Keyed by the form's own size fields, so one key finds the label, the value and the field to
  // change.
  const sizeLabels = {
    lengthCm: uiText('Longitud de barra/rollo (cm)'),
    widthCm: uiText('Ancho de hoja (cm)'),
    heightCm: uiText('Alto de hoja (cm)'),
  };
  // The tracking mode of the material decides which sizes are asked for. An empty list drops the
  // whole row, and a size typed before the material was changed stays in the form unseen.
  const sizes = material ? OFFER_SIZES[material.trackingMode] : [];
  return (
    <>
      <TextField
        label={uiText('Presentación *')}
        returnKeyType="done"
        value={form.presentation}
        onChangeText={(presentation) => set({ presentation })}
      />
      <View className="flex-row gap-3">
        <AmountField
          label={uiText('Precio unitario')}
          hint={material && t(PRICED_BY[material.trackingMode])}
          className="flex-1"
          commaGroups
          suffix={form.currency}
          value={form.unitPrice}
          onChangeText={(unitPrice) => set({ unitPrice })}
        />
        <TextField
          label={uiText('Moneda')}
          className="flex-1"
          autoCapitalize="characters"
          returnKeyType="done"
          value={form.currency}
          onChangeText={(currency) => set({ currency: currency.toUpperCase() })}
        />
      </View>
      <TextField
        label={uiText('Entrega (días)')}
        keyboardType="decimal-pad"
        returnKeyType="done"
        value={form.leadTimeDays}
        onChangeText={(leadTimeDays) => set({ leadTimeDays })}
      />
      {sizes.length > 0 ? (
        <View className="flex-row gap-3">
          {sizes.map((size) => (
            <TextField
              key={size}
              label={sizeLabels[size]}
              className="flex-1"
              keyboardType="decimal-pad"
              returnKeyType="done"
              value={form[size]}
              onChangeText={(typed) => set({ [size]: typed })}
            />
          ))}
        </View>
      ) : null}
    </>
  );
}
