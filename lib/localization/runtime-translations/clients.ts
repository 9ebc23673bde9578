import type { RuntimeTranslationEntry } from './types';

export const clientsTranslations: RuntimeTranslationEntry[] = [];
