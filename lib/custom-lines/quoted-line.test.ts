/*
 * Follows a custom line from an empty draft to a calculated piece, over in-memory storage. fillIn
 * plays the part of the builder's steps, then the line is marked ready, saved, loaded again by its
 * id and quoted at 100 by 150. Since the calculation works on the loaded line, a field lost on
 * saving would show up in the cuts or the costs.
 */
import { beforeEach, expect, test } from 'vitest';
import { calculateCurrentPiece } from '@/lib/engine/current-piece';
import { memoryFiles } from '@/lib/platform/files/index.memory';
import { memoryKeyValue } from '@/lib/platform/key-value/index.memory';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { createEmptyHardwareDefinition } from './builder/hardware';
import { createEmptyCustomProfileForGroup } from './builder/profiles';
import { ensureSimplifiedVariantScaffold, markCustomBuilderReadyForQuote } from './builder/steps';
import { createSimplifiedPanelUsage, createSimplifiedProfileUsage } from './builder/usages';
import { setVariantEnabled, updateCustomVariant } from './builder/variants';
import { setCustomHardwareUnitPrice, setCustomProfileFinishPrice } from './commercial-state';
import { buildUniformCustomFinishSelections } from './common-finishes';
import { loadQuotedLine } from './quoted-line';
import { createCustomLineDraftV2, saveCustomLineDefinitionV2 } from './store';
import type { CustomLineDefinitionV2 } from './types';

// Both stores are shared by the module, so they are emptied before a test to keep lines saved
// earlier out of it.
beforeEach(() => {
  memoryKeyValue.reset();
  memoryFiles.reset();
});

/** The steps of the builder: a fixed window of one frame profile, with screws that it takes and a lock that it doesn't. */
function fillIn(draft: CustomLineDefinitionV2): CustomLineDefinitionV2 {
  // The line is replaced at each step, not changed in place, so later helpers must be given the
  // newest value.
  let line: CustomLineDefinitionV2 = {
    ...draft,
    name: 'Fija 50',
    series: 'F50',
    supportedApertures: ['fija'],
    supportedLeafCounts: [1],
  };
  const frame = { ...createEmptyCustomProfileForGroup(line, 'frame'), name: 'Marco' };
  line = { ...line, profiles: [frame] };
  // Items are added one at a time because the helper that creates an item is given the line with
  // those already in it.
  for (const name of ['Tornillo', 'Cerradura']) {
    line = { ...line, hardware: [...line.hardware, { ...createEmptyHardwareDefinition(line), name }] };
  }
  // The scaffold comes after the hardware: the map further down only alters usages that are
  // already there, so the screw needs its entry in the variant by then.
  line = ensureSimplifiedVariantScaffold(setVariantEnabled(line, 'fija', 1, true));
  // Read again from the line after the scaffold, as the code below spreads this variant and builds
  // its usages from it.
  const [variant] = line.variants ?? [];
  const [screw] = line.hardware;
  if (!variant || !screw) throw new Error('the draft lacks its variant or hardware');
  // Two horizontal and two vertical frame cuts, one pane and 8 screws. The lock's usage is kept as
  // the scaffold made it, so it has to drop out of the result by itself.
  line = updateCustomVariant(line, {
    ...variant,
    profileUsages: (['horizontal', 'vertical'] as const).map((orientation, index) => ({
      ...createSimplifiedProfileUsage(line, variant, frame, orientation, `${index}`),
      quantity: 2,
    })),
    glassUsages: [createSimplifiedPanelUsage(line, variant)],
    hardwareUsages: variant.hardwareUsages?.map((usage) =>
      usage.hardwareId === screw.id ? { ...usage, quantity: 8 } : usage,
    ),
  });
  // The lock gets no price here, which must not keep the line from being quoted as long as the
  // lock is unused.
  line = setCustomHardwareUnitPrice(line, screw.id, 1.5);
  // The finish priced here has to be the one selected in the test, or the cut would be refused for
  // want of a price.
  return setCustomProfileFinishPrice(line, frame.id, 'nogal', 610);
}

test('a line made from the empty draft is stored, and a piece of it has its cuts, pane, hardware and price', async () => {
  const { id } = await saveCustomLineDefinitionV2(
    markCustomBuilderReadyForQuote(fillIn(await createCustomLineDraftV2())),
  );
  // Loading by id also checks that the saved line is recognized as a builder line; otherwise
  // customLine would be null and the variant id empty.
  const loaded = await loadQuotedLine(id);
  const customVariantId = loaded.customLine?.variants?.[0]?.id ?? '';
  const customProfileFinishSelections =
    loaded.customLine && buildUniformCustomFinishSelections(loaded.customLine, customVariantId, 'nogal', true);

  const piece = calculateCurrentPiece({
    ...loaded,
    state: {
      ...createDefaultQuoteState(),
      producto: 'custom_line',
      customLineId: id,
      customVariantId,
      customProfileFinishSelections: customProfileFinishSelections ?? {},
      ancho: 100,
      alto: 150,
    },
    settings: DEFAULT_SETTINGS,
    hardware: [],
    pieceId: '1',
    capturedAt: '2026-01-01T00:00:00.000Z',
  });
  // Checked before the figures, so that a refusal shows its own message and not just a difference
  // in the cuts.
  expect(piece.customError).toBeNull();
  // Horizontal cuts take the width of 100 and vertical ones the height of 150, two of each: 2 ×
  // 100 + 2 × 150 = 500 cm of profile.
  expect(piece.cortes.map(({ perfil, medida, cantidad }) => [perfil, medida, cantidad])).toEqual([
    ['Marco · Nogal', 100, 2],
    ['Marco · Nogal', 150, 2],
  ]);
  // The unused lock is absent. The screws cost 8 × 1.5 = 12, which with 500 for aluminium and 450
  // for glass makes the total of 962.
  expect(piece.customHardware).toEqual([{ nombre: 'Tornillo', cantidad: 8, precio: 1.5 }]);
  // Five metres of a bar of 6.10 for 610, and 1.5 m² of glass for 300.
  expect(piece).toMatchObject({ costoAluminio: 500, costoVidrioPlastico: 450, costoHerr: 12, costoTotal: 962 });
});
