/*
 * Checks what typing does to a number that already stands in a field: a first press marks the
 * whole number, so that new digits replace it. Glass prices add a rule for text that is no number:
 * the last price stays.
 */
import { button, field } from './find';
import { expect, test } from './walk';

test('a number takes the place of the one that stands in its field, however fast it is typed', async ({ page }) => {
  await page.clock.install();
  await page.goto('/optimizer');
  const cut = field(page, 'Medida del corte');
  await expect(cut).toBeVisible();
  // A slow machine: what waits for a timer comes after the digits.
  await page.clock.pauseAt(Date.now() + 60_000);
  // The cut comes twice. At its second turn it holds 150, and digits merely added to it would give
  // 150165.5.
  for (const [input, typed] of [
    [cut, '150'],
    [field(page, 'Cantidad'), '12'],
    [cut, '165.5'],
  ] as const) {
    await input.click();
    await page.keyboard.type(typed);
    await expect(input).toHaveValue(typed);
  }

  // Another press places the cursor.
  await cut.click({ position: { x: 14, y: 24 } });
  await page.keyboard.type('2');
  await expect(cut).toHaveValue('2165.5');
});

test('a price of glass that is emptied stays, and only a typed 0 makes glass free', async ({ page }) => {
  const clear = field(page, 'Claro 6mm');
  await page.goto('/settings');
  await button(page, 'Precios por Tono + Espesor').click();
  // Each row starts from what the row before left, so the order counts: 412.5 has to be there
  // before an empty field and a lone point can fall back to it.
  for (const [typed, kept] of [
    ['412.5', '412.5'],
    ['', '412.5'],
    ['.', '412.5'],
    ['0', '0'],
  ] as const) {
    await clear.fill(typed);
    await clear.blur();
    await expect(clear).toHaveValue(kept);
  }
});

test.describe('with a mouse', () => {
  test.use({ hasTouch: false });

  test('a hand that moves while it presses marks the whole number, not one digit', async ({ page }) => {
    await page.goto('/optimizer');
    const cut = field(page, 'Medida del corte');
    await cut.fill('150');
    await cut.blur();
    // The hand moves 12 pixels, over a part of the number. If only the 5 were marked, typing 165
    // would turn 150 into 11650.
    await cut.hover({ position: { x: 24, y: 24 } });
    await page.mouse.down();
    await cut.hover({ position: { x: 36, y: 24 } });
    await page.mouse.up();
    await page.keyboard.type('165');
    await expect(cut).toHaveValue('165');
  });
});
