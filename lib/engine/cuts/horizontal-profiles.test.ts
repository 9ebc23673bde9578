/*
 * Checks how chosen rails are replaced where a piece can't have them, how much height the
 * resulting pair takes, and how the pair is written on the cut list.
 */
import { expect, test } from 'vitest';
import {
  buildHorizontalProfileCuts,
  getHorizontalProfilesDiscount,
  normalizeHorizontalProfiles,
} from './horizontal-profiles';
import type { HorizontalProfiles, ProductId, ProfileInches } from '../types';

/**
 * This rail is for the top of a 3-inch leaf, so as a bottom choice it gives way to the usual one.
 */
const cabezal: HorizontalProfiles = { inferior: 'Cabezal', superior: 'Cabezal' };
const twoVeins: HorizontalProfiles = { inferior: 'Zoclo 2 venas', superior: 'Zoclo 2 venas' };

// A rail that the piece can't have would be cut, priced and taken off the glass all the same.
test.each<[HorizontalProfiles | null, ProfileInches, ProductId, string, string, number]>([
  [null, '2_pulgadas', 'ventana_corrediza', 'Zoclo 2 venas', 'Zoclo-Cabezal', 11.11],
  [cabezal, '2_pulgadas', 'ventana_corrediza', 'Zoclo 2 venas', 'Zoclo-Cabezal', 11.11],
  [cabezal, '3_pulgadas', 'ventana_corrediza', 'Zoclo 1 vena', 'Cabezal', 9.6],
  [cabezal, '2_pulgadas', 'puerta_abatible', 'Zoclo 1 vena', 'Cabezal', 9.6],
  [twoVeins, '2_pulgadas', 'ventana_corrediza', 'Zoclo 2 venas', 'Zoclo 2 venas', 14.88],
  [twoVeins, '2_pulgadas', 'puerta_abatible', 'Zoclo 2 venas', 'Zoclo 2 venas', 15.2],
])('%o in %s for %s gives %s below, %s above, %d cm together', (chosen, inches, product, below, above, height) => {
  const profiles = normalizeHorizontalProfiles(chosen, inches, product);
  expect(profiles).toEqual({ inferior: below, superior: above });
  // The sum uses the rails after replacement: 7.44 + 3.67 = 11.11, or 6 + 3.6 = 9.6. Two veins
  // count 7.44 in a 2-inch window but 7.6 in a door, hence 14.88 and 15.2.
  expect(getHorizontalProfilesDiscount(profiles, inches, product)).toBe(height);
});

test('equal rails are one line of the cut list, different ones two, the bottom first', () => {
  // Two leaves with two equal rails each make 4.
  expect(buildHorizontalProfileCuts(66, 2, twoVeins)).toEqual([{ perfil: 'Zoclo 2 venas', medida: 66, cantidad: 4 }]);
  expect(buildHorizontalProfileCuts(66, 2, { inferior: 'Zoclo 1 vena', superior: 'Cabezal' })).toEqual([
    { perfil: 'Zoclo 1 vena', medida: 66, cantidad: 2 },
    { perfil: 'Cabezal', medida: 66, cantidad: 2 },
  ]);
});
