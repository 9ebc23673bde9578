/*
 * Opens, closes and measures the drawings on their own stage pages. The tests compare positions of
 * leaves on the screen: they read a leaf at rest, tap, and poll until it has moved far enough or
 * come back. Both the built-in pieces and those of a workshop's own line are covered, along with
 * pieces that are fixed or can't be drawn.
 */
import { expect, test, type Page } from './walk';

const drawing = (page: Page, title: string) => page.getByRole('region', { name: title, exact: true });

/** The place of a leaf on the screen. */
const leafBox = async (page: Page, title: string, leaf: number) => {
  const box = await drawing(page, title).locator(`[data-complete-leaf="${leaf}"]`).boundingBox();
  // A leaf without a box gives NaN, which is neither less than nor close to any number. The
  // comparisons then fail instead of passing by chance, as a 0 might.
  return box ?? { x: NaN, y: NaN, width: NaN, height: NaN };
};

test('a tap opens the leaves and the next one closes them', async ({ page }) => {
  await page.goto('/diagrams');
  const sliding = drawing(page, 'Nacional fija y corrediza');
  const closed = await leafBox(page, 'Nacional fija y corrediza', 1);
  await sliding.getByRole('button', { name: 'Tocar la pieza para abrirla' }).click();
  await expect(sliding.getByRole('button', { name: 'Tocar la pieza para cerrarla' })).toBeVisible();
  // Polled because the leaf may still be on its way. It must end more than 50 pixels to the left
  // of where it was.
  await expect.poll(async () => (await leafBox(page, 'Nacional fija y corrediza', 1)).x).toBeLessThan(closed.x - 50);
  await sliding.getByRole('button', { name: 'Tocar la pieza para cerrarla' }).click();
  await expect.poll(async () => (await leafBox(page, 'Nacional fija y corrediza', 1)).x).toBeCloseTo(closed.x, 0);

  const door = await leafBox(page, 'Puerta ligera', 0);
  await drawing(page, 'Puerta ligera').getByRole('button').click();
  // A turning door gets narrower on the screen instead of moving: below 60% of its width, with its
  // left edge within half a pixel of the old place.
  await expect.poll(async () => (await leafBox(page, 'Puerta ligera', 0)).width).toBeLessThan(door.width * 0.6);
  expect((await leafBox(page, 'Puerta ligera', 0)).x, 'its hinges stay where they are').toBeCloseTo(door.x, 0);

  await expect(drawing(page, 'Ventana fija').getByRole('img', { name: 'Pieza fija' })).toBeVisible();
  await expect(drawing(page, 'Ventana fija').getByRole('button')).toHaveCount(0);
});

test('a finger that rests on a drawing or moves over it opens nothing', async ({ page }) => {
  await page.goto('/diagrams?piece=Puerta%20ligera');
  const closed = page.getByRole('button', { name: 'Tocar la pieza para abrirla' });
  // The button is held for 450 milliseconds before it is released, which must not count as a tap.
  await closed.click({ delay: 450 });
  await expect(closed).toBeVisible();
  const box = await closed.boundingBox();
  const [x, y] = [(box?.x ?? 0) + 60, (box?.y ?? 0) + 60];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // 15 pixels in three steps, still inside the drawing, are a drag and not a tap.
  await page.mouse.move(x + 15, y, { steps: 3 });
  await page.mouse.up();
  await expect(closed).toBeVisible();
  // The keyboard opens the piece after both gestures failed to, so the drawing was able to open
  // all along.
  await closed.press('Enter');
  await expect(page.getByRole('button', { name: 'Tocar la pieza para cerrarla' })).toBeVisible();
});

test('a piece that cannot be drawn leaves the others of its list standing', async ({ page }) => {
  await page.goto('/diagrams?set=Ajenas');
  // Exactly one notice: the damaged piece fails alone, and another of the same list still draws
  // its two grid profiles.
  await expect(page.getByText('No se pudo dibujar esta pieza.')).toHaveCount(1);
  await expect(drawing(page, 'Cuadrícula desconocida').locator('[data-grid-profile-face-cm="2.8"]')).toHaveCount(2);
});

test("a piece of a workshop's own line opens by its pattern; a fixed one is a picture, a damaged one a notice", async ({
  page,
}) => {
  await page.goto('/diagrams?set=Propias');
  const sliding = drawing(page, 'Corrediza OX');
  const leafX = async (leaf: number) => (await sliding.locator(`[data-custom-leaf="${leaf}"]`).boundingBox())?.x ?? NaN;
  // Both leaves are read while closed. In an OX pattern the second slides over the first, so its
  // goal is the position of leaf 0, which itself must not move at all.
  const [fixed, closed] = [await leafX(0), await leafX(1)];
  await sliding.getByRole('button', { name: 'Tocar la pieza custom para abrirla' }).click();
  await expect.poll(() => leafX(1)).toBeCloseTo(fixed, 0);
  expect(await leafX(0)).toBe(fixed);
  await sliding.getByRole('button', { name: 'Tocar la pieza custom para cerrarla' }).click();
  await expect.poll(() => leafX(1)).toBeCloseTo(closed, 0);

  await expect(drawing(page, 'Fija').getByRole('img', { name: 'Representación custom fija' })).toBeVisible();
  await expect(drawing(page, 'Fija').getByRole('button')).toHaveCount(0);
  await expect(drawing(page, 'Rota').getByText('No se pudo dibujar esta pieza.')).toBeVisible();
});

test('a workshop that measures in inches reads inches in every drawing', async ({ page }) => {
  await page.goto('/frame');
  await page.getByRole('button', { name: 'Medir en pulgadas' }).click();
  // The next page reads the setting from storage, so it has to be there before this one is left.
  await expect(page.getByTestId('stored')).toHaveText('Medir en pulgadas');
  await page.goto('/diagrams');
  await expect(drawing(page, 'Ventana fija').getByText('39 3/8″')).toBeVisible();
  await page.getByRole('button', { name: 'Propias' }).click();
  // 39 3/8 inches are 100.01 cm and 59 1/16 are 150.02 cm, so the labels are rounded to
  // sixteenths.
  await expect(drawing(page, 'Fija').getByText('39 3/8″ × 59 1/16″')).toBeVisible();
});
