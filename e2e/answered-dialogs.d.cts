/*
 * Types the CommonJS helper, so TypeScript specs get its result as a `storageState`.
 */
import type { BrowserContextOptions } from '@playwright/test';

export const ANSWERED_DIALOGS: Record<string, string>;
export function answeredStorage(origin: string, leftOpen?: string): BrowserContextOptions['storageState'];
