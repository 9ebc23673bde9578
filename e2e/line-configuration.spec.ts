/*
 * Opens a prepared, enabled line directly on the builder's configuration step. The tests then
 * check that visiting fields changes nothing, that formulas follow the test measures, that values
 * fit on small screens, and that a half-typed operation survives being moved and stored. They
 * start from the same frame formula, so the expected results can be worked out from it. One
 * profile has no assembly role and appears on a card for additional profiles.
 */
import { fixtureLine, formulaOf, usageOf } from '../lib/custom-lines/line-fixture';
import { button, field } from './find';
import { resizeWindow } from './resize-window';
import { storeCustomLines } from './stored-records';
import { expect, test, type Page } from './walk';

const card = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

/** An enabled line whose builder stands on the configuration. */
async function openConfiguration(page: Page) {
  // The operations apply in order: the base less 4, then halved. With the test measure of 120 this
  // gives (120 - 4) / 2 = 58.
  const formula = formulaOf('B', { operator: '-', value: 4 }, { operator: '/', value: 2 });
  const line = fixtureLine({
    profileUsages: [usageOf('marco', { formula }), usageOf('hoja', { assemblyRole: null })],
  });
  await page.goto('/custom-lines');
  // Waiting for the list lets the app finish starting before the stored lines are replaced. The
  // builder is then loaded afresh, so it reads the new ones.
  await expect(button(page, 'Crear nueva línea')).toBeVisible();
  await storeCustomLines(page, [{ ...line, builder: { ...line.builder, currentStep: 'configuration' } }]);
  await page.goto('/custom-line-builder?id=line');
  await expect(card(page, 'Perfil de Marco 1')).toBeVisible();
}

test('fields that are only visited leave an enabled line enabled, and a test measure can not get lost', async ({
  page,
}) => {
  await openConfiguration(page);
  const frame = card(page, 'Perfil de Marco 1');
  const base = field(page, 'BASE');
  const visited = [
    base,
    frame.getByRole('textbox', { name: 'Cantidad' }),
    frame.getByRole('textbox', { name: 'Valor' }).first(),
    field(page, 'Carretilla'),
    field(page, 'Cantidad de paneles'),
  ];
  // Leaving a field also makes it report. If an unchanged value counted as an edit, the line would
  // lose its enabled state here.
  for (const one of visited) {
    await one.focus();
    await one.blur();
  }
  await expect(page.getByText('Lista', { exact: true })).toBeVisible();

  await base.fill('95.5');
  // (95.5 - 4) / 2 = 45.75.
  await expect(frame.getByText('Resultado: 45.75 cm')).toBeVisible();
  await expect(page.getByText('Borrador', { exact: true })).toBeVisible();
  await base.press('End');
  for (const _digit of '95.5') await base.press('Backspace');
  // The emptied field goes back to 120, the measure from before the visit, and not to 95.5 or to a
  // remnant such as 9. With it the result and the enabled state return.
  await base.blur();
  await expect(base).toHaveValue('120');
  await expect(frame.getByText('Resultado: 58.00 cm')).toBeVisible();
  await expect(page.getByText('Lista', { exact: true })).toBeVisible();
});

test('on a narrow phone the value of an operation and a test measure can be read', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await openConfiguration(page);
  const value = card(page, 'Perfil de Marco 1').getByRole('textbox', { name: 'Valor' }).first();
  // A field that is not visible has no box, and the undefined width then fails the comparison.
  expect((await value.boundingBox())?.width).toBeGreaterThan(90);
  // What the keyboard leaves of a small phone: the operation's sign stays in sight over its value.
  await resizeWindow(page, { width: 360, height: 350 });
  // Aligning the value with the lower edge leaves the room above it for the sign, which has to be
  // in view completely.
  await value.evaluate((input) => input.scrollIntoView({ block: 'end' }));
  await expect(card(page, 'Perfil de Marco 1').getByRole('button', { name: '−' }).first()).toBeInViewport({ ratio: 1 });
  await resizeWindow(page, { width: 320, height: 740 });
  const height = field(page, 'ALTURA');
  await height.fill('187.5');
  // Text too wide for the field makes its scroll width exceed its client width, and part of the
  // number would be cut off.
  expect(await height.evaluate((input) => input.scrollWidth <= input.clientWidth)).toBe(true);
});

test('a number that is still being typed moves with its operation, and is stored with the line', async ({ page }) => {
  await openConfiguration(page);
  const frame = card(page, 'Perfil de Marco 1');
  // Found by position, not by content: after the move this locator means the other operation.
  const first = frame.getByRole('group', { name: 'Operación 1' });
  await first.getByRole('textbox', { name: 'Valor' }).fill('6');
  await first.getByRole('button', { name: 'Mover operación hacia abajo' }).click();
  // Both the new 6 and the new order must hold. A move that worked with the earlier value would
  // show 4 here.
  await expect(frame.getByText('((BASE ÷ 2) - 6 cm)')).toBeVisible();

  // A cut of the earlier builder that belongs to neither frame nor leaf stands where it can be completed or removed.
  const other = card(page, 'Perfil adicional 1');
  await expect(other.getByRole('button', { name: 'Perfil hoja' })).toHaveAttribute('aria-pressed', 'true');
  await other.getByRole('button', { name: 'Eliminar Perfil adicional 1' }).click();
  await button(page, 'Salir del constructor').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Guardar borrador' }).click();
  // Waits for the builder to close before the next visit, which could otherwise interrupt the
  // saving.
  await expect(frame).toBeHidden();

  await page.goto('/custom-line-builder?id=line');
  await expect(frame.getByText('((BASE ÷ 2) - 6 cm)')).toBeVisible();
  await expect(other).toBeHidden();
});
