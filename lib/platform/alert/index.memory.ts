import { oneAtATime, type Alert } from './one-at-a-time';

const shown: Alert[] = [];
let close = () => {};

export const alerts = oneAtATime((alert, closed) => {
  shown.push(alert);
  close = closed;
});

/** What a test sees and steers. `shown` holds every alert so far, the open one last. */
export const memoryAlerts = {
  shown,
  press(text: string) {
    const button = shown.at(-1)?.buttons.find((candidate) => candidate.text === text);
    if (!button) throw new Error(`no button ${text}`);
    close();
    button.onPress?.();
  },
  /** Closes what is open and forgets what was shown. */
  reset() {
    let seen: number;
    do {
      seen = shown.length;
      close();
    } while (shown.length > seen);
    shown.length = 0;
  },
};
