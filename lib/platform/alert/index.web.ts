import { DIALOG_STYLE } from './dialog-style';
import { oneAtATime, type Alert } from './one-at-a-time';
import type { AlertButton } from './types';

export const alerts = oneAtATime((alert, closed) => {
  addStyle();
  const dialog = document.createElement('dialog');
  const open = new AbortController();
  const close = (button: AlertButton) => {
    open.abort();
    // Closing gives the focus back to where it was.
    dialog.close();
    dialog.remove();
    closed();
    button.onPress?.();
  };
  fill(dialog, alert, close);
  const cancelButton = alert.buttons.find((button) => button.style === 'cancel');
  const escape = cancelButton ?? (alert.buttons.length === 1 ? alert.buttons[0] : undefined);
  takeKeys(dialog, open.signal, () => escape && close(escape));
  document.body.append(dialog);
  // The browser itself keeps the focus inside and the dialog above everything, open modals included.
  dialog.showModal();
});

function addStyle() {
  if (document.getElementById('platform-alert-style')) return;
  const style = document.createElement('style');
  style.id = 'platform-alert-style';
  style.textContent = DIALOG_STYLE;
  document.head.append(style);
}

function fill(dialog: HTMLDialogElement, { title, message, buttons }: Alert, close: (button: AlertButton) => void) {
  dialog.className = 'platform-alert';
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title;

  const heading = document.createElement('h2');
  heading.textContent = title;
  dialog.append(heading);

  if (message) {
    const text = document.createElement('p');
    text.textContent = message;
    text.id = 'platform-alert-message';
    dialog.setAttribute('aria-describedby', text.id);
    dialog.append(text);
  }

  const row = document.createElement('div');
  for (const button of buttons) {
    const element = document.createElement('button');
    element.type = 'button';
    element.textContent = button.text;
    element.dataset.style = button.style ?? 'default';
    // A key pressed without looking should do no harm.
    element.autofocus = button.style === 'cancel';
    element.addEventListener('click', () => close(button));
    row.append(element);
  }
  dialog.append(row);
}

/**
 * The alert takes every key from the screen below, also when a click on its text has taken the focus off the buttons.
 * Escape counts when it is released, as for modals: an alert that closed on the press would leave the release to the
 * modal under it, which would close as well. A press that began before the alert opened doesn't count.
 */
function takeKeys(dialog: HTMLDialogElement, whileOpen: AbortSignal, cancel: () => void) {
  const listening = { capture: true, signal: whileOpen };
  let escaping = false;
  const press = (event: KeyboardEvent) => {
    event.stopPropagation();
    if (event.key === 'Escape') escaping = true;
    if (event.key === 'Tab') moveFocus(dialog, event.shiftKey ? -1 : 1);
    // A key still held from the screen below must not answer the question.
    if (event.key === 'Escape' || event.key === 'Tab' || event.repeat) event.preventDefault();
  };
  const release = (event: KeyboardEvent) => {
    event.stopPropagation();
    if (event.key === 'Escape' && escaping) cancel();
  };
  window.addEventListener('keydown', press, listening);
  window.addEventListener('keyup', release, listening);
  // A phone's back gesture asks for closing without a key.
  dialog.addEventListener('cancel', (event) => {
    event.preventDefault();
    cancel();
  });
}

/** Round and round: by itself the browser would lead on into its own bars. */
function moveFocus(dialog: HTMLDialogElement, step: 1 | -1) {
  const buttons = [...dialog.querySelectorAll('button')];
  const place = buttons.findIndex((button) => button === document.activeElement);
  buttons.at((place + step) % buttons.length)?.focus();
}
