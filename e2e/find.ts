import type { Page } from '@playwright/test';

// What a person would press or fill in. Covered screens stay in the page.
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
export const field = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true });
export const title = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).filter({ visible: true });
export const group = (page: Page, name: string) =>
  page.getByRole('group', { name, exact: true }).filter({ visible: true });
