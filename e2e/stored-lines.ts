/*
 * Writes custom lines straight into the page's IndexedDB, wrapped in a record with its schema
 * version and revision.
 */
import type { Page } from '@playwright/test';

/** As the line builder leaves them. */
export async function storeCustomLines(page: Page, lines: unknown[]) {
  const text = JSON.stringify({ schemaVersion: 2, storageRevision: 1, updatedAt: '2026-01-01T00:00:00.000Z', lines });
  await page.evaluate(
    (stored) =>
      new Promise<void>((resolve, reject) => {
        const opening = indexedDB.open('workshop');
        opening.addEventListener('error', () => reject(opening.error));
        opening.addEventListener('success', () => {
          const change = opening.result.transaction('texts', 'readwrite');
          change.objectStore('texts').put(stored, '@tolvarinesca_custom_lines_v2');
          // Resolved on complete, not on the success of put, so the record is committed before the
          // test goes on.
          change.addEventListener('complete', () => resolve());
        });
      }),
    text,
  );
}
