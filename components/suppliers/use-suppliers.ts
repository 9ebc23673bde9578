/*
 * Gathers the supplier directory, the state of its two forms and the calls that store them into
 * one object for the screen and its sheets. Reading comes from the operations record; both saves
 * go through `change`, which is given a function from the present state to the stored one. Opening
 * and closing a form only touches local state, so a save doesn't close the form by itself.
 */
import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOperations } from '@/components/providers/use-operations';
import type { InventorySupplier, SupplierMaterialOffer } from '@/lib/inventory/purchase-types';
import type { InventoryItem } from '@/lib/inventory/types';
import { compareTexts } from '@/lib/localization/text-order';
import { offerableMaterials } from '@/lib/purchases/offerable-materials';
import {
  saveInventorySupplier,
  saveSupplierMaterialOffer,
  type OfferRequest,
  type SupplierRequest,
} from '@/lib/purchases/suppliers';

interface OpenOffer {
  supplier: InventorySupplier;
  offer?: SupplierMaterialOffer;
  /** Put in order once: each typed letter draws the form anew. */
  materials: InventoryItem[];
}

/** The directory of suppliers, which form is open, and what the forms store. */
export function useSuppliers() {
  const { settings, history } = useApp();
  const { record, loadFailed, reload, change } = useOperations();
  // 'new' opens an empty form, a supplier opens its own data, and null means closed.
  const [edited, setEdited] = useState<InventorySupplier | 'new' | null>(null);
  const [offered, setOffered] = useState<OpenOffer | null>(null);
  // `suppliers` is sorted as a copy, since `sort` would otherwise reorder the record's own array.
  // Active ones come first: for an active Zeta against an inactive Alfa the difference is 0 - 1 =
  // -1, so Zeta leads and the names aren't compared.
  return {
    record,
    loadFailed,
    reload,
    suppliers: useMemo(
      () =>
        [...(record?.suppliers ?? [])].sort(
          (one, other) => Number(other.active) - Number(one.active) || compareTexts(one.name, other.name),
        ),
      [record?.suppliers],
    ),
    currencyCode: settings.regionalConfig.currencyCode,
    edited,
    edit: setEdited,
    endEdit: () => setEdited(null),
    saveSupplier: (request: SupplierRequest) => change((state) => saveInventorySupplier(state, request)),
    offered,
    offer: (supplier: InventorySupplier, offer?: SupplierMaterialOffer) => {
      // Without a loaded record there are no materials to offer, so the form stays closed.
      if (record) setOffered({ supplier, offer, materials: offerableMaterials(record, history, supplier, offer) });
    },
    endOffer: () => setOffered(null),
    saveOffer: (supplierId: string, request: OfferRequest) =>
      change((state) => saveSupplierMaterialOffer(state, supplierId, request)),
  };
}

export type Suppliers = ReturnType<typeof useSuppliers>;
