import type { GlassType } from '@/lib/engine/types';
import type { FinanceTransaction } from '@/lib/finance/types';
import type { InventorySupplier, PurchaseOrder } from './purchase-types';

// Lengths are in centimetres, stored times are ISO 8601 texts.

/** The operations record: everything the workshop keeps beside its settings, quotations and projects. */
export interface InventoryState {
  schemaVersion: 1;
  updatedAt: string;
  settings: InventorySettings;
  items: InventoryItem[];
  links: InventoryMaterialLink[];
  lots: InventoryLot[];
  reservations: InventoryReservation[];
  /** The ledger: entries are added, never edited or removed. */
  movements: InventoryMovement[];
  workOrders: WorkOrder[];
  /** These four lists may be missing in a stored record; loading adds them. They never leave the device. */
  suppliers: InventorySupplier[];
  purchases: PurchaseOrder[];
  installations: Installation[];
  financeTransactions: FinanceTransaction[];
}

/** What is left of a bar or a sheet is kept from these sizes on; below them it is waste. */
export interface InventorySettings {
  minimumAluminumRemnantCm: number;
  minimumGlassRemnantWidthCm: number;
  minimumGlassRemnantHeightCm: number;
}

/** Where the need for a material comes from; its text key joins the need to a catalog item. */
export type InventorySource =
  | { kind: 'standard_profile'; category: string; profileName: string; finishId: string }
  | { kind: 'custom_profile'; lineId: string; profileId: string; finishId: string }
  /** `family` is "universal" for the consumables that every line shares. */
  | { kind: 'standard_hardware'; family: string; hardwareName: string }
  | { kind: 'custom_hardware'; lineId: string; hardwareId: string }
  | { kind: 'glass'; glassType: GlassType; thicknessMm: number }
  | { kind: 'duela'; presentation: 'single' | 'double'; finishId: string };

export type InventoryCategory = 'profile' | 'hardware' | 'glass' | 'duela' | 'other';

/** Bars and remnants by length, sheets and offcuts by width and height, pieces by count. */
export type InventoryTrackingMode = 'linear_lots' | 'rectangular_lots' | 'units';

/** A material that the workshop can hold in stock. */
export interface InventoryItem {
  id: string;
  canonicalName: string;
  /** The workshop's own name for it; empty when it has none. */
  alias: string;
  category: InventoryCategory;
  trackingMode: InventoryTrackingMode;
  /** Null, like its key, for an item that the user added. */
  source: InventorySource | null;
  sourceKey: string | null;
  defaultLengthCm?: number;
  /** Of hardware the rows of the settings that name it. A row outlives its name. */
  hardwareRows?: string[];
  /** An inactive item can't be linked or stocked. */
  active: boolean;
  /** True for items that are built from the settings. */
  system: boolean;
}

/** A profile of a custom line in one finish, or its hardware, which the user can link to an item. */
export interface CustomInventorySourceOption {
  source: InventorySource;
  sourceKey: string;
  lineName: string;
  materialName: string;
  /** Empty for hardware. */
  finishName: string;
  /** Hardware is counted and has none. */
  defaultLengthCm?: number;
}

/** Ties a source to an item that was not built from it. A source key has one link at most. */
export interface InventoryMaterialLink {
  id: string;
  sourceKey: string;
  source: InventorySource;
  materialId: string;
  createdAt: string;
  updatedAt: string;
}

export type InventoryLotKind = 'full_bar' | 'remnant' | 'sheet' | 'glass_remnant' | 'units';

/** Equal physical pieces of one item that lie in one place. */
export interface InventoryLot {
  id: string;
  materialId: string;
  kind: InventoryLotKind;
  quantity: number;
  /** Of each bar or remnant. */
  lengthCm?: number;
  /** Of each sheet or offcut. */
  widthCm?: number;
  heightCm?: number;
  location: string;
  note: string;
  createdAt: string;
  updatedAt: string;
  sourceMovementId?: string;
  /** The lot was bought for this order: whoever looks for free stock passes it over. */
  assignedWorkOrderId?: string;
  purchaseLineId?: string;
}

export type InventoryMovementType =
  | 'opening_balance'
  | 'entry'
  | 'purchase_receive'
  | 'reserve'
  | 'release'
  | 'production_consume'
  | 'remnant_created'
  | 'waste'
  | 'production_return'
  | 'adjustment_out';

export interface InventoryMovement {
  id: string;
  type: InventoryMovementType;
  materialId: string;
  lotId?: string;
  quotationId?: string;
  workOrderId?: string;
  /** Bars, sheets or pieces; for glass waste the area in square centimetres. */
  quantity: number;
  lengthCm?: number;
  widthCm?: number;
  heightCm?: number;
  note: string;
  createdAt: string;
}

/** The stock at a glance, in physical pieces. Glass offcuts count as remnants and as glass. */
export interface InventorySummary {
  catalogItems: number;
  stockedItems: number;
  fullBars: number;
  remnants: number;
  glassPieces: number;
  units: number;
  /** Profiles of custom lines that belong to no item yet. */
  pendingLinks: number;
}

export interface PlannedBar {
  /** Position in the plan, from 0. */
  index: number;
  cutsCm: number[];
  remainderCm: number;
  barLengthCm: number;
}

export interface RequirementRectangle {
  id: string;
  widthCm: number;
  heightCm: number;
  quantity: number;
  /** Set where the size is that of the leaf or frame around the pane: glass ordered by it wouldn't go in. */
  isOuterSize?: true;
}

/** "manual_only" is taken by hand in the workshop; "purchase_to_size" is glass that is bought finished. */
export type RequirementStatus = 'linked' | 'requires_link' | 'manual_only' | 'purchase_to_size';

interface RequirementBase {
  id: string;
  quotationId: string;
  /** Null while the need belongs to no catalog item. */
  materialId: string | null;
  sourceKey: string;
  label: string;
  status: RequirementStatus;
}

export interface LinearRequirement extends RequirementBase {
  category: 'profile' | 'duela';
  cutLengthsCm: number[];
  plannedBars: PlannedBar[];
}

export interface GlassRequirement extends RequirementBase {
  category: 'glass';
  rectangles: RequirementRectangle[];
  note?: string;
}

export interface HardwareRequirement extends RequirementBase {
  category: 'hardware';
  quantity: number;
  note?: string;
}

/** What one saved quotation needs of one material. */
export type InventoryRequirement = LinearRequirement | GlassRequirement | HardwareRequirement;

/** The pieces of a lot that a reservation holds. `lotUnitIndex` counts the lot's bars or sheets from 0. */
export type ReservationAllocation = LinearAllocation | RectangularAllocation | UnitAllocation;

export interface LinearAllocation {
  kind: 'linear';
  lotId: string;
  lotUnitIndex: number;
  cutsCm: number[];
  /** What is left of the bar after its cuts, their kerfs and the trim. */
  remainingLengthCm: number;
}

export interface RectangularAllocation {
  kind: 'rectangular';
  lotId: string;
  lotUnitIndex: number;
  /** Each pane by itself, with the sides as they lie on the sheet. */
  cuts: RequirementRectangle[];
  /** The leftovers that are large enough to keep. */
  remnants: { widthCm: number; heightCm: number }[];
}

export interface UnitAllocation {
  kind: 'units';
  lotId: string;
  quantity: number;
}

/** Only "active" and "shortage" hold stock; "released" and "consumed" keep their allocations as a record. */
export type ReservationStatus = 'active' | 'shortage' | 'manual' | 'purchase_required' | 'released' | 'consumed';

export interface InventoryReservation {
  id: string;
  quotationId: string;
  requirementId: string;
  /** As it was when the material was reserved: later changes of the quotation don't touch it. */
  requirement: InventoryRequirement;
  materialId: string | null;
  status: ReservationStatus;
  reservedLotIds: string[];
  /** In cuts, panes or pieces, like `shortageQuantity`. */
  reservedQuantity: number;
  shortageQuantity: number;
  allocations: ReservationAllocation[];
  shortageDescription: string;
  createdAt: string;
  updatedAt: string;
  workOrderId?: string;
}

export type WorkOrderStatus = 'ready' | 'in_production' | 'completed' | 'cancelled';

export type WorkOrderPriority = 'normal' | 'urgent';

/** What the workshop has to make for one approved quotation. */
export interface WorkOrder {
  id: string;
  quotationId: string;
  projectId?: string;
  clientName: string;
  address: string;
  status: WorkOrderStatus;
  priority: WorkOrderPriority;
  /** The person or crew in charge. */
  responsible: string;
  note: string;
  requirements: InventoryRequirement[];
  reservationIds: string[];
  movementIds: string[];
  createdAt: string;
  updatedAt: string;
  startedAt?: string;
  completedAt?: string;
}

/** Material that an order in production took beyond its reservations, or gave back. */
export type ProductionAdjustment = { workOrderId: string; note: string; movementId: string } & (
  | {
      kind: 'consume_extra';
      materialId: string;
      lotId: string;
      quantity: number;
      /** Cut from each of `quantity` bars or remnants of the lot. */
      lengthCm?: number;
    }
  | { kind: 'return_to_stock'; lot: InventoryLot }
);

export type InstallationStatus = 'pending' | 'scheduled' | 'in_progress' | 'installed' | 'cancelled';

export interface InstallationChecklistItem {
  id: string;
  label: string;
  completed: boolean;
  /** Present only while the task is completed. */
  completedAt?: string;
}

/** The fitting of a finished work order at the client's site. */
export interface Installation {
  id: string;
  workOrderId: string;
  quotationId: string;
  projectId?: string;
  clientName: string;
  status: InstallationStatus;
  /** Date and time of the visit, as the user wrote them. */
  scheduledAt: string;
  responsible: string;
  address: string;
  note: string;
  checklist: InstallationChecklistItem[];
  photoUris: string[];
  /** The client's name; empty until the client has signed. */
  signedBy: string;
  createdAt: string;
  updatedAt: string;
  signatureUri?: string;
  signedAt?: string;
  installedAt?: string;
  cancelledAt?: string;
}
