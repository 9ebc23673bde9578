/*
 * Tests the queue through its in-memory side, which is shared by the whole module and therefore
 * emptied before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { alerts, memoryAlerts } from './index.memory';

beforeEach(() => memoryAlerts.reset());

test('an alert waits until the one before it is answered', () => {
  alerts.show('¿Eliminar?', undefined, [
    { text: 'Cancelar', style: 'cancel' },
    { text: 'Eliminar', onPress: () => alerts.show('Eliminada') },
  ]);
  alerts.show('Sin conexión', 'Inténtalo más tarde.', []);
  expect(memoryAlerts.shown.map((alert) => alert.title)).toEqual(['¿Eliminar?']);

  // Closing comes before the button's action, so the waiting alert opens first and "Eliminada"
  // lines up behind it.
  memoryAlerts.press('Eliminar');
  memoryAlerts.press('OK');
  memoryAlerts.press('OK');
  alerts.show('Otra');
  expect(memoryAlerts.shown.map((alert) => alert.title)).toEqual(['¿Eliminar?', 'Sin conexión', 'Eliminada', 'Otra']);
});
