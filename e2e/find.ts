import { expect, type Locator, type Page } from '@playwright/test';

// What a person would press or fill in. Covered screens stay in the page.
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
export const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
export const title = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
export const group = (page: Page, name: string) =>
  page.getByRole('group', { name, exact: true }).filter({ visible: true });

/**
 * Clicks into a field before it is typed in letter by letter. It selects its text in a timer: on a busy machine that fires
 * after the first letters, and the next one replaces them.
 */
export async function clickInto(input: Locator) {
  await input.click();
  const isSelected = (node: HTMLElement | SVGElement) =>
    node instanceof HTMLInputElement && node.selectionStart === 0 && node.selectionEnd === node.value.length;
  await expect.poll(() => input.evaluate(isSelected)).toBe(true);
}
