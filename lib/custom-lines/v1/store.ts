import { isoNow } from '@/lib/records/iso-now';
import { isBuilderLine } from '../builder/line';
import { CUSTOM_LINES_MAX } from '../definition-shape';
import { deleteCustomLineDefinitionV2, loadCustomLinesEnvelopeV2, updateCustomLinesV2 } from '../store';
import type { CustomLineDefinitionV2 } from '../types';
import { createDefaultCustomLine } from './defaults';
import { migrateCustomLineV1ToV2 } from './migration';
import type { CustomLineV1 } from './types';
import { customLineDefinitionV2ToV1 } from './view';

/** The lines that the line builder did not make, in their earlier form. */
export async function loadCustomLines(): Promise<CustomLineV1[]> {
  const { lines } = await loadCustomLinesEnvelopeV2();
  return lines.filter((line) => !isBuilderLine(line)).map(customLineDefinitionV2ToV1);
}

export async function saveCustomLine(line: CustomLineV1): Promise<void> {
  const updatedAt = isoNow();
  await updateCustomLinesV2((lines) => {
    const migrated = migrateCustomLineV1ToV2({ ...line, updatedAt }, lines.length);
    const stored = lines.find(({ id }) => id === migrated.id);
    if (!stored) return [...lines, migrated];
    return lines.map((one) => (one === stored ? replacing(stored, migrated) : one));
  }, updatedAt);
}

/** Replaces all lines of the earlier form. Those of the builder stay, and the others share the room that they leave. */
export async function saveCustomLines(earlierLines: CustomLineV1[]): Promise<void> {
  await updateCustomLinesV2((lines) => {
    const ofBuilder = lines.filter(isBuilderLine);
    const migrated = earlierLines.slice(0, CUSTOM_LINES_MAX - ofBuilder.length).map((line, index) => {
      const definition = migrateCustomLineV1ToV2(line, index);
      const stored = lines.find(({ id }) => id === definition.id);
      if (!stored) return definition;
      const isSame = JSON.stringify(stored.legacyCompatibility?.source) === JSON.stringify(line);
      return isSame ? stored : replacing(stored, definition);
    });
    return [...migrated, ...ofBuilder];
  });
}

export const deleteCustomLine = deleteCustomLineDefinitionV2;

/** Gives the line what a new one at its place has. */
export async function resetCustomLineToFactory(id: string): Promise<CustomLineV1> {
  const { lines } = await loadCustomLinesEnvelopeV2();
  const place = lines.findIndex((line) => line.id === id);
  const line = { ...createDefaultCustomLine(place === -1 ? lines.length : place), id };
  await saveCustomLine(line);
  return line;
}

/** The earlier form knows no prices by finish: those typed in the settings stay with their profiles. */
function replacing(stored: CustomLineDefinitionV2, migrated: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  return {
    ...migrated,
    revision: stored.revision + 1,
    createdAt: stored.createdAt,
    profiles: migrated.profiles.map((profile) => ({
      ...profile,
      finishPrices: stored.profiles.find(({ id }) => id === profile.id)?.finishPrices ?? [],
    })),
  };
}
