import type { Page } from '@playwright/test';

/** As the line builder leaves them. */
export const storeCustomLines = (page: Page, lines: unknown[]) =>
  store(page, '@tolvarinesca_custom_lines_v2', {
    schemaVersion: 2,
    storageRevision: 1,
    updatedAt: '2026-01-01T00:00:00.000Z',
    lines,
  });

/** As early versions left them; read while there is nothing newer. */
export const storeEarlierLines = (page: Page, lines: unknown[]) => store(page, '@tolvarinesca_custom_lines', lines);

/** What the record lacks is as the factory set it. */
export const storeSettings = (page: Page, settings: object) => store(page, '@tolvarinesca_settings', settings);

export const storeQuotations = (page: Page, quotations: unknown[]) => store(page, '@tolvarinesca_history', quotations);

/** Stock, orders and installations. */
export const storeOperations = (page: Page, operations: object) =>
  store(page, '@tolvarinesca_inventory_v1', {
    schemaVersion: 1,
    // Newer than what the app may have stored when it was opened.
    updatedAt: '2099-01-01T00:00:00.000Z',
    items: [],
    links: [],
    lots: [],
    reservations: [],
    movements: [],
    workOrders: [],
    ...operations,
  });

/** The app must have been opened before, and reads the record when it is opened again. */
const store = (page: Page, key: string, record: unknown) =>
  page.evaluate(
    ([name, text]) =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('workshop');
        opening.addEventListener('error', () => reject(opening.error));
        opening.addEventListener('success', () => {
          const change = opening.result.transaction('texts', 'readwrite');
          change.objectStore('texts').put(text, name);
          change.addEventListener('complete', () => resolve());
        });
      }),
    [key, JSON.stringify(record)] as const,
  );

/** What the app itself has stored; an empty text where there is nothing. */
export const storedText = (page: Page, key: string) =>
  page.evaluate(
    (name) =>
      new Promise<string>((resolve, reject) => {
        const opening = indexedDB.open('workshop');
        opening.addEventListener('error', () => reject(opening.error));
        opening.addEventListener('success', () => {
          const reading = opening.result.transaction('texts').objectStore('texts').get(name);
          reading.addEventListener('success', () => resolve(reading.result ?? ''));
        });
      }),
    key,
  );

/** From now on records stay stored, as if the app ended before it could delete them, until the page is loaded again. */
export const keepRecords = (page: Page) =>
  page.evaluate(() => {
    IDBObjectStore.prototype.delete = () => {
      throw new Error('The app has ended.');
    };
  });

/** From now on nothing can be stored, until the function that this gives is called. */
export async function fillDisk(page: Page): Promise<() => Promise<void>> {
  const restorePut = await page.evaluateHandle(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = () => {
      throw new Error('The disk is full.');
    };
    return () => void (IDBObjectStore.prototype.put = put);
  });
  return () => restorePut.evaluate((restore) => restore());
}
