import { ownValue } from '@/lib/records/own-value';
import { DEFAULT_ALUMINUM_FINISHES } from '@/lib/settings/finishes';
import type { SystemFinish } from '@/lib/settings/profiles';
import type { AluminumFinish } from '@/lib/settings/types';
import type { ProductVisualFinish } from './types';

type FinishLook = Omit<ProductVisualFinish, 'id' | 'name'>;

const SYSTEM_FINISH_LOOKS: Readonly<Record<SystemFinish, FinishLook>> = {
  blanco: { fill: '#F2F2F0', edge: '#C9CBCB', highlight: '#FFFFFF', material: 'brushed' },
  natural: { fill: '#BFC2C3', edge: '#929799', highlight: '#E0E2E2', material: 'brushed' },
  champagne: { fill: '#B5AA96', edge: '#8E846F', highlight: '#D4CBB9', material: 'brushed' },
  duro_e: { fill: '#343331', edge: '#252523', highlight: '#464440', material: 'matte' },
  negro_brillante: { fill: '#121315', edge: '#070809', highlight: '#292C30', material: 'polished' },
  nogal: { fill: '#67422F', edge: '#3E291F', highlight: '#8C654B', material: 'wood' },
  pino: { fill: '#D99C52', edge: '#A96932', highlight: '#E7B874', material: 'wood' },
  cerezo: { fill: '#9A5034', edge: '#6E3023', highlight: '#C07854', material: 'wood' },
};

const LIGHT_FINISHES = ['blanco', 'natural', 'champagne'];

/** Such profiles are drawn flat, without strong shadows. */
export const isLightFinish = (id: string): boolean => LIGHT_FINISHES.includes(id);

/** How a finish of the catalogue looks; a finish that was deleted since looks like natural aluminium. */
export function resolveFinish(id: string, catalog: readonly AluminumFinish[] = []): ProductVisualFinish {
  const finish = findFinish(catalog, id) ?? findFinish(DEFAULT_ALUMINUM_FINISHES, id);
  if (!finish) return resolveFinish('natural');
  return { id: finish.id, name: finish.name, ...(ownValue(SYSTEM_FINISH_LOOKS, finish.id) ?? addedFinishLook(finish)) };
}

/** For parts too small to show more than the colour of a standard finish; any other looks like natural aluminium. */
export const plainFinishColour = (id: string): string =>
  findFinish(DEFAULT_ALUMINUM_FINISHES, id)?.renderHex ?? '#BFC2C3';

const findFinish = (catalog: readonly AluminumFinish[], id: string) => catalog.find((finish) => finish.id === id);

function addedFinishLook({ renderHex, swatchHex }: AluminumFinish): FinishLook {
  return { fill: renderHex, edge: contrastEdge(renderHex), highlight: swatchHex, material: 'brushed' };
}

/** Edges of a bright finish are darker than it is, but not black. */
function contrastEdge(colour: string): string {
  const hex = colour.replace('#', '');
  if (!/^[0-9a-f]{6}$/i.test(hex)) return '#27313A';
  const value = parseInt(hex, 16);
  const [red, green, blue] = [value >> 16, (value >> 8) & 0xff, value & 0xff] as const;
  const luminance = (299 * red + 587 * green + 114 * blue) / 1000;
  return luminance > 155 ? '#59636D' : '#101418';
}
