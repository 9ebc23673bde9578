/*
 * Builds a small, complete custom line for tests from helpers for formulas, usages, leaf slots,
 * profiles and a variant. The parts refer to each other by fixed ids such as "marco", "leaf-0" and
 * "carretilla", so a test that replaces one part must keep the ids that the others name. What a
 * test passes in is spread over the defaults last and one level deep: a given list replaces the
 * whole default list.
 */
import { unconfiguredCustomPricing } from './bar-parameters';
import type {
  CustomFormula,
  CustomFormulaOperation,
  CustomLeafRole,
  CustomLineDefinitionV2,
  CustomProfile,
  CustomProfileUsage,
  CustomVariant,
} from './types';

/** For tests: a line that is ready to be quoted, with one sliding window of two leaves. */
export function fixtureLine(variant: Partial<CustomVariant> = {}): CustomLineDefinitionV2 {
  // Each call builds the line anew, so a test can change its profiles without touching another
  // line. "muntin" is priced here but no default usage names it; it is there for grids such as
  // fixtureMuntins.
  return {
    schemaVersion: 2,
    id: 'line',
    revision: 1,
    name: 'Corrediza 70',
    series: 'S70',
    profiles: [fixtureProfile('marco', 900), fixtureProfile('hoja', 600), fixtureProfile('muntin', 300)],
    gridProfiles: [],
    glassRules: [],
    hardware: [
      {
        id: 'carretilla',
        name: 'Carretilla',
        unitPrice: 12.5,
        baseQuantity: null,
        quantityScope: { type: 'modulation_total' },
        enabledByDefault: false,
      },
    ],
    fillDefinitions: [
      { id: 'tela', name: 'Tela', unit: 'm²', unitCost: 100, pricingBasis: 'area', parameters: { margen: 20 } },
    ],
    modulations: [],
    variants: [fixtureVariant(variant)],
    builder: {
      origin: 'v2_builder',
      status: 'configuration_complete',
      currentStep: 'review',
      completedSteps: [],
      uxVersion: 2,
    },
    review: { status: 'ready', issues: [] },
    createdAt: '2026-01-01T00:00:00.000Z',
    updatedAt: '2026-01-01T00:00:00.000Z',
  };
}

/**
 * Operations apply in the order given: 'A' with { operator: '-', value: 4 } is the height less 4
 * cm.
 */
export const formulaOf = (
  variable: CustomFormula['variable'],
  ...operations: CustomFormulaOperation[]
): CustomFormula => ({ variable, operations, precision: 2 });

/**
 * Two usages of one profile get the same id unless the test passes another.
 */
export const usageOf = (profileId: string, usage: Partial<CustomProfileUsage> = {}): CustomProfileUsage => ({
  id: `use-${profileId}`,
  profileId,
  formula: formulaOf('B'),
  quantity: 2,
  scope: { type: 'per_unit' },
  assemblyRole: 'frame',
  orientation: 'horizontal',
  cutEnds: null,
  ...usage,
});

/**
 * The ids follow the position, which is how the default panes and the muntins find "leaf-0" and
 * "leaf-1".
 */
export const slotsOf = (...roles: CustomLeafRole[]): CustomVariant['leafSlots'] =>
  roles.map((role, index) => ({
    id: `leaf-${index}`,
    index,
    role,
    verticalProfileIds: [],
    horizontalProfileIds: [],
    glassRuleId: null,
  }));

/** A grid of three by three, with the horizontal muntins of both leaves. */
export const fixtureMuntins = {
  gridTemplates: [{ id: 'three', name: '', baseSpaces: 3, heightSpaces: 3 }],
  gridUsages: [
    {
      id: 'muntins',
      templateId: 'three',
      profileId: 'muntin',
      leafSlotIds: ['leaf-0', 'leaf-1'],
      orientation: 'horizontal',
      quantity: 4,
      visualElementCount: 2,
      fabricationMode: null,
      formula: formulaOf('B', { operator: '/', value: 2 }),
      cutEnds: null,
    },
  ],
} satisfies Partial<CustomVariant>;

/**
 * The price is for a whole bar of 600 cm in the single finish "natural"; trim and kerf are 0 and
 * take nothing from its length.
 */
const fixtureProfile = (id: string, pricePerBar: number): CustomProfile => ({
  id,
  name: `Perfil ${id}`,
  category: 'frame',
  orientation: 'otro',
  formula: null,
  baseQuantity: 1,
  quantityScope: { type: 'per_unit' },
  cutEnds: null,
  pricing: unconfiguredCustomPricing(),
  barParameters: { barLengthCm: 600, headTrimCm: 0, kerfCm: 0 },
  finishPrices: [{ finishId: 'natural', pricePerBar }],
});

/**
 * Other leaf slots don't adjust leafCount or slidingPattern, so a test with another number of
 * leaves has to pass those as well.
 */
const fixtureVariant = (changes: Partial<CustomVariant>): CustomVariant => ({
  id: 'window',
  apertureType: 'corrediza',
  leafCount: 2,
  slidingPattern: 'OX',
  enabled: true,
  leafSlots: slotsOf('fija', 'corrediza'),
  profileUsages: [
    usageOf('marco'),
    usageOf('hoja', {
      formula: formulaOf('A', { operator: '-', value: 4 }),
      scope: { type: 'all_leaves' },
      assemblyRole: 'leaf',
      orientation: 'vertical',
    }),
  ],
  glassUsages: [
    {
      id: 'panes',
      leafSlotIds: ['leaf-0', 'leaf-1'],
      reference: {
        type: 'claro',
        thicknessMm: 6,
        esmerilado: false,
        templado: true,
        laminado: false,
        insulado: false,
      },
      widthFormula: formulaOf('B', { operator: '/', value: 2 }),
      heightFormula: formulaOf('A', { operator: '-', value: 10 }),
      quantity: 2,
    },
  ],
  hardwareUsages: [{ id: 'use-carretilla', hardwareId: 'carretilla', quantity: 2, scope: { type: 'all_leaves' } }],
  ...changes,
});
