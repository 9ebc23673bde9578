import { clock } from '@/lib/platform/clock';
import { keyValueStore } from '@/lib/platform/key-value';
import { isRecord } from '@/lib/records/is-record';
import { randomTag } from '@/lib/records/random-tag';
import { createSignal } from '@/lib/records/signal';
import { parseJson } from '@/lib/storage/parse-json';
import type { CostReferenceParticipation } from './types';

const PARTICIPANT_KEY = '@tolvarinesca_cost_reference_participant_v1';
const PARTICIPATION_KEY = '@tolvarinesca_cost_reference_participation_v1';

const MIN_ID_LENGTH = 24;

let asked: Promise<string> | null = null;

/**
 * By what the server tells this device's prices from those of others; it says nothing about the workshop. Whoever asks
 * while the first one still waits gets the same answer, or a device would take part twice.
 */
export const getCostReferenceParticipantId = (): Promise<string> =>
  (asked ??= readOrCreateId().finally(() => (asked = null)));

async function readOrCreateId(): Promise<string> {
  const stored = await keyValueStore.get(PARTICIPANT_KEY);
  if (stored !== null && stored.length >= MIN_ID_LENGTH) return stored;
  const id = createLocalCostReferenceParticipantId();
  await keyValueStore.set(PARTICIPANT_KEY, id);
  return id;
}

export const createLocalCostReferenceParticipantId = (): string =>
  `erp-${clock.now().getTime().toString(36)}-${randomTag(16)}-${randomTag(16)}`;

/** The last decision, or null when none was made: a text that can't be read asks the workshop once more. */
export async function getLocalCostReferenceParticipation(): Promise<CostReferenceParticipation | null> {
  const stored = parseJson(await keyValueStore.get(PARTICIPATION_KEY));
  return isParticipation(stored) ? stored : null;
}

const isParticipation = (value: unknown): value is CostReferenceParticipation =>
  isRecord(value) &&
  ['accepted', 'declined', 'withdrawn'].includes(value.participation as string) &&
  typeof value.noticeVersion === 'string';

const decisions = createSignal<CostReferenceParticipation>();

/** Hears each decision once it is stored. */
export const subscribeLocalCostReferenceParticipation = decisions.subscribe;

export async function saveLocalCostReferenceParticipation(decision: CostReferenceParticipation): Promise<void> {
  await keyValueStore.set(PARTICIPATION_KEY, JSON.stringify(decision));
  decisions.emit(decision);
}
