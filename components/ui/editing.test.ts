import { expect, test } from 'vitest';
import { editingEnded, editingStarted, endEditing } from './editing';

test('a button waits for the field that is being edited, and only for that', async () => {
  const order: string[] = [];
  const field = {
    // As on Android, the field reports some time after it was told to give up the focus.
    blur: () =>
      void setTimeout(() => {
        order.push('field reported');
        editingEnded(field);
      }, 5),
  };
  expect(endEditing()).toBeNull();
  editingStarted(field);
  await endEditing();
  order.push('button acts');
  expect(order).toEqual(['field reported', 'button acts']);
  expect(endEditing()).toBeNull();
});

test('a field that never answers does not block the button for ever', async () => {
  editingStarted({ blur: () => undefined });
  await endEditing();
  expect(endEditing()).toBeNull();
});
