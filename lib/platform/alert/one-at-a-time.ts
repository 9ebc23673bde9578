import type { AlertButton, Alerts } from './types';

export interface Alert {
  title: string;
  message: string;
  /** At least one. */
  buttons: AlertButton[];
}

/** Alerts in the order in which they were asked for; the next one shows when `closed` has been called. */
export function oneAtATime(present: (alert: Alert, closed: () => void) => void): Alerts {
  const waiting: Alert[] = [];
  const presentFirst = () => {
    const alert = waiting[0];
    if (!alert) return;
    present(alert, () => {
      if (waiting[0] !== alert) return;
      waiting.shift();
      presentFirst();
    });
  };
  return {
    show(title, message = '', buttons = []) {
      waiting.push({ title, message, buttons: buttons.length > 0 ? buttons : [{ text: 'OK' }] });
      if (waiting.length === 1) presentFirst();
    },
  };
}
