/*
 * Checks that the default terms, translated line by line, keep their number of lines in each
 * supported language.
 */
import { afterEach, expect, test } from 'vitest';
import { setRuntimeLanguage } from '@/lib/localization/runtime';
import { SUPPORTED_LANGUAGES } from '@/lib/localization/translator';
import { DEFAULT_SETTINGS } from './defaults';
import { standardConditions } from './standard-conditions';

afterEach(() => setRuntimeLanguage('es'));

test.each(SUPPORTED_LANGUAGES)(
  'in "%s" the standard conditions are as many lines, all of that language',
  (language) => {
    setRuntimeLanguage(language);
    const spanish = DEFAULT_SETTINGS.pdfCondiciones.split('\n');
    const lines = standardConditions().split('\n');
    expect(lines).toHaveLength(spanish.length);
    // A line that comes out identical to its Spanish source counts as untranslated, so outside
    // Spanish none may match.
    expect(lines.filter((line) => spanish.includes(line))).toHaveLength(language === 'es' ? spanish.length : 0);
  },
);
