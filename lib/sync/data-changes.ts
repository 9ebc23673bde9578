import { createSignal } from '@/lib/records/signal';

const changes = createSignal();

/** Heard by the screens that show shared records: they load them again. */
export const subscribeSyncDataChanged = changes.subscribe;

/** The exchange has replaced records of this device. */
export const emitSyncDataChanged = changes.emit;
