import { keyValueStore } from '@/lib/platform/key-value';
import { CustomLinesStorageError } from './storage-error';
import type { CustomLineDefinitionV2, CustomLinesEnvelopeV2, CustomReviewIssue } from './types';
import { migrateCustomLinesV1ToEnvelopeV2 } from './v1/migration';

/** Read until there is a newer store, and left as it is. */
export const CUSTOM_LINES_LEGACY_KEY = '@tolvarinesca_custom_lines';

/** Nothing of the early list can be read, now or later. */
export class DamagedLegacyListError extends CustomLinesStorageError {}

/** The lines of early versions in the form that is stored now; null where there are none. */
export async function loadLegacyEnvelope(): Promise<CustomLinesEnvelopeV2 | null> {
  const text = await keyValueStore.get(CUSTOM_LINES_LEGACY_KEY).catch((cause: unknown) => {
    throw new CustomLinesStorageError('No se pudo leer la definición legacy de Líneas Personalizadas.', { cause });
  });
  if (!text) return null;
  const list = parseList(text);
  const envelope = migrateCustomLinesV1ToEnvelopeV2(list);
  return { ...envelope, lines: envelope.lines.map(withWholeQuantities) };
}

function parseList(text: string): unknown[] {
  let value: unknown;
  try {
    value = JSON.parse(text);
  } catch (cause) {
    throw new DamagedLegacyListError(
      'La definición legacy de Líneas Personalizadas está dañada y no existe una copia V2 recuperable.',
      { cause },
    );
  }
  if (Array.isArray(value)) return value;
  throw new DamagedLegacyListError('La definición legacy no contiene una lista válida de Líneas Personalizadas.');
}

/** Early versions took "1.5" for a quantity. Half a profile can't be cut, and it would keep all lines from being stored. */
function withWholeQuantities(line: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  const issues: CustomReviewIssue[] = [];
  const whole = <T extends { id: string; name: string; baseQuantity: number | null }>(element: T): T => {
    const { id, name, baseQuantity } = element;
    if (baseQuantity === null || Number.isInteger(baseQuantity)) return element;
    const rounded = Math.ceil(baseQuantity);
    issues.push({
      code: 'INVALID_LEGACY_VALUE',
      path: id,
      message: `La cantidad de ${name} (${baseQuantity}) se redondeó a ${rounded}.`,
      preservesLegacyBehavior: false,
    });
    return { ...element, baseQuantity: rounded };
  };
  const profiles = line.profiles.map(whole);
  const hardware = line.hardware.map(whole);
  return { ...line, profiles, hardware, review: { ...line.review, issues: [...line.review.issues, ...issues] } };
}
