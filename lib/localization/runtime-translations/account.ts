import type { RuntimeTranslationEntry } from './types';

export const accountTranslations: RuntimeTranslationEntry[] = [];
