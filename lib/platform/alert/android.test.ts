/*
 * Runs the native alerts against a small fake phone that drops alerts while the app is in the
 * background. The test then brings the app forward, presses buttons and loses an open alert, to
 * see that the queue goes on.
 */
import { expect, test, vi } from 'vitest';
// With its ending, or the test would get the in-memory side.
import { alerts } from './index.js';

/**
 * Hoisted, because the mock below is moved above the imports and its factory needs this object.
 */
const phone = vi.hoisted(() => ({
  inFront: false,
  shown: null as { title: string; buttons: { text: string; onPress: () => void }[] } | null,
  listeners: new Set<(state: string) => void>(),
}));

vi.mock('react-native', () => ({
  Alert: {
    alert(title: string, _message: string, buttons: { text: string; onPress: () => void }[]) {
      if (phone.inFront) phone.shown = { title, buttons };
    },
  },
  AppState: {
    addEventListener(_event: string, listener: (state: string) => void) {
      phone.listeners.add(listener);
      return { remove: () => phone.listeners.delete(listener) };
    },
  },
}));

function comeToFront() {
  phone.inFront = true;
  phone.listeners.forEach((listener) => listener('active'));
}

function press(text: string) {
  const buttons = phone.shown?.buttons;
  // Cleared before the handler runs: the handler puts up the next alert at once, and clearing
  // afterwards would wipe that one out.
  phone.shown = null;
  buttons?.find((button) => button.text === text)?.onPress();
}

test('an alert that Android dropped comes back with the app, and those behind it follow', () => {
  const answers: string[] = [];
  alerts.show('No se pudo guardar');
  alerts.show('¿Eliminar?', '', [{ text: 'Eliminar', onPress: () => answers.push('eliminar') }]);
  expect(phone.shown).toBeNull();

  comeToFront();
  expect(phone.shown?.title).toBe('No se pudo guardar');
  press('OK');
  expect(phone.shown?.title).toBe('¿Eliminar?');

  // The system ends the activity, and the open alert with it.
  phone.shown = null;
  comeToFront();
  press('Eliminar');
  expect(answers).toEqual(['eliminar']);

  // The answer removed the alert's listener, so another return shows nothing.
  comeToFront();
  expect(phone.shown).toBeNull();
});
