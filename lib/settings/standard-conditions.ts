import { uiText } from '@/lib/localization/ui-text';
import { DEFAULT_SETTINGS } from './defaults';

/** The terms that the app comes with, in the interface's language. A translated text has no line breaks, so each line is one. */
export const standardConditions = (): string =>
  DEFAULT_SETTINGS.pdfCondiciones
    .split('\n')
    .map((line) => uiText(line))
    .join('\n');
