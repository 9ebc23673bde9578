/*
 * Measures the products that have a page or a rule of their own, and checks the outcome on paper
 * rather than on the screen alone. The first two tests go through the wizard to the cutting sheet
 * and compare the lengths and counts printed there. The third puts a line of the workshop into
 * storage and moves between it and a national window. The last one leaves the wizard aside and
 * reads the text that the quick quotation shares.
 */
import { readFileSync } from 'node:fs';
import { button, field, title } from './find';
import { textOfSharedPaper } from './shared-paper';
import { expect, test } from './walk';
import { fixtureLine, slotsOf, usageOf } from '../lib/custom-lines/line-fixture';
import { storeCustomLines, storeSettings } from './stored-records';
import { beginQuotation } from './wizard';

test('a door goes on once its rails are confirmed and its fixed panels leave room for it', async ({ page }) => {
  await beginQuotation(page, 'Herrería Robles');
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Puerta abatible ligera/).click();
  await field(page, 'Ancho total').fill('160');
  await field(page, 'Alto total').fill('240');
  // The leaves are chosen before the page is left and opened again, and are not touched
  // afterwards. The count on the cutting sheet shows whether they were kept.
  await button(page, '2 Hojas').click();
  await button(page, 'Atrás').click();
  await button(page, /^Puerta abatible ligera/).click();
  await button(page, 'Perfil inferior: Zoclo 1 vena').click();
  await button(page, 'Perfil superior: Zoclo 1 vena').click();
  await expect(button(page, 'Seleccionar Color')).toBeEnabled();
  await button(page, /^Antepecho/).click();
  // A panel as high as the door itself leaves no room for a leaf, so the next step is closed until
  // it is lowered to 40.
  await field(page, 'Alto antepecho').fill('240');
  await expect(page.getByText('El antepecho debe medir menos').first()).toBeVisible();
  await expect(button(page, 'Seleccionar Color')).toBeDisabled();
  await field(page, 'Alto antepecho').fill('40');
  await button(page, 'Seleccionar Color').click();
  // The steps between colour and summary, in the order in which the wizard shows them.
  for (const name of [/^Continuar a/, 'Sin cuadrícula', /^Continuar diseñando/, 'Continuar al Resumen']) {
    await button(page, name).click();
  }
  await button(page, 'Hoja de cortes').click();
  // Two leaves under a panel of 40.
  expect(await textOfSharedPaper(page)).toMatch(/Cerco chapa\s+197\.2\s+4/);
});

// Each of these is measured on a page, or in a way, of its own.
test('baths, fixed, hinged and sash windows are cut as they were measured and open as was chosen', async ({ page }) => {
  await beginQuotation(page, 'Herrería Robles');
  // For each piece: the presses that lead to its measuring page, its width and height, the presses
  // from there up to the summary, and what its sheet must say. In the patterns [^] stands for any
  // character, line breaks included, so the cut may come lines after the size.
  const pieces = [
    {
      product: [/^Línea Nacional/, /^Cancel de baño/],
      size: ['150', '185'],
      presses: [/^Corredizo \+ Corredizo/, /^Atrás/, /^Cancel de baño/, /^Elegir color/, /^Continuar a/],
      paper: /Corredizo \+ Corredizo\nMedidas: 150 cm × 185 cm[^]*Semilujo vertical \(corredizo\)\s+180\.5\s+4/,
    },
    {
      product: [/^Línea Nacional/, /^Ventana fija/],
      size: ['100', '80'],
      presses: [/^Seleccionar Color/, /^Continuar a/],
      paper: /Medidas: 100 cm × 80 cm[^]*Bolsa\s+76\.6\s+2/,
    },
    {
      product: [/^Línea Española/, /^Serie 1400/, /^Ventana 1 hoja/],
      size: ['70', '120'],
      presses: [/^Vasista/, /^Continuar/, /^Continuar a/, /^Sin cuadrícula/],
      paper: /Ventana Vasista 1 Hoja[^]*Medidas: 70 cm × 120 cm[^]*Hoja perimetral ventana vertical\s+115\.8\s+2/,
    },
    {
      product: [/^Línea Nacional/, /^Ventanas y Canceles Corredizos/, /^2 Pulgadas/],
      size: ['90', '140'],
      presses: [
        /^Perfil inferior: Zoclo 2 venas/,
        /^Perfil superior: Zoclo-Cabezal/,
        /^Apertura de guillotina/,
        /^Cerrar recomendación/,
        /^Continuar/,
        /^Continuar a/,
        /^Sin cuadrícula/,
      ],
      paper: /Medidas: 90 cm × 140 cm[^]*Cerco corredizo\s+86\s+1/,
    },
  ];
  // The first piece is begun by beginQuotation. Those after it are added from the summary, which
  // is why every round has to end there.
  for (const [place, { product, size, presses }] of pieces.entries()) {
    if (place > 0) await button(page, 'Agregar pieza').click();
    for (const name of product) await button(page, name).click();
    await field(page, 'Ancho').fill(size[0] ?? '');
    // The message names only the height, so the width has been accepted before the next field is
    // filled.
    await expect(page.getByText('Falta: Alto')).toBeVisible();
    await field(page, 'Alto').fill(size[1] ?? '');
    for (const name of [...presses, /^Resumen/]) await button(page, name).click();
    await expect(title(page, 'Resumen')).toBeVisible();
  }
  await button(page, 'Hoja de cortes').click();
  // The split keeps 'Pieza 1:' and the like at the head of each part. What comes before the first
  // piece is a part too: four pieces make five parts, and the piece at place 0 is found at 1.
  const sheets = (await textOfSharedPaper(page)).split(/(?=Pieza \d:)/);
  expect(sheets).toHaveLength(5);
  for (const [place, { paper }] of pieces.entries()) expect(sheets[place + 1]).toMatch(paper);
  await button(page, 'Orden de Corte (Aluminero)').click();
  const order = await textOfSharedPaper(page);
  // The order for the supplier covers all the pieces together, so one paper must name the bars of
  // each of these lines.
  for (const bars of ['Cancel Baño', '2 Pulgadas', 'Serie 1400']) expect(order).toContain(bars);
});

test('a line of the workshop is measured in the configuration that was chosen', async ({ page }) => {
  // Built as a line of its own, but only its variants are used: they join the sliding ones in the
  // line below, which thereby offers two configurations to choose from.
  const fixedWindow = fixtureLine({
    id: 'fixed',
    apertureType: 'fija',
    leafCount: 1,
    slidingPattern: null,
    leafSlots: slotsOf('fija').map((slot) => ({ ...slot, id: 'pane' })),
    profileUsages: [usageOf('marco', { id: 'fixed-frame' })],
    glassUsages: [],
    hardwareUsages: [],
  });
  const line = fixtureLine();
  line.variants?.push(...(fixedWindow.variants ?? []));
  await page.goto('/');
  await expect(button(page, 'Nueva cotización')).toBeVisible();
  // Stored once the app has started and before the wizard opens, so that the line is there to be
  // chosen.
  await storeCustomLines(page, [line]);
  await beginQuotation(page, 'Herrería Robles');
  await button(page, /^Corrediza 70/).click();
  // Here the button is not disabled while measures are missing; it answers with a message instead.
  await button(page, 'Seleccionar color').click();
  await expect(page.getByText('Ingresa base y altura mayores a cero.')).toBeVisible();
  await button(page, 'OK').click();
  await field(page, 'Base (B)').fill('150');
  await field(page, 'Altura (A)').fill('120');
  await field(page, 'Altura (A)').press('Tab');
  await expect(button(page, 'Tocar la pieza custom para abrirla')).toBeVisible();
  // The configuration is changed after the size was typed, and the drawing has to follow it.
  await button(page, /^Fija · 1 Hoja/).click();
  await expect(page.getByRole('img', { name: 'Representación custom fija' })).toBeVisible();
  await button(page, 'Seleccionar color').click();
  await expect(title(page, 'Color del aluminio')).toBeVisible();
  await button(page, 'Atrás').click();
  await expect(button(page, /^Fija · 1 Hoja/)).toHaveAttribute('aria-pressed', 'true');
  await expect(field(page, 'Base (B)')).toHaveValue('150');

  // Changed after the first return, so that the checks below cannot pass with the state that was
  // kept before.
  await field(page, 'Base (B)').fill('160');
  await button(page, 'Aumentar cantidad').click();
  await button(page, 'Atrás').click();
  await button(page, /^Corrediza 70/).click();
  await expect(button(page, /^Fija · 1 Hoja/)).toHaveAttribute('aria-pressed', 'true');
  await expect(field(page, 'Base (B)')).toHaveValue('160');
  await expect(page.getByLabel('2 piezas iguales').filter({ visible: true })).toBeVisible();

  // Each line finds its piece as it was left for the other one.
  const openSlidingWindow = async () => {
    // Starts from the measuring page of the workshop's line: one step back to the list of lines,
    // then down to the national window.
    for (const name of ['Atrás', /^Línea Nacional/, /^Ventanas y Canceles Corredizos/, /^2 Pulgadas/]) {
      await button(page, name).click();
    }
  };
  await openSlidingWindow();
  await button(page, '2 Corredizas').click();
  await button(page, 'Atrás').click();
  // Waits for the screen between, or the second press could still hit the button of the one being
  // left.
  await expect(title(page, 'Línea Nacional')).toBeVisible();
  await button(page, 'Atrás').click();
  await button(page, /^Corrediza 70/).click();
  await expect(button(page, /^Fija · 1 Hoja/)).toHaveAttribute('aria-pressed', 'true');
  await openSlidingWindow();
  await expect(button(page, '2 Corredizas')).toHaveAttribute('aria-pressed', 'true');
});

test("the quick quotation prices a bath enclosure and sends the price with the workshop's tax", async ({ page }) => {
  await page.goto('/');
  await expect(button(page, /^Cotización rápida/)).toBeVisible();
  await storeSettings(page, { porcentajeIva: 8.25 });
  // The app is loaded again to take up the tax that was just stored.
  await page.reload();
  await button(page, /^Cotización rápida/).click();
  await button(page, 'Cancel de Baño').click();
  await expect(page.getByText('Pulgadas')).toBeHidden();
  await field(page, 'Ancho').fill('150');
  // One measure is not enough for a price, so there is nothing to share yet.
  await expect(button(page, 'Compartir')).toBeHidden();
  await field(page, 'Alto').fill('190');
  await page.getByRole('switch', { name: /^IVA 8.25%/ }).click();
  // Listening begins before the press, as the download could otherwise start unheard.
  const download = page.waitForEvent('download');
  await button(page, 'Compartir').click();
  const text = readFileSync(await (await download).path(), 'utf8');
  // About 4,032.05 before tax, times 1.0825, gives 4,364.69. A tax of 16% would give 4,677.18, so
  // the amount shows that the stored rate was used.
  expect(text).toMatch(
    /Medidas: 150 cm × 190 cm\nConfig: Fijo \+ Corredizo\n\n\*Precio estimado: \$4,364\.69 \(IVA incluido\)\*$/,
  );
});
