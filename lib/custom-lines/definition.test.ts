/*
 * Checks when a custom line is valid, when it can be quoted and how its finishes are priced and
 * found. The tests start from one fixture line and derive their variations by spreading it or
 * through setters that return another line. That shared line therefore has to stay unchanged. The
 * validation comes first, then readiness with its dependence on shared finishes and hardware
 * prices, and last the setters for a profile's finishes.
 */
import { expect, test } from 'vitest';
import { commonCustomFinishIdsV2 } from './common-finishes';
import {
  findCustomFinishReferences,
  setCustomHardwareUnitPrice,
  setCustomProfileFinishEnabled,
  setCustomProfileFinishPrice,
  validateCustomCommercialConfigurationV2,
} from './commercial-state';
import { isCustomLineDefinitionV2 } from './definition-shape';
import { fixtureLine, slotsOf, usageOf } from './line-fixture';
import { isCustomLineQuoteReady } from './readiness';
import type { CustomGridTemplate, CustomLineDefinitionV2 } from './types';
import { validateCustomLineDefinitionV2 } from './validate-definition';

const line = fixtureLine();
const [frame, leaf, muntin] = line.profiles;

/** The line as a damaged text would give it. */
const damaged = (change: object) => ({ ...line, ...change }) as CustomLineDefinitionV2;

test.each<[string, CustomLineDefinitionV2, string[]]>([
  ['nothing', line, []],
  ['root', damaged({ id: ' ', revision: 0 }), ['id raíz obligatorio', 'revision debe ser un entero positivo']],
  ['repeated ids', damaged({ profiles: [frame, frame, frame] }), ['los IDs internos deben ser únicos']],
  [
    'a missing id',
    damaged({ hardware: [{ ...line.hardware[0], id: undefined }] }),
    ['todos los IDs internos son obligatorios'],
  ],
  ['leaves', fixtureLine({ leafSlots: slotsOf('fija', 'fija', 'fija') }), ['slots incompletos: window']],
  [
    'half a cut',
    fixtureLine({ profileUsages: [usageOf('marco', { quantity: 1.5 })] }),
    ['cantidad de uso inválida: window'],
  ],
  [
    'an opening that is not offered',
    damaged({ supportedApertures: ['giratoria'] }),
    ['la línea contiene una apertura no soportada'],
  ],
  ['a list that got lost', damaged({ variants: [{ id: 'window' }] }), ['la definición está incompleta']],
  // It would stop every load, where another copy may have it whole.
  [
    'a grid design that lost its id',
    fixtureLine({ gridTemplates: [{ baseSpaces: 3, heightSpaces: 2 } as CustomGridTemplate] }),
    ['la definición está incompleta'],
  ],
])('the validation names what is wrong: %s', (_, checked, messages) => {
  // The shape check lets every row through, even the variant without its lists, so the messages
  // can only come from the validation.
  expect(isCustomLineDefinitionV2(checked)).toBe(true);
  // The whole list is compared, so an extra message fails the row too: the same profile three
  // times gives one message, not one for each copy.
  expect(validateCustomLineDefinitionV2(checked)).toEqual(messages);
});

test('a line is quoted only with a finish that all its profiles share and a price for the hardware it uses', () => {
  expect(isCustomLineQuoteReady(line)).toBe(true);
  expect(commonCustomFinishIdsV2(line)).toEqual(['natural']);

  // Every profile still has a price, but the leaf's only one is for `negro`, so `natural` is no
  // longer shared by all.
  const otherFinish = {
    ...line,
    profiles: [frame, { ...leaf, finishPrices: [{ finishId: 'negro', pricePerBar: 5 }] }, muntin],
  };
  expect(validateCustomCommercialConfigurationV2(damaged(otherFinish)).reason).toBe('profiles');

  // Taking the price away makes the line a draft that requires review. Putting one back doesn't
  // undo that, so the line still isn't ready with a price of 12.
  const unpriced = setCustomHardwareUnitPrice(line, 'carretilla', null);
  expect(unpriced).toMatchObject({ builder: { status: 'draft' }, review: { status: 'requires_review' } });
  expect(isCustomLineQuoteReady(setCustomHardwareUnitPrice(unpriced, 'carretilla', 12))).toBe(false);

  // A quantity of 0 doesn't count as use, so the missing price doesn't hold this line back.
  const unused = fixtureLine({
    hardwareUsages: [{ id: 'use', hardwareId: 'carretilla', quantity: 0, scope: { type: 'per_unit' } }],
  });
  expect(isCustomLineQuoteReady(setCustomHardwareUnitPrice(unused, 'carretilla', null))).toBe(true);
});

test('a finish keeps its price when it is offered again, and is found on the profiles that offer it', () => {
  // A negative price is refused by returning the very same line, which `toBe` checks by identity.
  expect(setCustomProfileFinishPrice(line, 'marco', 'natural', -1)).toBe(line);
  const offered = setCustomProfileFinishEnabled(line, 'muntin', 'negro', true);
  // Enabling a finish that is already offered must neither reset its price of 40 nor add a second
  // entry.
  const again = setCustomProfileFinishEnabled(
    setCustomProfileFinishPrice(offered, 'muntin', 'negro', 40),
    'muntin',
    'negro',
    true,
  );
  expect(again.profiles[2]?.finishPrices).toEqual([
    { finishId: 'natural', pricePerBar: 300 },
    { finishId: 'negro', pricePerBar: 40 },
  ]);
  // `offered` is the line before the 40 was typed: offering the finish is enough to be found. The
  // empty name checks the text that replaces it.
  expect(findCustomFinishReferences([{ ...offered, name: '' }], 'negro')).toEqual([
    { lineId: 'line', lineName: 'Línea sin nombre', profileId: 'muntin', profileName: 'Perfil muntin' },
  ]);
});
