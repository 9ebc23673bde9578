import { clamp } from '@/lib/records/clamp';
import type { CustomGridTemplate, CustomGridUsage, CustomOrientation, CustomVariant } from './types';

type Spaces = Pick<CustomGridTemplate, 'baseSpaces' | 'heightSpaces'>;

const MOST_SPACES = 12;

/** What the builder offers, in columns and rows. */
export const CUSTOM_GRID_TEMPLATE_PRESETS: readonly Spaces[] = [
  { baseSpaces: 2, heightSpaces: 1 },
  { baseSpaces: 2, heightSpaces: 2 },
  { baseSpaces: 2, heightSpaces: 3 },
  { baseSpaces: 3, heightSpaces: 3 },
  { baseSpaces: 4, heightSpaces: 3 },
  { baseSpaces: 4, heightSpaces: 4 },
  { baseSpaces: 4, heightSpaces: 5 },
  { baseSpaces: 4, heightSpaces: 6 },
];

export const gridTemplateLabel = ({ baseSpaces, heightSpaces }: Spaces): string => `${baseSpaces} × ${heightSpaces}`;

export const legacyGridTemplateId = (variantId: string): string => `${variantId}:grid-template:legacy`;

/** A design for the variant, under an id that none of its templates has. */
export function createCustomGridTemplate(
  { id: variantId, gridTemplates = [] }: Pick<CustomVariant, 'id' | 'gridTemplates'>,
  baseSpaces: number,
  heightSpaces: number,
): CustomGridTemplate {
  const spaces = { baseSpaces: wholeSpaces(baseSpaces), heightSpaces: wholeSpaces(heightSpaces) };
  const taken = new Set(gridTemplates.map(({ id }) => id));
  const firstId = `${variantId}:grid-template:${spaces.baseSpaces}x${spaces.heightSpaces}`;
  let id = firstId;
  for (let copy = 2; taken.has(id); copy += 1) id = `${firstId}:${copy}`;
  return { id, name: gridTemplateLabel(spaces), ...spaces };
}

/** The bars that the design draws in a leaf: they lie between its spaces. */
export function visualGridCount({ baseSpaces, heightSpaces }: Spaces, orientation: CustomOrientation | null): number {
  return Math.max(0, (orientation === 'horizontal' ? heightSpaces : baseSpaces) - 1);
}

/** The designs of a variant as they are to be read; one from before there were designs gets the one that its bars form. */
export function readGridTemplates({ id, gridTemplates = [], gridUsages = [] }: CustomVariant): CustomGridTemplate[] {
  if (gridTemplates.length > 0) return gridTemplates.map(readGridTemplate);
  return gridUsages.length > 0 ? [inferLegacyGridTemplate(id, gridUsages)] : [];
}

function readGridTemplate(template: CustomGridTemplate): CustomGridTemplate {
  const stored = {
    baseSpaces: wholeSpaces(template.baseSpaces),
    heightSpaces: wholeSpaces(template.heightSpaces),
  };
  const isTurned = isTurnedPreset(template.id, stored);
  const spaces = isTurned ? { baseSpaces: 2, heightSpaces: 3 } : stored;
  const name = template.name?.trim() ? template.name : '';
  const keepsName = name && !(isTurned && /^3\s*[×x]\s*2$/i.test(name.trim()));
  return { ...template, name: keepsName ? name : gridTemplateLabel(spaces), ...spaces };
}

/** An earlier preset was stored with its columns and rows exchanged. */
const isTurnedPreset = (id: string, { baseSpaces, heightSpaces }: Spaces): boolean =>
  baseSpaces === 3 && heightSpaces === 2 && id.includes('grid-template:3x2');

function inferLegacyGridTemplate(variantId: string, usages: CustomGridUsage[]): CustomGridTemplate {
  const spacesAcross = (orientation: CustomOrientation) =>
    usages
      .filter((usage) => usage.orientation === orientation)
      .reduce((most, { visualElementCount }) => Math.max(most, wholeSpaces(visualElementCount) + 1), 1);
  const spaces = {
    baseSpaces: wholeSpaces(spacesAcross('vertical')),
    heightSpaces: wholeSpaces(spacesAcross('horizontal')),
  };
  return {
    id: legacyGridTemplateId(variantId),
    name: `Cuadrícula configurada · ${gridTemplateLabel(spaces)}`,
    ...spaces,
  };
}

const wholeSpaces = (value: number | null): number =>
  typeof value === 'number' && Number.isFinite(value) ? clamp(Math.floor(value), 1, MOST_SPACES) : 1;
