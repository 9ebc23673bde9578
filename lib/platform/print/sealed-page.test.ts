/*
 * Checks where sealedPage puts its rule, and that the page around it stays unaltered.
 */
import { expect, test } from 'vitest';
import { sealedPage } from './sealed-page';

test.each([
  ['<!DOCTYPE html><html><head>', '<!DOCTYPE html>'],
  ['\n<!-- hoja --> <!doctype html>\n<html>', '\n<!-- hoja --> <!doctype html>'],
  ['<html><head>', ''],
])('the rule comes first, but behind the document type: %j', (html, before) => {
  const sealed = sealedPage(html);
  expect(sealed.startsWith(`${before}<meta http-equiv="Content-Security-Policy"`)).toBe(true);
  // With an empty prefix this compares the whole page.
  expect(sealed.endsWith(html.slice(before.length))).toBe(true);
});
