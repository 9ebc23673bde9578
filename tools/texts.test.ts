import { expect, test } from 'vitest';
import { untranslatedTexts } from './texts.mjs';

test('every text that a screen passes to uiText has its row in a file that runtime-translations/index.ts lists', () => {
  expect(untranslatedTexts()).toEqual([]);
});
