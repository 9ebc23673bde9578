import { expect, test } from 'vitest';
import { untranslatedTexts } from './texts.mjs';

// All sources are read before the test begins: from a slow disk that takes longer than a test may.
const untranslated = untranslatedTexts();

test('every text that a screen passes to uiText has its row in a file that runtime-translations/index.ts lists', () => {
  expect(untranslated).toEqual([]);
});
