import { expect, test, type Page } from './walk';
import { title } from './find';
import { putFinger } from './touch';
import { beginQuotation, measureWindow } from './wizard';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
const more = (page: Page, counter: string) =>
  page.getByRole('group', { name: counter, exact: true }).getByRole('button', { name: 'Aumentar cantidad' });

test('a finger moves a muntin while the page stands still, and scrolls the page from a pane', async ({ page }) => {
  await page.goto('/quote/grid-config');
  await button(page, 'Diseño personalizado').click();
  await button(page, 'Hoja 1').click();
  await more(page, 'Horizontales').click();
  await more(page, 'Superior: Verticales').click();
  // The whole upper part, not the first of the panes in it.
  await expect(page.getByText('Sección activa: claro neto 92.25 cm × ')).toBeVisible();
  const leaf = page.getByRole('img', { name: 'Cuadrícula' });
  await leaf.scrollIntoViewIfNeeded();
  const heights = () => leaf.locator('text').allTextContents();
  const even = await heights();

  const before = await leaf.boundingBox();
  if (!before) throw new Error('The leaf is not in sight.');
  // The horizontal's handle, beyond the leaf's right edge.
  const handle = { x: before.x + before.width - 31, y: before.y + 28 + (before.height - 60) / 2 };
  const finger = await putFinger(page, handle);
  await finger.moveBy(0, -90);
  await expect.poll(heights).not.toEqual(even);
  const moved = await heights();
  await finger.lift();
  expect(await leaf.boundingBox()).toEqual(before);
  expect(await heights()).toEqual(moved);
  // The pane is 1.5 cm larger than the gap between the profiles, which hold it.
  await expect(page.getByText(`93.75×${(Number.parseFloat(moved[5] ?? '') + 1.5).toFixed(2)}`)).toBeVisible();

  const onPane = await putFinger(page, { x: handle.x - 120, y: handle.y + 90 });
  await onPane.moveBy(0, -90);
  await onPane.lift();
  await expect.poll(async () => (await leaf.boundingBox())?.y).toBeLessThan(before.y);
  expect(await heights()).toEqual(moved);

  // Fewer horizontals would lose the vertical between them, so the user is asked.
  const fewer = page
    .getByRole('group', { name: 'Horizontales principales' })
    .getByRole('button', { name: 'Disminuir' });
  await fewer.click();
  await button(page, 'Cancelar').click();
  await expect(page.getByText('1H+1V')).toBeVisible();
  await fewer.click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Continuar' }).click();
  await expect(page.getByText('1H+1V')).toBeHidden();

  // The header's arrow leaves the leaf, not the step with what was drawn.
  await more(page, 'Horizontales').click();
  await button(page, 'Atrás').click();
  await expect(button(page, 'Hoja 1')).toContainText('1H + 0V');
});

test('an even grid with planks in one pane reaches the glass step, and stands there again on the way back', async ({
  page,
}) => {
  await beginQuotation(page, 'Ana Torres');
  await measureWindow(page, '200', '150');
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula').click();
  await button(page, 'Cuadrícula Automática').click();
  const footer = await button(page, 'Regresar').boundingBox();
  // Two quick taps both count.
  await more(page, 'Horizontales').dblclick();
  await more(page, 'Verticales').click();
  await expect(page.getByText('Total: 4H + 2V en 2 hojas')).toBeVisible();
  // A footer that grew with the first bar would hide the counters on a small phone.
  expect((await button(page, 'Regresar').boundingBox())?.y).toBe(footer?.y);
  await button(page, 'Secciones').click();
  await button(page, 'Espacio 1, Vidrio').first().click();
  await button(page, 'Espacio 1, Duela horizontal').click();
  await expect(page.getByText('11 vidrios + 1 duelas')).toBeVisible();
  await button(page, 'Continuar').click();
  await expect(page.getByText('Material definido por cuadro')).toBeVisible();
  await expect(button(page, /^Duela sencilla/)).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Resumen').click();
  await expect(page.getByRole('heading', { name: 'Resumen', exact: true })).toBeVisible();
  await page.goBack();
  await page.goBack();

  await expect(page.getByText('11 vidrios + 1 duelas')).toBeVisible();
  // Android's button leaves the panes only; from the counters the same grid can be drawn leaf by leaf.
  await page.keyboard.press('Escape');
  await button(page, 'Regresar').click();
  await button(page, 'Diseño personalizado').click();
  await expect(page.getByText('4 intermedios H + 2 intermedios V')).toBeVisible();
  await button(page, 'Regresar').click();
  await button(page, 'Cuadrícula Automática').click();
  await expect(page.getByText('Total: 4H + 2V en 2 hojas')).toBeVisible();

  // The plank goes with its only pane, or it would fill the whole window.
  await more(page, 'Horizontales').click();
  await button(page, 'Continuar').click();
  await expect(button(page, /^Vidrio\./)).toHaveAttribute('aria-pressed', 'true');

  // A grid that was declined doesn't return with one more look at the finish.
  await button(page, 'Atrás').click();
  await button(page, 'Regresar').click();
  await button(page, 'Sin cuadrícula').click();
  await expect(title(page, 'Panel de relleno')).toBeVisible();
  await button(page, 'Atrás').click();
  await expect(title(page, 'Cuadrícula')).toBeVisible();
  await button(page, 'Atrás').click();
  await button(page, 'Continuar a cuadrícula').click();
  await button(page, 'Diseño personalizado').click();
  await expect(button(page, 'Hoja 1')).toContainText('Sin cuadrícula');
});

test('an even grid of other profiles is even again, and its cuts have the numbers of the drawing', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  for (const name of ['Línea Española', 'Serie 1400', 'Puerta 1 hoja']) await button(page, name).click();
  await page.getByRole('textbox', { name: 'Ancho' }).fill('90');
  await page.getByRole('textbox', { name: 'Alto' }).fill('210');
  await button(page, 'Continuar').click();
  await button(page, 'Continuar a cuadrícula').click();
  await button(page, 'Barrotillos').click();
  await button(page, 'Cuadrícula Automática').click();
  await more(page, 'Horizontales').dblclick();
  await more(page, 'Horizontales').click();
  await more(page, 'Verticales').click();
  await button(page, 'Regresar').click();
  await button(page, 'Cambiar').click();
  await button(page, 'Pilastra Monumental').click();
  await button(page, 'Diseño personalizado').click();
  await button(page, 'Hoja 1').click();
  await expect(page.getByText('31×40.19')).toHaveCount(8);
  // The second space lies below the first one, not beside it.
  await more(page, 'Superior · Izquierda: Horizontales').click();
  const second = page.getByText('Espacio 2', { exact: true }).locator('..');
  await expect(second).toHaveText([/31.8 cm × 16.294 cm$/, /31×15.49$/]);
});
