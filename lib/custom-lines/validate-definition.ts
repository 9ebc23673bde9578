/*
 * Collects the reasons why a definition can't be stored. A check of the overall shape comes first
 * and ends the run when it fails; after it, small functions for identity, catalog, modulations,
 * choices, variants and fills return their rules as pairs of a flag and a message. The messages of
 * the broken rules come back together in that order, so a caller sees all of them at once. An
 * empty result means that the line passes.
 */
import { isAmount } from '@/lib/records/amount';
import { CUSTOM_APERTURE_OPTIONS, CUSTOM_LEAF_COUNT_OPTIONS } from './choices';
import { CUSTOM_LINE_SCHEMA_VERSION, hasSoundParts } from './definition-shape';
import type { CustomCutEnds, CustomLineDefinitionV2, CustomModulation, CustomVariant } from './types';

/** A rule's message, and whether it is broken. */
type Finding = [broken: boolean, message: string];

/** What keeps a line from being stored; nothing when it is sound. Runs on text from storage, so it trusts no list. */
export function validateCustomLineDefinitionV2(line: CustomLineDefinitionV2): string[] {
  // This has to come first: the functions below call `flatMap` and `every` on the lists and would
  // throw on a missing one.
  if (!hasSoundParts(line)) return ['la definición está incompleta'];
  const findings: Finding[] = [
    ...identityFindings(line),
    ...catalogFindings(line),
    ...line.modulations.flatMap(modulationFindings),
    ...choiceFindings(line),
    ...(line.variants ?? []).flatMap(variantFindings),
    ...fillFindings(line),
  ];
  return findings.filter(([broken]) => broken).map(([, message]) => message);
}

function identityFindings(line: CustomLineDefinitionV2): Finding[] {
  // Two elements that both lack an id break two rules, the one for blank ids and the one for
  // duplicates, as undefined counts once in the set.
  const ids = internalIds(line);
  return [
    [line.schemaVersion !== CUSTOM_LINE_SCHEMA_VERSION, 'schemaVersion debe ser 2'],
    [isBlank(line.id), 'id raíz obligatorio'],
    [!Number.isInteger(line.revision) || line.revision < 1, 'revision debe ser un entero positivo'],
    [ids.some(isBlank), 'todos los IDs internos son obligatorios'],
    [new Set(ids).size < ids.length, 'los IDs internos deben ser únicos'],
  ];
}

function catalogFindings({ profiles, hardware }: CustomLineDefinitionV2): Finding[] {
  // A profile without a formula adds no operations and so can't break the rule.
  const operations = profiles.flatMap(({ formula }) => formula?.operations ?? []);
  // Null stands for a value still open and passes. No lower limit is given for these quantities,
  // so a negative whole number passes as well, while 1.5 doesn't.
  return [
    [!operations.every(({ value }) => isFiniteOrNull(value)), 'las operaciones de perfil deben ser finitas'],
    [
      !profiles.every(({ baseQuantity }) => isWholeOrNull(baseQuantity)),
      'las cantidades de perfil deben ser enteras o null',
    ],
    [
      !hardware.every(({ baseQuantity, unitPrice }) => isWholeOrNull(baseQuantity) && isFiniteOrNull(unitPrice)),
      'las cantidades de herrajes deben ser enteras y los precios finitos o null',
    ],
  ];
}

/**
 * A role may be null, which is how a leaf without a settled role is stored. The number of slots
 * isn't compared with the leaf count here, so migrated modulations, which have no slots, pass.
 */
function modulationFindings({ id, leafCount, leafSlots }: CustomModulation): Finding[] {
  return [
    [!CUSTOM_LEAF_COUNT_OPTIONS.includes(leafCount), `modulación inválida: ${id}`],
    ...leafSlots.map((slot): Finding => [
      slot.role !== null && !CUSTOM_APERTURE_OPTIONS.includes(slot.role),
      `rol inválido: ${slot.id}`,
    ]),
  ];
}

/**
 * Lines without these two lists pass, as an empty list satisfies `every`. The defaults replace
 * undefined, not null.
 */
function choiceFindings({ supportedApertures = [], supportedLeafCounts = [] }: CustomLineDefinitionV2): Finding[] {
  return [
    [
      !supportedApertures.every((aperture) => CUSTOM_APERTURE_OPTIONS.includes(aperture)),
      'la línea contiene una apertura no soportada',
    ],
    [
      !supportedLeafCounts.every((count) => CUSTOM_LEAF_COUNT_OPTIONS.includes(count)),
      'la línea contiene una modulación no soportada',
    ],
  ];
}

function variantFindings(variant: CustomVariant): Finding[] {
  const { id, apertureType, leafCount, leafSlots, profileUsages } = variant;
  // These lists are optional in a variant, unlike `leafSlots` and `profileUsages`.
  const { gridUsages = [], glassUsages = [], hardwareUsages = [] } = variant;
  // A variant must have one slot for each leaf: four leaves with three slots are refused. Profiles
  // and hardware may be used 0 times, but a grid or pane that is listed needs at least 1, or null
  // while it is open.
  return [
    [!CUSTOM_APERTURE_OPTIONS.includes(apertureType), `apertura inválida: ${id}`],
    [!CUSTOM_LEAF_COUNT_OPTIONS.includes(leafCount), `cantidad de hojas inválida: ${id}`],
    [leafSlots.length !== leafCount, `slots incompletos: ${id}`],
    [!profileUsages.every(({ quantity }) => isWholeOrNull(quantity, 0)), `cantidad de uso inválida: ${id}`],
    [!profileUsages.every(({ cutEnds }) => areCutEndsOrNull(cutEnds)), `ángulo de uso inválido: ${id}`],
    [
      !gridUsages.every(
        ({ quantity, visualElementCount, cutEnds }) =>
          isWholeOrNull(quantity, 1) && isWholeOrNull(visualElementCount, 1) && areCutEndsOrNull(cutEnds),
      ),
      `cuadrícula inválida: ${id}`,
    ],
    [!glassUsages.every(({ quantity }) => isWholeOrNull(quantity, 1)), `vidrio inválido: ${id}`],
    [!hardwareUsages.every(({ quantity }) => isWholeOrNull(quantity, 0)), `herraje inválido: ${id}`],
  ];
}

/**
 * `Number.isFinite` doesn't convert, so a parameter stored as the text "3" is refused. A fill
 * without parameters passes.
 */
function fillFindings({ fillDefinitions = [] }: CustomLineDefinitionV2): Finding[] {
  return [
    [
      !fillDefinitions.every(
        ({ unitCost, parameters }) =>
          (unitCost === null || isAmount(unitCost)) && Object.values(parameters).every(Number.isFinite),
      ),
      'los rellenos contienen costos o parámetros inválidos',
    ],
  ];
}

/**
 * Ids are pooled across kinds, so a profile and a hardware item with the same id count as
 * duplicates. The id of the line itself isn't among them and has its own rule.
 */
function internalIds({ variants = [], ...line }: CustomLineDefinitionV2): string[] {
  return [
    line.profiles,
    line.gridProfiles,
    line.glassRules,
    line.hardware,
    line.modulations,
    ...line.modulations.map(({ leafSlots }) => leafSlots),
    variants,
    ...variants.flatMap((variant) => [
      variant.leafSlots,
      variant.profileUsages,
      variant.gridUsages ?? [],
      variant.glassUsages ?? [],
      variant.fillUsages ?? [],
      variant.hardwareUsages ?? [],
    ]),
    line.fillDefinitions ?? [],
  ].flatMap((elements) => elements.map(({ id }) => id));
}

/** A stored id can be missing or no text at all. */
const isBlank = (id: unknown): boolean => typeof id !== 'string' || id.trim() === '';

/**
 * A missing field is undefined, not null, and is therefore refused.
 */
const isFiniteOrNull = (value: number | null): boolean => value === null || Number.isFinite(value);

/**
 * Without `atLeast` there is no lower limit, since any whole number is above negative infinity.
 */
const isWholeOrNull = (value: number | null, atLeast = Number.NEGATIVE_INFINITY): boolean =>
  value === null || (Number.isInteger(value) && value >= atLeast);

/**
 * Just these two exact angles pass; 44.9 or the text "45" doesn't.
 */
const isCutAngle = (degrees: number): boolean => degrees === 0 || degrees === 45;

/** Older usages lack the field. */
const areCutEndsOrNull = (ends: CustomCutEnds | null | undefined): boolean =>
  !ends || (isCutAngle(ends.leftDeg) && isCutAngle(ends.rightDeg));
