import { button, field, title } from './find';
import { expect, test } from './walk';
import { fixtureLine, formulaOf, usageOf } from '../lib/custom-lines/line-fixture';
import { storeCustomLines } from './stored-records';
import { beginQuotation } from './wizard';

test('a piece of a workshop line gets one of the grids that the line has bars for', async ({ page }) => {
  const bars = {
    ...usageOf('muntin'),
    formula: formulaOf('B'),
    templateId: 'large',
    leafSlotIds: ['leaf-0', 'leaf-1'],
    fabricationMode: null,
  };
  const line = fixtureLine({
    gridTemplates: [
      { id: 'bare', name: '', baseSpaces: 2, heightSpaces: 1 },
      { id: 'large', name: '', baseSpaces: 4, heightSpaces: 3 },
    ],
    gridUsages: [
      { ...bars, id: 'across', orientation: 'horizontal', visualElementCount: 2 },
      { ...bars, id: 'down', orientation: 'vertical', visualElementCount: 3 },
    ],
  });
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  await storeCustomLines(page, [line]);
  await beginQuotation(page, 'Herrería Robles');
  await button(page, /^Corrediza 70/).click();
  await field(page, 'Base (B)').fill('150');
  await field(page, 'Altura (A)').fill('120');
  await button(page, 'Seleccionar color').click();
  await button(page, 'Natural').click();
  await button(page, /^Continuar a cuadrícula/).click();

  await expect(button(page, /^Sin cuadrícula/)).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, /^2 × 1/)).toBeHidden();
  await button(page, '4 × 3. Patrón repetido en las 2 hojas · 2 regla(s) de corte').click();
  await expect(page.getByText('Horizontal · 2 por hoja')).toBeVisible();
  await expect(page.getByText('Vertical · 3 por hoja')).toBeVisible();
  await button(page, 'Continuar a relleno').click();
  await button(page, 'Atrás').click();
  await expect(button(page, /^4 × 3/)).toHaveAttribute('aria-pressed', 'true');

  // A corrected width takes neither grid nor finish away.
  await button(page, 'Atrás').click();
  await expect(title(page, 'Color del aluminio')).toBeVisible();
  await button(page, 'Atrás').click();
  await field(page, 'Base (B)').fill('151');
  await button(page, 'Seleccionar color').click();
  await button(page, /^Continuar a cuadrícula/).click();
  await expect(button(page, /^4 × 3/)).toHaveAttribute('aria-pressed', 'true');
});
