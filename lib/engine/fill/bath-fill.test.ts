/*
 * Runs the bath fill for one opening of 120 × 180 cm with the default settings, changing only the
 * fill and the arrangement of the leaves. The sizes must be the same for every material; labels,
 * cost and plank count differ.
 */
import { expect, test } from 'vitest';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calcBathFill } from './bath-fill';
import type { BathConfig, PanelFillType } from '../types';

const fill = (type: PanelFillType, config: BathConfig = 'fijo_corredizo') =>
  calcBathFill({
    ancho: 120,
    alto: 180,
    config,
    type,
    color: 'blanco',
    glassType: 'claro',
    glassThickness: 6,
    esmerilado: false,
    templado: false,
    laminado: false,
    insulado: false,
    settings: DEFAULT_SETTINGS,
  });

// Two leaves 55 cm wide, 169.5 and 168.5 high: 1.859 m², or 14 planks in each.
test.each<[PanelFillType, string[], number, number]>([
  ['vidrio', ['Vidrio fijo', 'Vidrio corredizo'], 557.7, 0],
  ['plastico', ['Plástico fijo', 'Plástico corredizo'], 700, 0],
  ['duela_sencilla', ['Duela fijo', 'Duela corredizo'], 1514.75, 28],
])('a bath enclosure filled with "%s" has the areas %j and costs %d', (type, labels, cost, planks) => {
  // Glass costs 1.859 m² at 300. The planks lie across, 28 × 55 cm = 1540 cm in all.
  const { areas, selectedCost, totalDuelas } = fill(type);
  expect(areas.map(({ label }) => label)).toEqual(labels);
  expect(areas.map(({ ancho, alto }) => [ancho, alto])).toEqual([
    [55, 169.5],
    [55, 168.5],
  ]);
  expect([selectedCost, totalDuelas]).toEqual([cost, planks]);
});

test('two sliding leaves are equal', () => {
  // Without a fixed leaf both take the lower height, and only the section key tells them apart.
  expect(fill('vidrio', 'corredizo_corredizo').areas).toMatchObject([
    { label: 'Vidrio corredizo', ancho: 55, alto: 168.5, sectionKey: 'bano-0' },
    { label: 'Vidrio corredizo', ancho: 55, alto: 168.5, sectionKey: 'bano-1' },
  ]);
});
