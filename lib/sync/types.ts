import type { InventoryState } from '@/lib/inventory/types';
import type { Project } from '@/lib/projects/types';
import type { Quotation } from '@/lib/quote/quotation';
import type { ORGANIZATION_ROLES, SYNC_ENTITY_TYPES, SYNC_OPERATIONS } from './vocabulary';

export type SyncEntityType = (typeof SYNC_ENTITY_TYPES)[number];

export type SyncOperationKind = (typeof SYNC_OPERATIONS)[number];

/** A change of a record that a store reports after it has written it. */
export type SyncChange = { entityType: SyncEntityType; entityId: string } & (
  { operation: 'upsert'; payload: object } | { operation: 'delete'; payload: null }
);

/** A change that waits for the server. A record of one branch has one at most. */
export interface SyncOperation {
  clientOperationId: string;
  organizationId: number;
  branchId: number;
  entityType: SyncEntityType;
  entityId: string;
  /** The server's version of the record that the change rests on; 0 when none is known. */
  baseVersion: number;
  operation: SyncOperationKind;
  /** The whole record; null for "delete". */
  payload: object | null;
  createdAt: string;
  updatedAt: string;
  /** How often sending it has failed. */
  attempts: number;
  lastError: string | null;
}

export interface SyncPreferences {
  version: 1;
  /** "synced" only with both ids. */
  mode: 'local' | 'synced';
  organizationId: number | null;
  branchId: number | null;
  organizationName: string;
  branchName: string;
  enabledAt: string | null;
  suspendedReason: string | null;
  suspendedAt: string | null;
}

/** Which branch a record belongs to. */
export interface ScopeIds {
  organizationId: number;
  branchId: number;
}

/** The branch of an organisation whose records the device shares. */
export interface SyncScope extends ScopeIds {
  organizationName: string;
  branchName: string;
}

/** A branch that starts out with the records of this device. */
export interface InitialSyncScope extends SyncScope {
  projects: Project[];
  quotations: Quotation[];
  inventoryState?: InventoryState;
}

/** The device's records as they were before it first shared them. */
export interface SyncMigrationBackup extends InitialSyncScope {
  version: 1;
  createdAt: string;
}

/** The operations record as it was before it was first queued. */
export interface InventoryMigrationBackup {
  version: 1;
  createdAt: string;
  organizationId: number;
  branchId: number;
  inventoryState: InventoryState;
}

/** A change that the server refused, because the record had moved on. */
export interface SyncConflict {
  clientOperationId: string;
  organizationId: number;
  branchId: number;
  entityType: SyncEntityType;
  entityId: string;
  serverVersion: number;
  /** Null when the record is deleted on the server. */
  serverPayload: object | null;
}

/** A change of another device, as the server passes it on. */
export interface RemoteSyncChange extends ScopeIds {
  entityType: SyncEntityType;
  entityId: string;
  /** The record's version on the server after the change. */
  version: number;
  operation: SyncOperationKind;
  /** The whole record; not read for "delete". */
  payload: unknown;
}

/** Whether a change rests on the record's present version. */
export type SyncMutationPlan =
  { status: 'apply'; nextVersion: number } | { status: 'conflict'; currentVersion: number };

/** The part of the operations record that leaves the device. */
export interface InventorySyncPayload extends Pick<
  InventoryState,
  'schemaVersion' | 'updatedAt' | 'settings' | 'items' | 'links' | 'lots' | 'reservations' | 'movements' | 'workOrders'
> {
  id: 'inventory:v1';
}

export type OrganizationRole = (typeof ORGANIZATION_ROLES)[number];

// What the app reads of the server's answers about the company; the rest is the server's.

export interface OrganizationMembership {
  organization: { id: number };
}

export interface OrganizationBranch {
  id: number;
}

export interface OrganizationOverview {
  /** Of the signed-in user. */
  membership: { role: OrganizationRole };
}

export interface NewMember {
  organizationId: number;
  email: string;
  role: OrganizationRole;
  /** Where an operator may work; empty for an administrator, who may everywhere. */
  branchIds: number[];
}
