import { expect, test } from '@playwright/test';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

const paths = readdirSync('app', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.tsx') && !file.includes('_layout') && !file.startsWith('(tabs)'))
  .map((file) => `/${join(file).replace(/(\/?index)?\.tsx$/, '')}`);

test('every path of the app opens, with the home screen beneath it', async ({ page }) => {
  test.setTimeout(120_000);
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  expect(paths).toHaveLength(58);
  for (const path of paths) {
    await test.step(path, async () => {
      await page.goto(path);
      // The theme preview has no title bar.
      const title = page.getByRole('heading').or(page.getByText('useColors()', { exact: true }));
      await expect(title.first()).toBeVisible();
    });
  }
  expect(errors).toEqual([]);

  await page.goto('/history');
  await page.getByRole('button', { name: 'Atrás' }).click();
  await expect(page.getByRole('button', { name: 'Nueva cotización' })).toBeVisible();
});
