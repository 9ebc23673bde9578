import { isoNow } from '@/lib/records/iso-now';
import { withEntry } from '@/lib/records/with-entry';
import { keepDamagedText } from '@/lib/storage/damaged-text';
import { serialChain } from '@/lib/storage/serial-chain';
import { refuseIfStoredElsewhere } from '@/lib/storage/stored-elsewhere';
import { createEmptyCustomLineDraft } from './builder/draft';
import { reconcileCustomCommercialState } from './commercial-state';
import { CUSTOM_LINE_LEGACY_TIMESTAMP, CUSTOM_LINE_SCHEMA_VERSION, CUSTOM_LINES_MAX } from './definition-shape';
import { CUSTOM_LINES_V2_KEY, persistCustomLinesEnvelopeV2, readEnvelopeCopies } from './envelope-copies';
import { DamagedLegacyListError, loadLegacyEnvelope } from './legacy-list';
import { withCustomLineCosts, type CustomLineCosts } from './line-costs';
import { signature } from './signature';
import { CustomLinesStorageError } from './storage-error';
import type { CustomLineDefinitionV2, CustomLinesEnvelopeV2 } from './types';
import { normalizeCustomLineDesign } from './variant-design';

/** The workshop's own lines. What is loaded is shared by everybody who reads it: nobody changes it in place. */

type CustomLines = readonly CustomLineDefinitionV2[];

const EMPTY: CustomLinesEnvelopeV2 = {
  schemaVersion: CUSTOM_LINE_SCHEMA_VERSION,
  storageRevision: 0,
  updatedAt: CUSTOM_LINE_LEGACY_TIMESTAMP,
  lines: [],
};

/** Every change reads all lines and writes them back: two at a time would lose one of them. */
const inTurn = serialChain(CUSTOM_LINES_V2_KEY);

export async function loadCustomLinesEnvelopeV2(): Promise<CustomLinesEnvelopeV2> {
  const found = await findLines(await readEnvelopeCopies());
  // A save may be under way, so what is to be written is looked up again when its turn has come.
  return found.needsWriting ? inTurn(mendCopies) : found.envelope;
}

export async function loadCustomLineDefinitionV2(id: string): Promise<CustomLineDefinitionV2 | null> {
  const { lines } = await loadCustomLinesEnvelopeV2();
  return lines.find((line) => line.id === id) ?? null;
}

/** Resolves once the changes that were begun are over. Loads don't wait for them: who will store a loaded line again must. */
export const customLinesSettled = (): Promise<void> => inTurn(async () => undefined);

/** Changes all lines in one step. Rejects, with a message for the user, when the result can't be stored. */
export const updateCustomLinesV2 = (
  mutate: (lines: CustomLines) => CustomLineDefinitionV2[],
  updatedAt = isoNow(),
): Promise<CustomLinesEnvelopeV2> =>
  inTurn(async () => {
    const copies = await readEnvelopeCopies();
    if (!copies.newest && copies.areUnreadable) {
      throw new CustomLinesStorageError('No se pudieron leer las Líneas Personalizadas.');
    }
    const { envelope, damagedText } = await findLines(copies).catch((error: unknown) =>
      startAnew(error, copies.damagedText),
    );
    const lines = mutate(envelope.lines);
    if (lines.length > CUSTOM_LINES_MAX) {
      throw new CustomLinesStorageError(`Sólo pueden guardarse ${CUSTOM_LINES_MAX} Líneas Personalizadas.`);
    }
    const changed = { ...envelope, storageRevision: envelope.storageRevision + 1, updatedAt, lines };
    await write(changed, damagedText);
    return changed;
  });

export const replaceCustomLinesV2 = (lines: CustomLines, updatedAt = isoNow()): Promise<CustomLinesEnvelopeV2> =>
  updateCustomLinesV2(() => [...lines], updatedAt);

/** A new line at the end of the list, for the builder to fill in. */
export async function createCustomLineDraftV2(createdAt = isoNow()): Promise<CustomLineDefinitionV2> {
  const { lines } = await updateCustomLinesV2(
    (stored) => [...stored, createEmptyCustomLineDraft(stored.length, createdAt)],
    createdAt,
  );
  const draft = lines.at(-1);
  if (!draft) throw new CustomLinesStorageError('No se pudo crear el borrador de Línea Personalizada.');
  return draft;
}

/** Gives the line as it was stored: one that can't be priced any more is a draft again. */
export const saveCustomLineDefinitionV2 = (
  line: CustomLineDefinitionV2,
  now = isoNow(),
): Promise<CustomLineDefinitionV2> => storeLine(line.id, (lines) => withLine(lines, line, now), now);

/**
 * Stores what the builder edits of a line: all but its costs. It shows none, so those that are stored by now are right. With
 * the `updatedAt` that is `known` there it writes over no other tab's version.
 */
export const saveBuilderLine = (
  line: CustomLineDefinitionV2,
  known: string | undefined,
  now = isoNow(),
): Promise<CustomLineDefinitionV2> =>
  storeLine(
    line.id,
    (lines) => {
      const stored = lines.find(({ id }) => id === line.id);
      return withLine(lines, stored ? withCustomLineCosts(line, stored) : line, now, known);
    },
    now,
  );

/**
 * Puts the changed costs of a line into it as it is stored now: another tab can have changed the rest. One that was deleted
 * there is stored anew.
 */
export const saveCustomLineCosts = (
  line: CustomLineDefinitionV2,
  changed: CustomLineCosts,
  now = isoNow(),
): Promise<CustomLineDefinitionV2> =>
  storeLine(
    line.id,
    (lines) => {
      const stored = lines.find(({ id }) => id === line.id);
      return withLine(lines, stored ? withCustomLineCosts(stored, changed) : line, now);
    },
    now,
  );

async function storeLine(
  id: string,
  change: (lines: CustomLines) => CustomLineDefinitionV2[],
  now: string,
): Promise<CustomLineDefinitionV2> {
  const { lines } = await updateCustomLinesV2(change, now);
  const saved = lines.find((line) => line.id === id);
  if (!saved) throw new CustomLinesStorageError('No se pudo guardar la Línea Personalizada.');
  return saved;
}

export async function deleteCustomLineDefinitionV2(id: string): Promise<void> {
  await updateCustomLinesV2((lines) => lines.filter((line) => line.id !== id));
}

function withLine(
  lines: CustomLines,
  line: CustomLineDefinitionV2,
  now: string,
  known?: string,
): CustomLineDefinitionV2[] {
  const candidate = reconcileCustomCommercialState(normalizeCustomLineDesign(line));
  const stored = lines.find(({ id }) => id === line.id);
  if (stored && signature(candidate) === signature(stored)) return [...lines];
  refuseIfStoredElsewhere(stored, known);
  if (!stored) return [...lines, { ...candidate, updatedAt: now }];
  const { revision, createdAt } = stored;
  const changed = { ...candidate, revision: revision + 1, createdAt, updatedAt: now };
  return withEntry(lines, stored, changed);
}

interface FoundLines {
  envelope: CustomLinesEnvelopeV2;
  /** Whether the copies don't say so yet. */
  needsWriting: boolean;
  damagedText: string | null;
}

async function findLines(copies: Awaited<ReturnType<typeof readEnvelopeCopies>>): Promise<FoundLines> {
  const { newest, needMending, areUnreadable, damagedText } = copies;
  if (newest) return { envelope: newest.envelope, needsWriting: needMending && !areUnreadable, damagedText };
  const legacy = await loadLegacyEnvelope();
  return { envelope: legacy ?? EMPTY, needsWriting: legacy !== null && !areUnreadable, damagedText };
}

/** A damaged early list would keep every new line from being stored. Its text stays under its own key. */
function startAnew(error: unknown, damagedText: string | null): FoundLines {
  if (!(error instanceof DamagedLegacyListError)) throw error;
  return { envelope: EMPTY, needsWriting: true, damagedText };
}

/** Lines that can be read can be worked with, also on a full device: the next load tries to write them again. */
async function mendCopies(): Promise<CustomLinesEnvelopeV2> {
  const { envelope, needsWriting, damagedText } = await findLines(await readEnvelopeCopies());
  try {
    if (needsWriting) await write(envelope, damagedText);
  } catch (error) {
    if (error instanceof CustomLinesStorageError) throw error;
    console.error('Error repairing the copies of the custom lines:', error);
  }
  return envelope;
}

async function write(envelope: CustomLinesEnvelopeV2, damagedText: string | null): Promise<void> {
  await keepDamagedText(CUSTOM_LINES_V2_KEY, damagedText);
  await persistCustomLinesEnvelopeV2(envelope);
}
