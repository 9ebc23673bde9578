/*
 * Checks how a window of a workshop's own line gets its grid, and what becomes of that choice when
 * the line changes afterwards. The constants describe grid templates and the bars that fill them,
 * and each test combines them into a line, which `quoteWindow` stores and quotes up to the grid
 * step. The second test saves such a quotation, replaces the line under it and edits the sold
 * piece.
 */
import { button, field, title } from './find';
import { expect, test, type Page } from './walk';
import { fixtureLine, formulaOf, usageOf } from '../lib/custom-lines/line-fixture';
import { storeCustomLines } from './stored-records';
import { beginQuotation, finalPrice, goBackTo } from './wizard';

/**
 * What both directions of bars share. They name both leaves, so a pattern is repeated in each of
 * them.
 */
const bars = {
  ...usageOf('muntin'),
  formula: formulaOf('B'),
  leafSlotIds: ['leaf-0', 'leaf-1'],
  fabricationMode: null,
};
/**
 * Two horizontal bars divide the height into the three spaces of `large`.
 */
const across = {
  ...bars,
  id: 'across',
  templateId: 'large',
  orientation: 'horizontal',
  visualElementCount: 2,
} as const;
/**
 * Three vertical bars divide the width into its four spaces.
 */
const down = { ...bars, id: 'down', templateId: 'large', orientation: 'vertical', visualElementCount: 3 } as const;
const large = { id: 'large', name: '', baseSpaces: 4, heightSpaces: 3 };
const small = { id: 'small', name: '', baseSpaces: 1, heightSpaces: 2 };

/** A window of the workshop's own line, up to its grid. */
async function quoteWindow(page: Page, line: ReturnType<typeof fixtureLine>) {
  await page.goto('/');
  // The home screen shows that the app has started. Only then are the line's records written
  // beneath it.
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [line]);
  await beginQuotation(page, 'Herrería Robles');
  await button(page, /^Corrediza 70/).click();
  await field(page, 'Base (B)').fill('150');
  await field(page, 'Altura (A)').fill('120');
  await button(page, 'Seleccionar color').click();
  await expect(page.getByText('Falta: Acabado')).toBeVisible();
  await button(page, 'Natural').click();
  await button(page, /^Continuar a cuadrícula/).click();
}

test('a piece of a workshop line gets one of the grids that the line has bars for', async ({ page }) => {
  // No usage names this template, so the line has no bars for it and its 1 × 2 must not be
  // offered.
  const bare = { ...small, id: 'bare' };
  await quoteWindow(page, fixtureLine({ gridTemplates: [bare, large], gridUsages: [across, down] }));

  await expect(button(page, /^Sin cuadrícula/)).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, /^1 × 2/)).toBeHidden();
  // The two cutting rules in this name are `across` and `down`, the usages whose `templateId` is
  // `large`.
  await button(page, '4 × 3. Patrón repetido en las 2 hojas · 2 regla(s) de corte').click();
  await expect(page.getByText('Horizontal · 2 por hoja')).toBeVisible();
  await expect(page.getByText('Vertical · 3 por hoja')).toBeVisible();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Atrás').click();
  await expect(button(page, /^4 × 3/)).toHaveAttribute('aria-pressed', 'true');

  // A corrected width takes neither grid nor finish away.
  await button(page, 'Atrás').click();
  // Both steps have a button "Atrás". Without waiting for the title, the second click could still
  // hit the one of the step being left.
  await expect(title(page, 'Color del aluminio')).toBeVisible();
  await button(page, 'Atrás').click();
  await field(page, 'Base (B)').fill('151');
  await button(page, 'Seleccionar color').click();
  await button(page, /^Continuar a cuadrícula/).click();
  await expect(button(page, /^4 × 3/)).toHaveAttribute('aria-pressed', 'true');
});

test('a sold piece keeps its finish when its line got a profile, and asks for a grid when that is gone', async ({
  page,
}) => {
  await quoteWindow(page, fixtureLine({ gridTemplates: [large], gridUsages: [across, down] }));
  await button(page, /^4 × 3/).click();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Resumen').click();
  await expect.poll(() => finalPrice(page)).toBeGreaterThan(0);
  await button(page, 'Escritorio').click();
  await button(page, 'Guardar y salir').click();
  await button(page, 'OK').click();

  // The sold piece has the template `large`, which this line no longer knows. Its bars now belong
  // to `small`.
  const changed = fixtureLine({ gridTemplates: [small], gridUsages: [{ ...across, templateId: 'small' }] });
  const [frame] = changed.profiles;
  // The new profile has to be in two places: among the line's profiles, and among the usages of
  // the first variant, which make it part of a window.
  if (frame) changed.profiles.push({ ...frame, id: 'sill', name: 'Solera' });
  changed.variants?.[0]?.profileUsages.push(usageOf('sill'));
  await storeCustomLines(page, [changed]);
  // Loading the app anew makes it read the changed line instead of going on with what it had in
  // memory.
  await page.goto('/');
  await button(page, 'Historial').click();
  await button(page, /^Herrería Robles/).click();
  await button(page, 'Editar').click();
  await button(page, 'Editar pieza 1').click();
  await button(page, 'Seleccionar color').click();
  await expect(button(page, 'Natural')).toHaveAttribute('aria-pressed', 'true');
  await button(page, /^Continuar a cuadrícula/).click();
  await expect(page.getByText('Falta: Cuadrícula')).toBeVisible();
  // A grid that is gone doesn't silently turn into "no grid": neither is chosen, and the step
  // reports the choice as missing.
  await expect(button(page, /^Sin cuadrícula/)).toHaveAttribute('aria-pressed', 'false');
  // A grid would bring the new profile its finish: without one it has it from the finish step.
  await button(page, /^Sin cuadrícula/).click();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Resumen').click();
  await expect.poll(() => finalPrice(page)).toBeGreaterThan(0);
  // The same piece is then given the line's remaining grid, so a price has to come out both
  // without a grid and with one.
  await goBackTo(page, button(page, /^1 × 2/), () => button(page, 'Atrás').click());
  await button(page, /^1 × 2/).click();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Resumen').click();
  await expect(title(page, 'Resumen')).toBeVisible();
  await expect.poll(() => finalPrice(page)).toBeGreaterThan(0);
});
