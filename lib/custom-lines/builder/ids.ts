import { deterministicCustomLineId } from '../line-id';
import type { CustomLineDefinitionV2, CustomVariant } from '../types';

interface NewId {
  line: CustomLineDefinitionV2;
  /** What the element is and where it stands. */
  path: string;
  firstIndex: number;
  value: unknown;
  takenIds: ReadonlySet<string>;
}

/** An id for an element that the builder adds. After others were removed its place can repeat, so it counts on. */
export function freeCustomId({ line, path, firstIndex, value, takenIds }: NewId): string {
  for (let index = firstIndex; ; index += 1) {
    const id = deterministicCustomLineId(line.id, path, index, value);
    if (!takenIds.has(id)) return id;
  }
}

/** The same for definitions and usages, which share one count. */
export function nextNestedId(line: CustomLineDefinitionV2, path: string, seed: string): string {
  const takenIds = nestedIds(line);
  return freeCustomId({ line, path, firstIndex: takenIds.size, value: { seed }, takenIds });
}

export const idsOf = (elements: readonly { id: string }[]): ReadonlySet<string> =>
  new Set(elements.map(({ id }) => id));

function nestedIds({ profiles, fillDefinitions = [], hardware, variants = [] }: CustomLineDefinitionV2) {
  return idsOf([...profiles, ...fillDefinitions, ...hardware, ...variants.flatMap(usagesOf)]);
}

const usagesOf = (variant: CustomVariant): { id: string }[] => [
  ...variant.profileUsages,
  ...(variant.gridUsages ?? []),
  ...(variant.glassUsages ?? []),
  ...(variant.fillUsages ?? []),
  ...(variant.hardwareUsages ?? []),
];
