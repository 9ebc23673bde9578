/*
 * Keeps the suppliers of the inventory state and the offers within them. Both functions check the
 * request, look for an entry with its id, merge the two and return a new state with the same time
 * on the supplier and on the inventory. A failed check throws, so the caller's state stays as it
 * was. A supplier has to be saved before it can get offers, and an offer needs a material that
 * exists.
 */
import type { InventorySupplier, SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryState } from '@/lib/inventory/types';
import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';

export interface SupplierRequest extends Partial<Omit<InventorySupplier, 'offers' | 'createdAt' | 'updatedAt'>> {
  name: string;
}

export interface OfferRequest extends Omit<SupplierMaterialOffer, 'id' | 'active'> {
  id?: string;
  active?: boolean;
}

/** Adds a supplier, or changes the one that the request names. What the request leaves out stays. */
export function saveInventorySupplier(
  state: InventoryState,
  request: SupplierRequest,
  savedAt: string = isoNow(),
): InventoryState {
  const name = request.name.trim();
  if (!name) throw new Error('El nombre del proveedor es obligatorio.');
  const existing = state.suppliers.find(({ id }) => id === request.id);
  // A field left out keeps its stored text, but an empty one clears it: after trimming, '' is not
  // nullish, so the fallback isn't reached.
  const text = (field: 'contactName' | 'phone' | 'email' | 'address' | 'note') =>
    request[field]?.trim() ?? existing?.[field] ?? '';
  // An id that matches no supplier isn't taken over: the entry is added under a new id made from
  // the time. Offers are carried along unchanged, since this request can't hold them.
  const supplier: InventorySupplier = {
    id: existing?.id ?? `supplier:${savedAt}`,
    name,
    contactName: text('contactName'),
    phone: text('phone'),
    email: text('email'),
    address: text('address'),
    note: text('note'),
    active: request.active ?? existing?.active ?? true,
    offers: existing?.offers ?? [],
    createdAt: existing?.createdAt ?? savedAt,
    updatedAt: savedAt,
  };
  return { ...state, updatedAt: savedAt, suppliers: withEntry(state.suppliers, existing, supplier) };
}

/**
 * Adds to a supplier how it sells a material, or changes the offer that the request names. Orders keep their prices. The
 * offer comes last in the list, as new orders take the last one of a material.
 */
export function saveSupplierMaterialOffer(
  state: InventoryState,
  supplierId: string,
  request: OfferRequest,
  savedAt: string = isoNow(),
): InventoryState {
  const supplier = state.suppliers.find(({ id }) => id === supplierId);
  if (!supplier) throw new Error('El proveedor no existe.');
  if (!state.items.some(({ id }) => id === request.materialId)) throw new Error('El material no existe.');
  const presentation = request.presentation.trim();
  if (!presentation) throw new Error('La presentación es obligatoria.');
  if (!isNullOrAmount(request.unitPrice)) throw new Error('El precio no es válido.');
  if (!isNullOrAmount(request.leadTimeDays)) throw new Error('El tiempo de entrega no es válido.');
  const existing = supplier.offers.find(({ id }) => id === request.id);
  // The spread comes first so that the trimmed presentation and the resolved id and active replace
  // the raw values, which may be undefined.
  const offer: SupplierMaterialOffer = {
    ...request,
    id: existing?.id ?? `offer:${savedAt}:${request.materialId}`,
    presentation,
    active: request.active ?? existing?.active ?? true,
  };
  // A changed offer moves to the end: changing a in [a, b, c] gives [b, c, a]. For a new one
  // nothing is filtered out.
  const offers = [...supplier.offers.filter((each) => each !== existing), offer];
  const changed = { ...supplier, offers, updatedAt: savedAt };
  return { ...state, updatedAt: savedAt, suppliers: withEntry(state.suppliers, supplier, changed) };
}

/**
 * Null stands for a value that isn't known and passes, as does 0; negative numbers, NaN and
 * Infinity don't.
 */
const isNullOrAmount = (value: number | null): boolean => value === null || (Number.isFinite(value) && value >= 0);
