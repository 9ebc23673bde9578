import { clock } from '@/lib/platform/clock';

/** Marks the app's own files. */
export const APP_TAG = 'TolvarinescaOrbe';

/** The text of a file that carries records to another device. People open it too, hence the indentation. */
export const exchangeText = (content: object, type?: string): string =>
  JSON.stringify({ version: 2, app: APP_TAG, type, exportDate: clock.now().toISOString(), ...content }, null, 2);
