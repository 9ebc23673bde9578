import { createSignal } from '@/lib/records/signal';

const requests = createSignal();

/** Heard by whoever exchanges records with the server. */
export const subscribeSyncRequested = requests.subscribe;

/** A screen wants fresh records. Never waits for the exchange. */
export const requestSyncNow = requests.emit;

/** A record was saved. Never waits for the exchange. */
export const requestSyncAfterSave = requests.emit;
