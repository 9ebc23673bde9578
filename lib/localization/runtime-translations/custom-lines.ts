import type { RuntimeTranslationEntry } from './types';

export const customLinesTranslations: RuntimeTranslationEntry[] = [];
