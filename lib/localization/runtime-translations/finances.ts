/*
 * Holds an empty list, so it contributes nothing to the table.
 */
import type { RuntimeTranslationEntry } from './types';

export const financesTranslations: RuntimeTranslationEntry[] = [];
