import type { GlassProcesses, GlassType } from '@/lib/engine/types';
import type { CustomApertureTypeV1 } from './v1/types';

/**
 * A product line that a workshop defined itself, as it is stored. Lengths are centimetres. Optional fields are
 * left out of the stored text, null ones are written: null means "not filled in yet".
 */

export type CustomApertureType = 'fija' | 'corrediza' | 'abatible' | 'proyectable' | 'oscilobatiente' | 'plegadiza';

/** What one leaf does; a sliding window has fixed leaves too. */
export type CustomLeafRole = CustomApertureType;

export type CustomLeafCount = 1 | 2 | 3 | 4 | 6;

/** One letter for each leaf from the left: O stays, X slides. */
export type CustomSlidingPattern = 'OX' | 'XX' | 'XOX' | 'XXX' | 'OXXO' | 'XXXX' | 'OXXXXO' | 'XXXXXX';

export type CustomOrientation = 'horizontal' | 'vertical';

export type CustomFormulaOperator = '+' | '-' | '*' | '/';

export interface CustomFormulaOperation {
  operator: CustomFormulaOperator;
  value: number | null;
  /** Unless blank, names the parameter that takes the place of `value`. */
  parameterKey?: string | null;
}

/** A measure: the opening's height ("A") or base ("B"), then the operations from left to right without precedence. */
export interface CustomFormula {
  variable: 'A' | 'B';
  operations: CustomFormulaOperation[];
  /** Decimals of the result. */
  precision: number;
}

/** How often a quantity counts, and for which leaves. */
export type CustomQuantityScope =
  | { type: 'per_unit' }
  | { type: 'all_leaves' }
  | { type: 'leaf_slots'; slotIds: string[] }
  | { type: 'leaf_role'; role: CustomLeafRole }
  | { type: 'modulation_total' }
  | { type: 'regions'; regionIds: string[] };

export interface CustomBarParameters {
  barLengthCm: number;
  /** Cut off the head of each bar before anything else. */
  headTrimCm: number;
  /** Lost with each cut. */
  kerfCm: number;
}

/** Earlier place of prices; only its bar data are still read. */
export interface CustomProfilePricing {
  mode: 'unconfigured' | 'per_bar';
  price: number | null;
  bar: CustomBarParameters | null;
}

export interface CustomFinishPrice {
  finishId: string;
  /** 0: the finish is offered but has no price yet. */
  pricePerBar: number;
}

export type CustomCutAngle = 0 | 45;

export interface CustomCutEnds {
  leftDeg: CustomCutAngle;
  rightDeg: CustomCutAngle;
}

export type CustomProfileCategory = 'unassigned' | 'frame' | 'leaf_vertical' | 'leaf_horizontal' | 'additional';

export type CustomInventoryGroup = 'frame' | 'leaf' | 'grid' | 'additional';

export interface CustomProfile {
  id: string;
  name: string;
  category: CustomProfileCategory;
  /** Absent: it follows the category. */
  inventoryGroup?: CustomInventoryGroup;
  orientation: CustomOrientation | 'otro';
  formula: CustomFormula | null;
  baseQuantity: number | null;
  quantityScope: CustomQuantityScope;
  cutEnds: CustomCutEnds | null;
  pricing: CustomProfilePricing;
  /** Null: the bar data of `pricing` count, if it has any. */
  barParameters: CustomBarParameters | null;
  finishPrices?: CustomFinishPrice[];
}

export interface CustomHardwareDefinition {
  id: string;
  name: string;
  unitPrice: number | null;
  baseQuantity: number | null;
  quantityScope: CustomQuantityScope;
  enabledByDefault: boolean;
}

export interface CustomFillDefinition {
  id: string;
  name: string;
  /** As the user typed it. */
  unit: string;
  unitCost: number | null;
  /** "linear", "area", or any other text for a price per physical unit. */
  pricingBasis: string | null;
  /** Numbers that formulas read by name. */
  parameters: Record<string, number>;
}

export interface CustomLeafSlot {
  id: string;
  /** From the left, from 0. */
  index: number;
  role: CustomLeafRole | null;
  verticalProfileIds: string[];
  horizontalProfileIds: string[];
  glassRuleId: string | null;
  regionId?: string;
}

export type CustomAssemblyRole = CustomInventoryGroup;

/** One kind of profile cut of a configuration. */
export interface CustomProfileUsage {
  id: string;
  profileId: string;
  /** Cut length. */
  formula: CustomFormula | null;
  /** For each unit of the scope. */
  quantity: number | null;
  scope: CustomQuantityScope;
  assemblyRole: CustomAssemblyRole | null;
  /** Null: the profile's own. */
  orientation: CustomOrientation | null;
  cutEnds: CustomCutEnds | null;
  /** Shared by the copies of one frame usage, which every configuration holds. */
  configurationKey?: string;
}

/** A muntin design in columns and rows, 1 to 12 each; the bars lie between them. */
export interface CustomGridTemplate {
  id: string;
  name: string;
  baseSpaces: number;
  heightSpaces: number;
}

/** One kind of muntin cut. */
export interface CustomGridUsage {
  id: string;
  templateId: string | null;
  profileId: string;
  leafSlotIds: string[];
  orientation: CustomOrientation | null;
  /** Pieces to cut for one unit. */
  quantity: number | null;
  /** Bars to draw. */
  visualElementCount: number | null;
  /** "segments" is cut in segments, any other text in whole lengths. */
  fabricationMode: string | null;
  formula: CustomFormula;
  cutEnds: CustomCutEnds | null;
}

export interface CustomGlassReference extends GlassProcesses {
  type: GlassType | null;
  thicknessMm: number | null;
}

/** Panes, or the panels that take their place. */
export interface CustomGlassUsage {
  id: string;
  leafSlotIds: string[];
  reference: CustomGlassReference;
  widthFormula: CustomFormula;
  heightFormula: CustomFormula;
  /** For one unit. */
  quantity: number | null;
}

export interface CustomFillUsage {
  id: string;
  fillId: string;
  leafSlotIds: string[];
  /** Both formulas may name parameters of the fill. */
  measureFormula: CustomFormula;
  quantityFormula: CustomFormula;
  rounding: 'none' | 'ceil' | 'floor' | 'round';
}

export interface CustomHardwareUsage {
  id: string;
  hardwareId: string;
  /** 0: the configuration doesn't use the item. */
  quantity: number | null;
  scope: CustomQuantityScope;
}

/** One configuration that can be built: an opening type with a number of leaves. */
export interface CustomVariant {
  id: string;
  apertureType: CustomApertureType;
  leafCount: CustomLeafCount;
  /** Only for "corrediza" with more than one leaf. */
  slidingPattern: CustomSlidingPattern | null;
  enabled: boolean;
  /** As many as leaves. */
  leafSlots: CustomLeafSlot[];
  profileUsages: CustomProfileUsage[];
  gridUsages?: CustomGridUsage[];
  gridTemplates?: CustomGridTemplate[];
  glassUsages?: CustomGlassUsage[];
  fillUsages?: CustomFillUsage[];
  hardwareUsages?: CustomHardwareUsage[];
}

export type CustomBuilderStep =
  'identity' | 'apertures' | 'modulations' | 'profiles' | 'hardware' | 'configuration' | 'review';

/** Steps of an earlier builder; a draft that was left there opens on "configuration". */
export type CustomEarlierBuilderStep = 'variants' | 'commercial' | 'grid' | 'fills';

export interface CustomTestMeasures {
  baseCm: number;
  heightCm: number;
}

export interface CustomBuilderState {
  origin: 'v2_builder';
  status: 'draft' | 'configuration_complete';
  currentStep: CustomBuilderStep | CustomEarlierBuilderStep;
  completedSteps: (CustomBuilderStep | CustomEarlierBuilderStep)[];
  /** 2 for the seven steps. This and the next two are absent in drafts of the earlier builder. */
  uxVersion?: number;
  /** Of new profiles. */
  barLengthCm?: number;
  /** The opening with which the builder shows what formulas give. */
  testMeasures?: CustomTestMeasures;
}

export interface CustomReviewIssue {
  code: string;
  /** The field of the earlier form that it is about. */
  path: string;
  /** Spanish, shown to the user. */
  message: string;
  preservesLegacyBehavior: boolean;
}

export interface CustomReviewState {
  status: 'requires_review' | 'ready';
  issues: CustomReviewIssue[];
}

/** The next records come from migrated lines, whose pieces are still calculated as before. */

export interface CustomGridProfile {
  id: string;
  name: string;
  widthCm: number | null;
  pricePerLinearMeter: number | null;
  bar: CustomBarParameters | null;
}

export interface CustomGlassDimension {
  source: { type: 'opening'; axis: 'width' | 'height' };
  operations: { operator: CustomFormulaOperator; value: number }[];
  precision: number;
}

/** How much smaller than its leaf a pane is. */
export interface CustomGlassRule {
  id: string;
  name: string;
  role: CustomLeafRole;
  width: CustomGlassDimension | null;
  height: CustomGlassDimension | null;
  legacyDiscounts: { widthCm: number | null; heightCm: number | null };
}

export interface CustomModulation {
  id: string;
  leafCount: CustomLeafCount;
  active: boolean;
  leafSlots: CustomLeafSlot[];
  frameProfileIds: string[];
  leafProfileIds: string[];
  additionalProfileIds: string[];
  gridProfileIds: string[];
  glassRuleIds: string[];
}

export interface CustomLegacyCompatibility {
  calculationMode: 'v1';
  originalApertureType: CustomApertureTypeV1 | null;
  originalPayloadVersion: 1;
  /** The earlier record exactly as it was read. */
  source: unknown;
}

export interface CustomLineDefinitionV2 {
  schemaVersion: 2;
  id: string;
  /** From 1; grows when a save changes the content. */
  revision: number;
  name: string;
  series: string;
  profiles: CustomProfile[];
  /** Of migrated lines, as `glassRules` and `modulations`; empty in lines of the builder. */
  gridProfiles: CustomGridProfile[];
  glassRules: CustomGlassRule[];
  hardware: CustomHardwareDefinition[];
  fillDefinitions?: CustomFillDefinition[];
  modulations: CustomModulation[];
  /** What the builder offers. */
  supportedApertures?: CustomApertureType[];
  supportedLeafCounts?: CustomLeafCount[];
  variants?: CustomVariant[];
  /** Absent in migrated lines. */
  builder?: CustomBuilderState;
  review: CustomReviewState;
  /** Only in migrated lines. */
  legacyCompatibility?: CustomLegacyCompatibility;
  /** ISO 8601. */
  createdAt: string;
  updatedAt: string;
}

/** What the store keeps, the same text in each of its copies. */
export interface CustomLinesEnvelopeV2 {
  schemaVersion: 2;
  /** Grows with every write; 0 was never written. Of two copies the higher one counts. */
  storageRevision: number;
  /** ISO 8601, of the last write. */
  updatedAt: string;
  /** At most 10, in the order in which they were added. */
  lines: CustomLineDefinitionV2[];
}
