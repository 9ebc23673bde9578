// How soon a digit typed into a quantity shows in the line builder, in a configuration of twenty cuts against one of three,
// on a processor slowed down four times. Each cut has a formula of two operations; only the card that changed is drawn anew.
import { compareAmounts, letterTimes } from './browser.mjs';

await compareAmounts({
  step: 'line builder, a digit',
  of: 'cuts',
  amounts: [3, 20],
  timesOf: digitTimes,
  mostRatio: 2.5,
  mostMs: 100,
});

/**
 * Returns one time for each of the five digits. The configuration is put into storage before the
 * page opens, so building it costs none of the measured time.
 */
async function digitTimes(cuts, openPage) {
  const line = lineOf(cuts);
  const stored = { schemaVersion: 2, storageRevision: 1, updatedAt: line.updatedAt, lines: [line] };
  // The `id` in the address has to match the `id` that `lineOf` gives, or the page would be asked
  // for a line that is not stored.
  const page = await openPage('/custom-line-builder?id=line', { '@tolvarinesca_custom_lines_v2': stored });
  // `exact` matters with twenty cuts: without it the name would also match "Perfil de Hoja 20",
  // and the click would find two fields.
  const card = page.getByRole('group', { name: 'Perfil de Hoja 2', exact: true });
  await card.getByRole('textbox', { name: 'Cantidad' }).click();
  const digits = await letterTimes(page, '12345');
  // Guards the comparison: if the builder showed only some of the cards, the long configuration
  // would look fast for the wrong reason. It runs after the typing, so counting does not disturb
  // the times.
  if ((await page.getByRole('group', { name: /^Perfil de Hoja \d+$/ }).count()) !== cuts) {
    throw new Error('The builder does not show all cuts.');
  }
  await page.close();
  return digits;
}

/** As the builder leaves it on the configuration. */
function lineOf(cuts) {
  // One fixed moment for the line and for the stored record around it, so that runs start from
  // equal data.
  const time = '2026-01-01T00:00:00.000Z';
  // Used as it is by the profile and spread into each cut, which replaces the empty `operations`
  // with the two below.
  const plain = { variable: 'A', operations: [], precision: 2 };
  const operations = [
    { operator: '-', value: 3, parameterKey: null },
    { operator: '/', value: 2, parameterKey: null },
  ];
  // The one profile that all cuts share; its `id` must equal their `profileId`.
  const profile = {
    id: 'cerco',
    name: 'Cerco',
    category: 'leaf_vertical',
    inventoryGroup: 'leaf',
    orientation: 'otro',
    formula: plain,
    baseQuantity: 1,
    quantityScope: { type: 'per_unit' },
    cutEnds: null,
    pricing: { mode: 'unconfigured', price: null, bar: null },
    barParameters: { barLengthCm: 610, headTrimCm: 0, kerfCm: 0 },
    finishPrices: [],
  };
  // Called by `Array.from` with the index, which keeps ids and keys distinct: `cut-0` with
  // `key-0`, up to `cut-19` with `key-19` for twenty. All else is equal, so the amounts differ
  // only in number.
  const cut = (_, index) => ({
    id: `cut-${index}`,
    configurationKey: `key-${index}`,
    profileId: 'cerco',
    formula: { ...plain, operations },
    quantity: 2,
    scope: { type: 'per_unit' },
    assemblyRole: 'leaf',
    orientation: 'vertical',
    cutEnds: null,
  });
  // Fills the single leaf. Its role, the aperture and the leaf count of 1 have to agree with the
  // supported values of the line.
  const slot = { role: 'fija', verticalProfileIds: [], horizontalProfileIds: [], glassRuleId: null };
  return {
    schemaVersion: 2,
    id: 'line',
    revision: 1,
    name: 'Fija 70',
    series: 'F70',
    profiles: [profile],
    gridProfiles: [],
    glassRules: [],
    hardware: [],
    fillDefinitions: [],
    modulations: [],
    supportedApertures: ['fija'],
    supportedLeafCounts: [1],
    variants: [
      {
        id: 'window',
        apertureType: 'fija',
        leafCount: 1,
        slidingPattern: null,
        enabled: true,
        leafSlots: [{ id: 'leaf', index: 0, ...slot }],
        profileUsages: Array.from({ length: cuts }, cut),
        gridUsages: [],
        gridTemplates: [],
        glassUsages: [],
        fillUsages: [],
        hardwareUsages: [],
      },
    ],
    builder: {
      origin: 'v2_builder',
      status: 'draft',
      currentStep: 'configuration',
      completedSteps: [],
      uxVersion: 2,
      barLengthCm: 610,
      testMeasures: { baseCm: 120, heightCm: 150 },
    },
    review: { status: 'requires_review', issues: [] },
    createdAt: time,
    updatedAt: time,
  };
}
