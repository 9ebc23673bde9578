import type { RuntimeTranslationEntry } from './types';

export const diagramsTranslations: RuntimeTranslationEntry[] = [];
