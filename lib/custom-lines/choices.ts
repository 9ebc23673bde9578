import { ownValue } from '@/lib/records/own-value';
import type {
  CustomApertureType,
  CustomBuilderStep,
  CustomEarlierBuilderStep,
  CustomLeafCount,
  CustomQuantityScope,
} from './types';

/** What a workshop can build its lines for, in the order in which the builder offers it. */

export const CUSTOM_APERTURE_OPTIONS: readonly CustomApertureType[] = [
  'fija',
  'corrediza',
  'abatible',
  'proyectable',
  'oscilobatiente',
  'plegadiza',
];

export const CUSTOM_LEAF_COUNT_OPTIONS: readonly CustomLeafCount[] = [1, 2, 3, 4, 6];

/** The builder's steps, in order. */
export const CUSTOM_BUILDER_STEPS: readonly CustomBuilderStep[] = [
  'identity',
  'apertures',
  'modulations',
  'profiles',
  'hardware',
  'configuration',
  'review',
];

/** Those of the earlier builder, on which a draft may still stand. */
export const CUSTOM_LEGACY_BUILDER_STEPS: readonly (CustomBuilderStep | CustomEarlierBuilderStep)[] = [
  'identity',
  'apertures',
  'modulations',
  'profiles',
  'variants',
  'commercial',
  'grid',
  'fills',
  'hardware',
  'review',
];

const SCOPE_LABELS: Record<CustomQuantityScope['type'], string> = {
  per_unit: 'Cantidad fija por pieza',
  all_leaves: 'Cantidad por cada hoja',
  leaf_slots: 'Sólo en hojas seleccionadas',
  leaf_role: 'Sólo en un tipo de hoja',
  modulation_total: 'Total de esta configuración',
  regions: 'Sólo en regiones seleccionadas',
};

export const quantityScopeLabel = ({ type }: CustomQuantityScope): string =>
  ownValue(SCOPE_LABELS, type) ?? SCOPE_LABELS.regions;
