import type { CustomLineDefinitionV2, CustomLinesEnvelopeV2 } from './types';

/** The workshop's own lines. None can be made yet, so the store is empty. */
export async function loadCustomLinesEnvelopeV2(): Promise<CustomLinesEnvelopeV2> {
  return { schemaVersion: 2, storageRevision: 0, updatedAt: '1970-01-01T00:00:00.000Z', lines: [] };
}

export async function loadCustomLineDefinitionV2(id: string): Promise<CustomLineDefinitionV2 | null> {
  const { lines } = await loadCustomLinesEnvelopeV2();
  return lines.find((line) => line.id === id) ?? null;
}
