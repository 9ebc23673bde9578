/*
 * Checks the way of an offer from typed text to a request and back, once for a rail and once for a
 * sheet, and the messages for input that can't be used.
 */
import { expect, test } from 'vitest';
import { CLEAR_GLASS, RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import { emptyOfferForm, offerFormOf, readOfferForm } from './offer-form';

const { items } = stockOf();
const rail = items.find(({ id }) => id === RAIL);
const glass = items.find(({ id }) => id === CLEAR_GLASS);
/**
 * The width is no number on purpose: a rail has no width, so it must neither be sent nor cause an
 * error.
 */
const form = { ...emptyOfferForm(' usd '), presentation: 'Tramo', unitPrice: '12.5', lengthCm: '610', widthCm: 'x' };

test('only the sizes of the material are sent, and an offer comes back as it was', () => {
  const offer = readOfferForm(form, rail);
  expect(offer).toEqual({
    materialId: RAIL,
    presentation: 'Tramo',
    unitPrice: 12.5,
    currency: 'USD',
    leadTimeDays: null,
    lengthCm: 610,
  });
  // The form doesn't carry whether an offer is active, so that is missing after the way back,
  // while the id stays.
  const stored = { ...offer, id: 'o', active: false };
  expect(readOfferForm(offerFormOf(stored), rail)).toEqual({ ...offer, id: 'o' });
  expect(readOfferForm({ ...form, lengthCm: '243,84' }, rail).lengthCm).toBe(243.84);
});

test('the sides of a sheet are kept apart', () => {
  const offer = readOfferForm({ ...form, widthCm: '180', heightCm: '260' }, glass);
  expect(offer).toMatchObject({ widthCm: 180, heightCm: 260 });
  expect(offerFormOf({ ...offer, id: 'o', active: true })).toMatchObject({ widthCm: '180', heightCm: '260' });
});

// The first case has no material, which is checked before anything else.
test.each([
  ['Selecciona el material.', form, undefined],
  ['La moneda es obligatoria.', { ...form, currency: ' ' }, rail],
  ['La barra o retazo requiere una longitud válida.', { ...form, lengthCm: '0' }, rail],
])('%s', (message, typed, material) => {
  expect(() => readOfferForm(typed, material)).toThrow(message);
});
