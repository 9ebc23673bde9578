/*
 * Brings no rows of its own to the common table.
 */
import type { RuntimeTranslationEntry } from './types';

export const projectsTranslations: RuntimeTranslationEntry[] = [];
