/*
 * Translates offers between numbers and the texts of a form. An offer that is to be changed
 * becomes texts, and what was typed becomes a request after its checks. The tracking mode of the
 * material decides in both the checks and the result which sizes count, so texts left in the other
 * size fields do no harm.
 */
import { parsePositive } from '@/lib/inventory/positive-number';
import type { SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryItem, InventoryTrackingMode } from '@/lib/inventory/types';
import type { OfferRequest } from './suppliers';

/** An offer as it is typed. */
export interface OfferForm {
  /** Of the offer that is being changed. */
  id?: string;
  materialId: string | null;
  presentation: string;
  unitPrice: string;
  currency: string;
  leadTimeDays: string;
  lengthCm: string;
  widthCm: string;
  heightCm: string;
}

export const emptyOfferForm = (currency: string): OfferForm => ({
  materialId: null,
  presentation: '',
  unitPrice: '',
  currency,
  leadTimeDays: '',
  lengthCm: '',
  widthCm: '',
  heightCm: '',
});

/**
 * Whether the offer is active is left out, as the form has no field for it.
 */
export const offerFormOf = (offer: SupplierMaterialOffer): OfferForm => ({
  id: offer.id,
  materialId: offer.materialId,
  presentation: offer.presentation,
  unitPrice: textOf(offer.unitPrice),
  currency: offer.currency,
  leadTimeDays: textOf(offer.leadTimeDays),
  lengthCm: textOf(offer.lengthCm),
  widthCm: textOf(offer.widthCm),
  heightCm: textOf(offer.heightCm),
});

/**
 * A missing value becomes an empty text, but 0 stays "0".
 */
const textOf = (value: number | null | undefined): string => String(value ?? '');

/** Which sizes a supplier says of a material. */
export const OFFER_SIZES = {
  linear_lots: ['lengthCm'],
  rectangular_lots: ['widthCm', 'heightCm'],
  units: [],
} as const satisfies Record<InventoryTrackingMode, readonly (keyof OfferForm)[]>;

/**
 * Units have no sizes to check, so their empty message is not reached.
 */
const BAD_SIZE: Record<InventoryTrackingMode, string> = {
  linear_lots: 'La barra o retazo requiere una longitud válida.',
  rectangular_lots: 'La hoja o tramo de vidrio requiere ancho y alto válidos.',
  units: '',
};

/** Throws with what the user has to put right. Only the sizes that the form shows count. */
export function readOfferForm(form: OfferForm, material: InventoryItem | undefined): OfferRequest {
  if (!material) throw new Error('Selecciona el material.');
  const currency = form.currency.trim().toUpperCase();
  if (!currency) throw new Error('La moneda es obligatoria.');
  // A size left empty is not an error, it is just absent from the request. One that was typed must
  // give more than 0: "243,84" is read as 243.84, while "0" throws.
  const sizes = OFFER_SIZES[material.trackingMode].flatMap((size) => {
    if (form[size].trim() === '') return [];
    const value = parsePositive(form[size]);
    if (value === 0) throw new Error(BAD_SIZE[material.trackingMode]);
    return [[size, value] as const];
  });
  // A new offer gets no id key at all, rather than one that is undefined.
  return {
    ...(form.id !== undefined && { id: form.id }),
    materialId: material.id,
    presentation: form.presentation,
    unitPrice: numberOrNull(form.unitPrice),
    currency,
    leadTimeDays: numberOrNull(form.leadTimeDays),
    ...Object.fromEntries(sizes),
  };
}

/** Null for an empty text; no number for one that is none. */
const numberOrNull = (typed: string): number | null => (typed.trim() === '' ? null : Number(typed));
