import { createSignal } from '@/lib/records/signal';
import type { AppSettings } from '@/lib/settings/types';

const saves = createSignal<AppSettings>();

/** Hears the whole settings record after the save of each change, in the order of the changes. Gives the unsubscribe. */
export const subscribeToPersistedSettings = saves.subscribe;

export const announcePersistedSettings = saves.emit;
