import type { CustomProfileOptimization } from '@/lib/engine/bars/bar-types';
import type { PanelFillCost } from '@/lib/engine/fill/fill-types';
import type {
  GlassProcesses,
  GlassType,
  LaminatedGlassConfig,
  PanelFillArea,
  PanelFillChargeMethod,
  PlankOrientation,
} from '@/lib/engine/types';
import type { AluminumFinish, AppSettings } from '@/lib/settings/types';
import type {
  CustomApertureType,
  CustomAssemblyRole,
  CustomCutEnds,
  CustomGlassReference,
  CustomGridTemplate,
  CustomLeafRole,
  CustomLineDefinitionV2,
  CustomOrientation,
  CustomSlidingPattern,
  CustomVariant,
} from './types';

/**
 * The calculation of one custom-line piece. It is stored with the piece, so its field names stay. Lengths are
 * centimetres; quantities and costs are for all `units` of the bundle, which a quotation calculates as 1.
 */

export type EngineIssueCode =
  | 'LINE_NOT_READY'
  | 'INVALID_MEASURES'
  | 'QUANTITY_INVALID'
  | 'VARIANT_NOT_FOUND'
  | 'PROFILE_NOT_FOUND'
  | 'FORMULA_INVALID'
  | 'SCOPE_INVALID'
  | 'PROFILE_FINISH_MISSING'
  | 'PROFILE_FINISH_INVALID'
  | 'PROFILE_PRICE_MISSING'
  | 'BAR_PARAMETERS_INVALID'
  | 'GRID_USAGE_INVALID'
  | 'GLASS_REFERENCE_INVALID'
  | 'GLASS_PRICE_MISSING'
  | 'FILL_NOT_FOUND'
  | 'FILL_USAGE_INVALID'
  | 'FILL_PARAMETER_MISSING'
  | 'HARDWARE_NOT_FOUND'
  | 'HARDWARE_PRICE_MISSING'
  | 'OPTIMIZATION_IMPOSSIBLE';

/** Why a piece can't be calculated. */
export interface EngineIssue {
  code: EngineIssueCode;
  severity: 'error';
  /** The element at fault, as "variants.<id>.profileUsages.<id>.quantity". */
  path: string;
  /** Spanish, shown to the user. */
  message: string;
}

export interface CustomGlassSelection extends GlassProcesses {
  type: 'vidrio';
  glassType: GlassType;
  thicknessMm: number;
  laminadoConfig?: LaminatedGlassConfig;
}

export interface CustomPlankSelection {
  type: 'duela_sencilla' | 'duela_doble_vista';
  /** Finish id. */
  color: string;
  chargeMethod: PanelFillChargeMethod;
  /** Absent means horizontal. */
  orientation?: PlankOrientation;
}

/** What fills the leaves of the piece. */
export type CustomPanelSelection = CustomGlassSelection | CustomPlankSelection;

export interface CustomPieceInput {
  line: CustomLineDefinitionV2;
  variantId: string;
  baseCm: number;
  heightCm: number;
  units: number;
  settings: AppSettings;
  /** Profile id to finish id. */
  profileFinishSelections: Record<string, string>;
  panelSelection?: CustomPanelSelection | null;
  /** Only false leaves the grid out. */
  includeConfiguredGrid?: boolean;
  selectedGridTemplateId: string | null;
  /** ISO 8601, for the snapshot. */
  capturedAt: string;
}

/** What the live preview draws a piece from, before anything is calculated. */
export interface CustomQuotePreviewInput {
  line: CustomLineDefinitionV2;
  variant: CustomVariant;
  widthCm: number;
  heightCm: number;
  includeGrid: boolean;
  selectedGridTemplateId?: string | null;
  /** Profile id to finish id. */
  profileFinishSelections?: Record<string, string>;
  finishCatalog?: AluminumFinish[];
}

/** One kind of cut, of a profile or of the grid. */
export interface CustomProfilePiece {
  id: string;
  source: 'profile' | 'grid';
  sourceUsageId: string;
  profileId: string;
  profileName: string;
  finishId: string;
  finishName: string;
  finishSwatchHex: string;
  finishRenderHex: string;
  functionName: string;
  orientation: CustomOrientation | 'otro';
  assemblyRole: CustomAssemblyRole;
  /** Of one cut. */
  lengthCm: number;
  quantity: number;
  cutEnds: CustomCutEnds | null;
  barLengthCm: number;
  headTrimCm: number;
  kerfCm: number;
  /** "per_bar". Any other mode, which a stored piece may hold, prices the metre. */
  priceMode: string;
  /** Of one bar, or one metre, in the chosen finish. */
  price: number;
  /** The bar's price by the length that the cuts take. */
  proportionalCost: number;
  leafSlotIds: string[];
  /** Only for the grid. */
  visualElementCount?: number | null;
}

export interface CustomGlassPiece {
  id: string;
  sourceUsageId: string;
  label: string;
  leafSlotIds: string[];
  widthCm: number;
  heightCm: number;
  quantity: number;
  /** Of all panes. */
  areaM2: number;
  /** The glass that was priced. */
  reference: CustomGlassReference;
  pricePerM2: number;
  totalCost: number;
  laminadoConfig?: LaminatedGlassConfig;
}

export interface CustomFillPiece {
  id: string;
  sourceUsageId: string;
  fillId: string;
  name: string;
  unit: string;
  pricingBasis: string;
  leafSlotIds: string[];
  /** Both are null for planks. */
  measureCm: number | null;
  secondaryMeasureCm: number | null;
  /** Square metres for the basis "area", pieces for any other; planks where planks fill the leaves. */
  physicalQuantity: number;
  unitCost: number;
  totalCost: number;
}

export interface CustomHardwarePiece {
  id: string;
  sourceUsageId: string;
  hardwareId: string;
  name: string;
  quantity: number;
  unitPrice: number;
  totalCost: number;
}

export interface CustomPieceCosts {
  profiles: number;
  glass: number;
  /** Planks included. */
  fills: number;
  hardware: number;
  total: number;
}

export interface CustomRenderLeaf {
  id: string;
  index: number;
  role: CustomLeafRole | null;
  label: string;
}

export interface CustomRenderGrid {
  id: string;
  orientation: CustomOrientation;
  leafSlotIds: string[];
  /** Bars in each leaf. */
  visualElementCount: number;
  profileName: string;
  finishId: string;
  renderHex: string;
}

export interface CustomRenderMaterial {
  id: string;
  kind: 'glass' | 'fill';
  leafSlotIds: string[];
  label: string;
}

interface ChosenProfileFinish {
  profileId: string;
  profileName: string;
  finishId: string;
  finishName: string;
  swatchHex: string;
  renderHex: string;
}

export interface CustomRenderProfileFinish extends ChosenProfileFinish {
  assemblyRoles: CustomAssemblyRole[];
}

/** What the drawings of a custom-line piece need to know. */
export interface CustomRenderModel {
  widthCm: number;
  heightCm: number;
  apertureType: CustomApertureType;
  slidingPattern: CustomSlidingPattern | null;
  selectedGridTemplate: CustomGridTemplate | null;
  leaves: CustomRenderLeaf[];
  grids: CustomRenderGrid[];
  materials: CustomRenderMaterial[];
  profileFinishes: CustomRenderProfileFinish[];
}

export interface CustomSelectedProfileFinish extends ChosenProfileFinish {
  pricePerBar: number;
}

export interface CustomPanelCost {
  unit: 'm2' | 'bar';
  unitPrice: number;
  totalCost: number;
  /** Only for planks. */
  chargeMethod?: PanelFillChargeMethod;
}

/** The line as it was when the piece was quoted. */
export interface CustomLineSnapshot {
  schemaVersion: 2;
  sourceId: string;
  sourceRevision: number;
  /** ISO 8601. */
  capturedAt: string;
  selectedVariantId: string;
  selectedGridTemplateId: string | null;
  selectedProfileFinishes: CustomSelectedProfileFinish[];
  /** Absent when no panel was chosen, as its cost. */
  selectedPanel?: CustomPanelSelection;
  selectedPanelCost?: CustomPanelCost;
  /** Of its variants only the quoted one: the history is one stored value and a line is large. */
  definition: CustomLineDefinitionV2;
}

export interface CustomPieceBundle {
  ok: true;
  lineId: string;
  variantId: string;
  selectedGridTemplateId: string | null;
  lineName: string;
  series: string;
  baseCm: number;
  heightCm: number;
  units: number;
  /** The profiles' cuts, then the grid's. */
  profiles: CustomProfilePiece[];
  glass: CustomGlassPiece[];
  fills: CustomFillPiece[];
  panelAreas: PanelFillArea[];
  panelFill: PanelFillCost | null;
  hardware: CustomHardwarePiece[];
  costs: CustomPieceCosts;
  optimization: CustomProfileOptimization;
  render: CustomRenderModel;
  snapshot: CustomLineSnapshot;
  /** Issues that don't stop the calculation; there are none of that kind yet. */
  warnings: EngineIssue[];
}

export interface CustomPieceFailure {
  ok: false;
  issues: EngineIssue[];
}

/** The glass of a custom-line piece, for documents. */
export interface CustomGlassDocumentFields extends GlassProcesses {
  tipo: GlassType;
  laminadoConfig?: LaminatedGlassConfig;
}
