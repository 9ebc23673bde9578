import type { RuntimeTranslationEntry } from './types';

export const summaryTranslations: RuntimeTranslationEntry[] = [];
