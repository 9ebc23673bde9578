/*
 * Turns chosen shortages into a purchase order at one supplier and later marks that order as
 * ordered or cancelled. Creation rebuilds the candidates from the current state, settles on one
 * currency and then makes a line per candidate. How a line gets its quantity depends on how its
 * material is tracked: bars and sheets are counted anew for the size the supplier offers, other
 * goods are rounded up. A failed check throws before a new state is returned, so no partial order
 * gets in.
 */
import { HEAD_TRIM, KERF, optimizarBarras } from '@/lib/engine/bars/bars';
import { optimizarCortesVidrio } from '@/lib/engine/glass/glass-sheets';
import type {
  InventorySupplier,
  PurchaseCandidate,
  PurchaseLine,
  PurchaseOrder,
  SupplierMaterialOffer,
} from '@/lib/inventory/purchase-types';
import { mayTakeWholeBar } from '@/lib/inventory/reservations/allocate-linear';
import type { InventoryState } from '@/lib/inventory/types';
import { isoNow } from '@/lib/records/iso-now';
import { roundTo } from '@/lib/records/rounding';
import { buildPurchaseCandidates } from './candidates';
import { changePurchase, purchaseById } from './orders';

/** Orders the chosen needs from one supplier, at the prices of its offers. */
export function createPurchaseOrder(
  state: InventoryState,
  supplierId: string,
  candidateIds: readonly string[],
  note = '',
  createdAt: string = isoNow(),
  defaultCurrency = 'MXN',
): InventoryState {
  const supplier = state.suppliers.find(({ id }) => id === supplierId);
  if (!supplier?.active) throw new Error('Selecciona un proveedor activo.');
  // The ids only select: quantities and materials come from candidates rebuilt out of the state.
  // Repeated ids count once, and an id that is no longer a candidate drops out without an error
  // unless none is left.
  const chosen = new Set(candidateIds);
  const candidates = buildPurchaseCandidates(state).filter(({ id }) => chosen.has(id));
  if (candidates.length === 0) throw new Error('Selecciona al menos un faltante.');
  const purchase: PurchaseOrder = {
    id: `purchase:${createdAt}:${supplierId}`,
    supplierId,
    currency: currencyOfOrder(supplier, candidates, defaultCurrency),
    status: 'requested',
    lines: candidates.map((candidate) => candidateLine(state, candidate, supplier, createdAt)),
    note: note.trim(),
    createdAt,
    updatedAt: createdAt,
  };
  return { ...state, updatedAt: createdAt, purchases: [...state.purchases, purchase] };
}

export function markPurchaseOrdered(state: InventoryState, id: string, orderedAt: string = isoNow()): InventoryState {
  const purchase = purchaseById(state, id);
  if (purchase.status !== 'requested') throw new Error('Sólo una solicitud puede marcarse como ordenada.');
  return changePurchase(state, purchase, { status: 'ordered', orderedAt }, orderedAt);
}

/** What has arrived stays in stock; what hasn't is missing again. */
export function cancelPurchaseOrder(state: InventoryState, id: string, cancelledAt: string = isoNow()): InventoryState {
  const purchase = purchaseById(state, id);
  if (purchase.status === 'received') throw new Error('Una compra recibida no puede cancelarse.');
  return changePurchase(state, purchase, { status: 'cancelled', cancelledAt }, cancelledAt);
}

/** Who links a material anew means its new price: of several offers the one that was saved last counts. */
const offerOf = ({ offers }: InventorySupplier, { materialId }: PurchaseCandidate): SupplierMaterialOffer | undefined =>
  offers.findLast((offer) => offer.active && offer.materialId === materialId);

/**
 * Candidates without an offer have no say in the currency, and an offer that names none counts as
 * the default. Codes are upper-cased before they are compared, so "mxn" and "MXN" are one
 * currency. If there is no offer at all, the default is used.
 */
function currencyOfOrder(
  supplier: InventorySupplier,
  candidates: readonly PurchaseCandidate[],
  defaultCurrency: string,
): string {
  const offers = candidates.flatMap((candidate) => offerOf(supplier, candidate) ?? []);
  const currencies = new Set(offers.map(({ currency }) => (currency || defaultCurrency).toUpperCase()));
  if (currencies.size > 1) throw new Error('Una compra no puede mezclar monedas diferentes.');
  return [...currencies][0] ?? defaultCurrency.toUpperCase();
}

/**
 * Only a need that goes directly to a work order may lack an offer; it keeps the candidate's
 * quantity and has no price yet. Other goods become whole pieces: a need of 2.5 is ordered as 3.
 */
function candidateLine(
  state: InventoryState,
  candidate: PurchaseCandidate,
  supplier: InventorySupplier,
  createdAt: string,
): PurchaseLine {
  const offer = offerOf(supplier, candidate);
  if (!offer && !candidate.directToWorkOrder) {
    throw new Error(`Vincula ${candidate.description} con el proveedor antes de comprar.`);
  }
  // The candidate is spread first so that the line's own id replaces the candidate's.
  const line: PurchaseLine = {
    ...candidate,
    id: `purchase-line:${createdAt}:${candidate.reservationId}`,
    receivedQuantity: 0,
    presentation: offer?.presentation ?? 'A medida',
    unitPrice: offer?.unitPrice ?? null,
    location: 'Almacén',
  };
  if (!offer) return line;
  // Spread last, the result overrides the candidate's quantity, which was not counted on the
  // offered size.
  if (candidate.trackingMode === 'linear_lots') return { ...line, ...barsToBuy(state, candidate, offer) };
  if (candidate.trackingMode === 'rectangular_lots') return { ...line, ...sheetsToBuy(candidate, offer) };
  // Half a handle can't be received.
  return { ...line, quantity: Math.ceil(candidate.quantity) };
}

/**
 * Refuses bars that no cut fits on: those of a length typed in metres, and those that are long enough only with the
 * head that is cut off.
 */
function barsToBuy(
  { items, reservations }: InventoryState,
  { description, materialId, reservationId, plannedCutsCm = [] }: PurchaseCandidate,
  offer: SupplierMaterialOffer,
) {
  // The offer's length goes before the material's default. If both are missing, 0 remains, which
  // no real cut fits on, so the check below throws.
  const lengthCm = offer.lengthCm ?? items.find(({ id }) => id === materialId)?.defaultLengthCm ?? 0;
  const requirement = reservations.find(({ id }) => id === reservationId)?.requirement;
  const takesWholeBar = requirement !== undefined && mayTakeWholeBar(requirement.sourceKey);
  // Rounding keeps floating-point residue from refusing a cut that just fits. If trim and kerf
  // came to 2.5 together, a 600 cm bar would take cuts up to 597.5, but a need that may take the
  // whole bar up to 600.
  const longestCut = takesWholeBar ? lengthCm : roundTo(lengthCm - HEAD_TRIM - KERF, 2);
  // A length typed as 6 instead of 600 leaves neither a 120 nor an 80 cm cut, so it ends in the
  // error. Otherwise the bars are counted for the cuts that fit.
  const cuts = plannedCutsCm.flat().filter((cut) => cut <= longestCut);
  if (cuts.length === 0) throw new Error(`Configura la longitud de la presentación de ${description}.`);
  // The needs are planned on bars of the material's own length: of shorter ones more are needed, of longer ones fewer.
  return { lengthCm, quantity: optimizarBarras(cuts, 0, lengthCm).totalBarras };
}

function sheetsToBuy(
  { description, rectangles = [] }: PurchaseCandidate,
  { widthCm = 0, heightCm = 0 }: SupplierMaterialOffer,
) {
  const panes = rectangles.map((pane) => ({
    id: pane.id,
    base: pane.widthCm,
    altura: pane.heightCm,
    cantidad: pane.quantity,
  }));
  const sheets = optimizarCortesVidrio(panes, [{ base: widthCm, altura: heightCm }], 0).totalSheets;
  // A width or height that the offer lacks was passed on as 0. A total of 0 stops here, so that no
  // line for zero sheets is ordered.
  if (sheets === 0) throw new Error(`Configura ancho y alto de la hoja ofrecida para ${description}.`);
  return { widthCm, heightCm, quantity: sheets };
}
