import { ownValue } from '@/lib/records/own-value';
import { isLength, profileInventoryGroup, pruneUnusedEmptyCustomProfiles } from './profiles';
import { CUSTOM_BUILDER_STEPS } from '../choices';
import { usedHardwareIds, validateCustomCommercialConfigurationV2 } from '../commercial-state';
import { usedProfileIds } from '../common-finishes';
import { parameterName } from '../formulas';
import { selectedLeaves } from '../piece/quantity-scope';
import type { CustomStepCheck } from '../result-types';
import type {
  CustomBuilderState,
  CustomBuilderStep,
  CustomFormula,
  CustomFormulaOperation,
  CustomGlassUsage,
  CustomGridUsage,
  CustomHardwareUsage,
  CustomLineDefinitionV2,
  CustomOrientation,
  CustomProfileUsage,
  CustomQuantityScope,
  CustomVariant,
} from '../types';

type Check = (line: CustomLineDefinitionV2) => CustomStepCheck;

/** Whether a step of the builder is complete, and what the user still has to do there. An unknown step asks for all. */
export const validateCustomBuilderStep = (
  line: CustomLineDefinitionV2,
  step: CustomBuilderState['currentStep'],
): CustomStepCheck => (ownValue<Check>(STEP_CHECKS, step) ?? checkReview)(line);

/** Whether the settings hold all prices that the line needs. */
export function validateCustomCommercialReadiness(line: CustomLineDefinitionV2): CustomStepCheck {
  switch (validateCustomCommercialConfigurationV2(line).reason) {
    case 'profiles':
      return incomplete(
        'Configura en Configuración General al menos un acabado común con costo para todos los perfiles utilizados.',
      );
    case 'hardware':
      return incomplete('Configura en Configuración General el costo de los herrajes utilizados.');
    default:
      return COMPLETE;
  }
}

const COMPLETE: CustomStepCheck = { valid: true, message: null };

const incomplete = (message: string): CustomStepCheck => ({ valid: false, message });

const completeWhen = (isComplete: boolean, message: string): CustomStepCheck =>
  isComplete ? COMPLETE : incomplete(message);

const STEP_CHECKS: Record<CustomBuilderStep, Check> = {
  identity: ({ name, series }) =>
    completeWhen(isFilled(name) && isFilled(series), 'Completa el nombre y la serie o identificador.'),
  apertures: ({ supportedApertures = [] }) =>
    completeWhen(supportedApertures.length > 0, 'Selecciona al menos un tipo de apertura.'),
  modulations: ({ supportedLeafCounts = [], variants = [] }) =>
    completeWhen(
      supportedLeafCounts.length > 0 && variants.length > 0,
      'Selecciona hojas y activa al menos una combinación.',
    ),
  profiles: checkProfiles,
  hardware: ({ hardware }) =>
    completeWhen(
      hardware.every(({ name }) => isFilled(name)),
      'Escribe el nombre de cada herraje o elimina las filas vacías.',
    ),
  configuration: checkConfiguration,
  review: checkReview,
};

/** Rows left blank don't count: they go when the user leaves the step. */
function checkProfiles(line: CustomLineDefinitionV2): CustomStepCheck {
  const { profiles } = pruneUnusedEmptyCustomProfiles(line);
  if (profiles.length === 0) return incomplete('Agrega al menos un perfil con nombre.');
  return completeWhen(
    isLength(line.builder?.barLengthCm) &&
      profiles.every((profile) => isFilled(profile.name) && profileInventoryGroup(profile) !== null),
    'Completa la longitud de barra y el nombre de cada perfil utilizado.',
  );
}

function checkConfiguration(line: CustomLineDefinitionV2): CustomStepCheck {
  const { variants = [] } = line;
  if (variants.length === 0) return incomplete('Activa al menos una configuración en Modulaciones.');
  return completeWhen(
    incompleteVariants(line).length === 0,
    'Completa perfiles, cantidades, fórmulas, herrajes y panel de cada configuración.',
  );
}

/** Those that the configuration step still waits for: it shows one at a time, and that one may be complete. */
export const incompleteVariants = (line: CustomLineDefinitionV2): CustomVariant[] =>
  (line.variants ?? []).filter((variant) => !isVariantConfigured(variant, line));

interface UnusedElement {
  name: string;
  /** Empty where no configuration takes it. */
  missingIn: CustomVariant[];
}

/**
 * Profiles and hardware that no configuration takes, or not all with the same opening. That may be meant, but one that was
 * deleted and added again is missing in every window whose cuts weren't entered anew.
 */
export function unusedElements({ profiles, hardware, variants = [] }: CustomLineDefinitionV2): UnusedElement[] {
  return [...profiles, ...hardware].flatMap(({ id, name }) => {
    const using = variants.filter((variant) => takesElement(variant, id));
    const missingIn = variants.filter(
      (variant) => !using.includes(variant) && using.some(({ apertureType }) => apertureType === variant.apertureType),
    );
    return using.length === 0 || missingIn.length > 0 ? [{ name, missingIn }] : [];
  });
}

const takesElement = (variant: CustomVariant, id: string): boolean =>
  usedProfileIds([variant], true).includes(id) || usedHardwareIds({ variants: [variant] }).includes(id);

function checkReview(line: CustomLineDefinitionV2): CustomStepCheck {
  const isPending = CUSTOM_BUILDER_STEPS.some((step) => step !== 'review' && !STEP_CHECKS[step](line).valid);
  if (isPending) return incomplete('Revisa los pasos pendientes antes de cerrar la configuración.');
  const prices = validateCustomCommercialReadiness(line);
  if (!prices.valid) return prices;
  return completeWhen(
    line.review.issues.length === 0,
    'Esta definición conserva observaciones heredadas que requieren revisión manual.',
  );
}

function isVariantConfigured(variant: CustomVariant, line: CustomLineDefinitionV2): boolean {
  const { profileUsages, gridUsages = [], glassUsages = [], hardwareUsages = [] } = variant;
  return (
    profileUsages.length > 0 &&
    profileUsages.every((usage) => isProfileUsageComplete(usage, variant, line)) &&
    gridUsages.every((usage) => isGridUsageComplete(usage, variant, line)) &&
    glassUsages.length > 0 &&
    glassUsages.every((usage) => isGlassUsageComplete(usage, variant)) &&
    hardwareUsages.every((usage) => isHardwareUsageComplete(usage, line))
  );
}

const isProfileUsageComplete = (
  { profileId, quantity, orientation, formula, scope }: CustomProfileUsage,
  variant: CustomVariant,
  line: CustomLineDefinitionV2,
): boolean =>
  hasElement(line.profiles, profileId) &&
  isWhole(quantity, 1) &&
  hasDirection(orientation) &&
  isFormulaComplete(formula) &&
  validUsageScope(scope, variant, line);

const isGridUsageComplete = (
  { profileId, leafSlotIds, quantity, orientation, formula }: CustomGridUsage,
  variant: CustomVariant,
  line: CustomLineDefinitionV2,
): boolean =>
  hasElement(line.profiles, profileId) &&
  areLeavesOf(variant, leafSlotIds) &&
  isWhole(quantity, 1) &&
  hasDirection(orientation) &&
  isFormulaComplete(formula);

const isGlassUsageComplete = (
  { leafSlotIds, quantity, widthFormula, heightFormula }: CustomGlassUsage,
  variant: CustomVariant,
): boolean =>
  areLeavesOf(variant, leafSlotIds) &&
  isWhole(quantity, 1) &&
  isFormulaComplete(widthFormula) &&
  isFormulaComplete(heightFormula);

const isHardwareUsageComplete = (
  { hardwareId, quantity }: CustomHardwareUsage,
  { hardware }: CustomLineDefinitionV2,
): boolean => hasElement(hardware, hardwareId) && isWhole(quantity, 0);

function validUsageScope(
  scope: CustomQuantityScope,
  variant: CustomVariant,
  { supportedApertures = [] }: CustomLineDefinitionV2,
): boolean {
  switch (scope.type) {
    case 'leaf_slots':
      return areLeavesOf(variant, scope.slotIds);
    case 'leaf_role':
      return supportedApertures.includes(scope.role);
    case 'regions':
      return scope.regionIds.length > 0;
    default:
      return true;
  }
}

const isFormulaComplete = (formula: CustomFormula | null): boolean =>
  formula?.operations.every(isOperationComplete) ?? false;

function isOperationComplete(operation: CustomFormulaOperation): boolean {
  if (parameterName(operation)) return true;
  const { operator, value } = operation;
  return value !== null && Number.isFinite(value) && !(operator === '/' && value === 0);
}

const isFilled = (text: string): boolean => text.trim() !== '';

const isWhole = (quantity: number | null, atLeast: number): boolean =>
  quantity !== null && Number.isInteger(quantity) && quantity >= atLeast;

/** Cuts of the earlier builder lack it. */
const hasDirection = (orientation: CustomOrientation | null | undefined): boolean =>
  orientation === 'horizontal' || orientation === 'vertical';

const hasElement = (elements: readonly { id: string }[], wantedId: string): boolean =>
  elements.some(({ id }) => id === wantedId);

const areLeavesOf = ({ leafSlots }: CustomVariant, slotIds: readonly string[]): boolean =>
  selectedLeaves(slotIds, leafSlots).valid;
