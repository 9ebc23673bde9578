/*
 * Checks how hardware that a user edited is filed under a configuration, found again and laid over
 * newly calculated lines. The tests follow that round: the key of a piece, the matching of stored
 * lines to calculated ones, the merging of an edit into the remembered lists, and the comparison
 * of typed values with those sold. Expectations with toMatchObject name only the fields that
 * matter and tolerate others.
 */
import { expect, test } from 'vitest';
import type { HardwareLine } from '@/lib/engine/types';
import { normalizeHardwarePreferences } from '@/lib/settings/remembered-hardware';
import type { HardwarePreference } from '@/lib/settings/types';
import { createDefaultQuoteState } from './default-state';
import {
  applyHardwarePreferences,
  isTypedAlike,
  rememberedHardware,
  sanitizeHardwarePreferences,
  withEditedHardware,
} from './edited-hardware';
import { hardwareConfigurationKey } from './hardware-configuration';

// The settings of every user hold lists under these texts.
test('a configuration keeps its key, whatever the order of its fields', () => {
  const state = createDefaultQuoteState();
  // The gap before the last field is the absent custom line, and the closing null is the absent
  // composite configuration. Both keep their place in the text.
  expect(hardwareConfigurationKey(state)).toBe(
    'ventana_corrediza|linea_nacional|2_pulgadas|2|fijo_corredizo|fija_corrediza|abatible||null',
  );
  // The fields are deliberately out of order here. Serialising the object as it stands would put
  // altoFijo first and give another key for the same design.
  const compositeConfig = { altoFijo: 40, altoTotal: 210, tipo: 'travesano_superior', anchoTotal: 150.5 } as const;
  expect(hardwareConfigurationKey({ ...state, customLineId: 'l1', compositeConfig })).toBe(
    'ventana_corrediza|linea_nacional|2_pulgadas|2|fijo_corredizo|fija_corrediza|abatible|l1|' +
      '{"tipo":"travesano_superior","anchoTotal":150.5,"altoTotal":210,"altoFijo":40}',
  );
});

test('stored hardware finds its line by key, else by name and turn', () => {
  const calculated = [
    { nombre: 'Carretilla', cantidad: 4, precio: 10 },
    { nombre: 'Carretilla', cantidad: 2, precio: 10 },
    { nombre: 'Chapa nueva', cantidad: 1, precio: 80, claveTecnica: 'lock' },
    { nombre: 'Felpa', cantidad: 6, precio: 5 },
    { nombre: 'Kilos de vinil', cantidad: 0.5, precio: 120 },
  ];
  // The lock matches by its trimmed key although its name differs. The two first rollers go to the
  // two calculated ones in turn, the negative quantity becoming 0; the third finds no line left
  // and is ignored, as is the blank name.
  const stored = [
    { nombre: 'Chapa', cantidad: 1, precio: 95, claveTecnica: ' lock ', incluido: false },
    { nombre: 'Carretilla', cantidad: -4, precio: 12 },
    { nombre: 'Carretilla', cantidad: 3.7, precio: 13 },
    { nombre: 'Carretilla', cantidad: 9, precio: 99 },
    { nombre: '  ', cantidad: 1, precio: 1 },
    { nombre: 'Kilos de vinil', cantidad: 0.5, precio: 120 },
  ];
  expect(applyHardwarePreferences(calculated, stored)).toMatchObject([
    { nombre: 'Carretilla', cantidad: 0, precio: 12, incluido: true },
    { nombre: 'Carretilla', cantidad: 3.7, precio: 13, incluido: true },
    { nombre: 'Chapa nueva', cantidad: 1, precio: 95, claveTecnica: 'lock', incluido: false },
    { nombre: 'Felpa', cantidad: 6, precio: 5 },
    { nombre: 'Kilos de vinil', cantidad: 0.5, precio: 120, incluido: true },
  ]);
});

test('a remembered list changes what the user changed, for every size of such a piece; the rest follows the settings', () => {
  const calculated = [
    { nombre: 'Acrilastic', cantidad: 1, precio: 60 },
    { nombre: 'Kilos de vinil', cantidad: 1.5, precio: 120 },
    { nombre: 'Carretilla', cantidad: 4, precio: 25, claveTecnica: 'wheel' },
  ];
  const keyOf = (anchoTotal: number) =>
    hardwareConfigurationKey({
      ...createDefaultQuoteState(),
      compositeConfig: { tipo: 'travesano_superior', anchoTotal, altoTotal: 120, altoFijo: 30 },
    });
  // Plays one round of editing: the lines shown already carry what was remembered, and each change
  // is laid over the calculated line at the same index. A line without a change therefore goes
  // back to its calculated values.
  const remember = (remembered: Record<string, HardwarePreference[]>, size: number, ...changes: object[]) => {
    const edited = calculated.map((line, index) => ({ ...line, ...changes[index] }));
    const shown = applyHardwarePreferences(calculated, rememberedHardware(remembered, keyOf(size)));
    return withEditedHardware(remembered, keyOf(size), sanitizeHardwarePreferences(edited), { shown, calculated });
  };
  const other = { other: [] };
  const first = remember(other, 150, {}, {}, { precio: 150 });
  // Leaving out the price change here sets the wheel back from 150 to 25, which must withdraw the
  // earlier wish instead of keeping it.
  const remembered = remember(first, 160, { incluido: false });
  // The list saved at 150 has moved to the key of size 160, so one kind of piece doesn't gather a
  // list for each size.
  expect(Object.keys(remembered)).toEqual(['other', keyOf(160)]);

  // The settings have other quantities and prices since.
  const later = calculated.map((line) => ({ ...line, cantidad: line.cantidad * 2, precio: line.precio + 1 }));
  // The lists pass through the normalisation of the settings first, so the wishes have to survive
  // it. Size 170 was never saved and still finds them.
  const chosen = (lists: typeof remembered) =>
    applyHardwarePreferences(later, rememberedHardware(normalizeHardwarePreferences(lists, []), keyOf(170)));
  expect(chosen(remembered)).toMatchObject([{ ...later[0], incluido: false }, later[1], later[2]]);
  // Only the price was changed, so the wheels take the new quantity of 8 and keep 150 instead of
  // 26.
  expect(chosen(first)).toMatchObject([later[0], later[1], { ...later[2], precio: 150 }]);
});

test('an item that is switched off in an old quotation brings back none of its old prices, and takes no newer item', () => {
  const calculated = [
    { nombre: 'Acrilastic', cantidad: 1, precio: 60 },
    { nombre: 'Carretilla', cantidad: 4, precio: 25 },
    { nombre: 'Chapa', cantidad: 1, precio: 80 },
    { nombre: 'Seguro', cantidad: 1, precio: 30 },
  ];
  // The old quotation shows half of today's prices and doesn't know the fourth item at all.
  const shown = calculated.slice(0, 3).map((line) => ({ ...line, precio: line.precio / 2 }));
  const edited = sanitizeHardwarePreferences(shown.map((line, index) => ({ ...line, incluido: index !== 0 })));
  const wished = {
    key: [
      { nombre: 'Chapa', cantidad: 2, precio: 90, incluido: true },
      { nombre: 'Seguro', cantidad: 2, precio: 30, incluido: true },
    ],
  };
  // An edit is what differs from the lines shown, not from those calculated. The roller at 12.5
  // was shown so and counts as untouched, and the wishes for the lock and the unseen item stay.
  const { key } = withEditedHardware(wished, 'key', edited, { shown, calculated });
  expect(applyHardwarePreferences(calculated, key)).toMatchObject([
    { nombre: 'Acrilastic', cantidad: 1, precio: 60, incluido: false },
    calculated[1],
    { nombre: 'Chapa', cantidad: 2, precio: 90 },
    { nombre: 'Seguro', cantidad: 2, precio: 30 },
  ]);
});

// Sold with two rollers, whose number was or wasn't typed.
test.each<[string, Partial<HardwareLine>, Partial<HardwareLine>, boolean]>([
  ['now there are four, and nobody typed', { typed: [] }, { cantidad: 4, typed: [] }, true],
  ['somebody typed three', { typed: [] }, { cantidad: 3, typed: ['cantidad'] }, false],
  ['somebody typed two again', { typed: [] }, { cantidad: 2, typed: ['cantidad'] }, true],
  ['two were typed, now they follow the settings', { typed: ['cantidad'] }, { cantidad: 4, typed: [] }, false],
  ['a list of an earlier version does not say what was typed', {}, { typed: ['cantidad', 'incluido'] }, true],
])('hardware that was typed otherwise than it was sold: %s', (_, before, now, isAlike) => {
  // Each row overrides these same rollers twice, as they are now and as they were sold. A
  // difference in quantity counts only if it was typed on either side.
  const rollers = { nombre: 'Carretilla', cantidad: 2, precio: 20 };
  expect(isTypedAlike([{ ...rollers, ...now }], [{ ...rollers, ...before }])).toBe(isAlike);
});
