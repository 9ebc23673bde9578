import { expect, test } from 'vitest';
import { RAIL, stockOf } from '@/lib/inventory/inventory-fixture';
import { emptyOfferForm, offerFormOf, readOfferForm } from './offer-form';

const rail = stockOf().items.find(({ id }) => id === RAIL);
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
  const stored = { ...offer, id: 'o', active: false };
  expect(readOfferForm(offerFormOf(stored), rail)).toEqual({ ...offer, id: 'o' });
  expect(readOfferForm({ ...form, lengthCm: '243,84' }, rail).lengthCm).toBe(243.84);
});

test.each([
  ['Selecciona el material.', form, undefined],
  ['La moneda es obligatoria.', { ...form, currency: ' ' }, rail],
  ['La barra o retazo requiere una longitud válida.', { ...form, lengthCm: '0' }, rail],
])('%s', (message, typed, material) => {
  expect(() => readOfferForm(typed, material)).toThrow(message);
});
