import type { InventoryTrackingMode, RequirementRectangle } from '@/lib/inventory/types';

/** How a supplier sells one material of the catalog. */
export interface SupplierMaterialOffer {
  id: string;
  materialId: string;
  /** The supplier's own words for what it sells: a bar, a box, a sheet. */
  presentation: string;
  /** For one bar, sheet or piece, in `currency`; null when not set. */
  unitPrice: number | null;
  /** Empty stands for the workshop's currency. */
  currency: string;
  leadTimeDays: number | null;
  lengthCm?: number;
  widthCm?: number;
  heightCm?: number;
  active: boolean;
}

export interface InventorySupplier {
  id: string;
  name: string;
  contactName: string;
  phone: string;
  email: string;
  address: string;
  note: string;
  /** Only active suppliers receive new orders. */
  active: boolean;
  /** The one that was saved last comes last. */
  offers: SupplierMaterialOffer[];
  createdAt: string;
  updatedAt: string;
}

/** What a candidate and the line that is ordered from it have in common. */
interface PurchaseNeed {
  id: string;
  reservationId: string;
  requirementId: string;
  quotationId: string;
  workOrderId?: string;
  /** Null for glass that is bought to size. */
  materialId: string | null;
  description: string;
  trackingMode: InventoryTrackingMode;
  /** Glass bought to size goes to its work order, never to free stock. */
  directToWorkOrder: boolean;
  rectangles?: RequirementRectangle[];
  /** The cuts of each planned bar. */
  plannedCutsCm?: number[][];
}

/** Material that a reservation still lacks. Worked out when asked for, never stored. */
export interface PurchaseCandidate extends PurchaseNeed {
  /** Bars, panes or pieces. */
  quantity: number;
}

export interface PurchaseLine extends PurchaseNeed {
  /** What is ordered: bars, sheets or pieces, and panes for glass to size. */
  quantity: number;
  receivedQuantity: number;
  presentation: string;
  /** The offer's price when the order was made; null while the line has no price. */
  unitPrice: number | null;
  lengthCm?: number;
  widthCm?: number;
  heightCm?: number;
  location: string;
}

export type PurchaseOrderStatus = 'requested' | 'ordered' | 'partially_received' | 'received' | 'cancelled';

/** An order to one supplier in one currency. */
export interface PurchaseOrder {
  id: string;
  supplierId: string;
  currency: string;
  status: PurchaseOrderStatus;
  lines: PurchaseLine[];
  note: string;
  createdAt: string;
  updatedAt: string;
  orderedAt?: string;
  cancelledAt?: string;
  receivedAt?: string;
}
