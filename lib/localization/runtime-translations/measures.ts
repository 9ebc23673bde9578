import type { RuntimeTranslationEntry } from './types';

export const measuresTranslations: RuntimeTranslationEntry[] = [];
