/*
 * Supplies a complete, valid piece input for tests and runs the bundle calculation on it, so a
 * test names only the fields it cares about; these replace the defaults whole, nested objects
 * included.
 */
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { fixtureLine } from '../line-fixture';
import type { CustomPieceBundle, CustomPieceInput } from '../piece-types';
import { buildCustomPieceBundle } from './bundle';

/** What a window 150 × 120 is calculated from. */
export const fixturePieceInput = (input: Partial<CustomPieceInput> = {}): CustomPieceInput => ({
  line: fixtureLine(),
  variantId: 'window',
  baseCm: 150,
  heightCm: 120,
  units: 1,
  settings: DEFAULT_SETTINGS,
  profileFinishSelections: { marco: 'natural', hoja: 'natural', muntin: 'natural' },
  selectedGridTemplateId: null,
  capturedAt: '2026-01-01T00:00:00.000Z',
  ...input,
});

export function fixtureBundle(input?: Partial<CustomPieceInput>): CustomPieceBundle {
  const result = buildCustomPieceBundle(fixturePieceInput(input));
  // A refused piece throws its joined messages, so the caller gets a narrowed success.
  if (!result.ok) throw new Error(result.issues.map(({ message }) => message).join('\n'));
  return result;
}
