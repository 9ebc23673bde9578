/*
 * Covers the two rules for a change that travels: it applies only on the version it was made from,
 * and its record must fit the text form. The payload tests go through serialising and parsing
 * together, so they show what another device would get.
 */
import { expect, test } from 'vitest';
import { planSyncMutation } from './mutation-plan';
import { parseSyncPayload, serializeSyncPayload } from './payload-text';

test.each([
  [{ version: 3 }, 3, { status: 'apply', nextVersion: 4 }],
  [{ version: 3 }, 2, { status: 'conflict', currentVersion: 3 }],
  [null, 0, { status: 'apply', nextVersion: 1 }],
  [null, 5, { status: 'conflict', currentVersion: 0 }],
])('%o changed from version %i', (current, baseVersion, plan) => {
  expect(planSyncMutation(current, { baseVersion })).toEqual(plan);
});

test('photos stay on the device, wherever they stand', () => {
  // Even a `photoUris` that is a plain text, not a list, arrives as an empty list.
  const openings = [{ id: 'a', photoUris: ['file:///a.jpg'] }, { photoUris: 'file:///b.jpg' }];
  const text = serializeSyncPayload('project', 'PRJ-1', 'upsert', {
    id: 'PRJ-1',
    survey: { photoUris: [1], openings },
  });
  expect(parseSyncPayload(text)).toEqual({
    id: 'PRJ-1',
    survey: { photoUris: [], openings: [{ id: 'a', photoUris: [] }, { photoUris: [] }] },
  });
  expect(parseSyncPayload(serializeSyncPayload('project', 'PRJ-1', 'delete', null))).toBeNull();
});

test('only a record under its own id and of a size that the server takes can travel', () => {
  const send = (payload: unknown) => () => serializeSyncPayload('quotation', '7', 'upsert', payload);
  expect(send([])).toThrow('El registro sincronizado debe ser un objeto.');
  expect(send({ id: 7 })).toThrow('La identidad de quotation no coincide con el registro.');
  // The frame takes 21 characters, so 1,999,979 letters fill the limit exactly and one more breaks
  // it. `ñ` is one character but two bytes in UTF-8: the limit counts characters.
  const around = JSON.stringify({ id: '7', notas: '' }).length;
  expect(send({ id: '7', notas: 'ñ'.repeat(2_000_000 - around) })()).toHaveLength(2_000_000);
  expect(send({ id: '7', notas: 'ñ'.repeat(2_000_001 - around) })).toThrow('El registro excede el tamaño');
});
