/*
 * Follows material through the workshop: from stock to an approved quotation, its order,
 * production, leftovers and a signed installation. Two shorter tests cover a missing bar that
 * arrives later and jobs that are called off, delivered or deleted. Quotations are written into
 * storage first, and the app is loaded again to read them. The helpers for stock and status start
 * on the home screen and end there, so they can be chained. Lengths are followed in centimetres
 * and checked against the metres on the stock card.
 */
import { stockOf } from '../lib/inventory/inventory-fixture';
import { samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { button, field } from './find';
import { storeOperations, storeQuotations } from './stored-records';
import { putFinger } from './touch';
import { expect, test, type Page } from './walk';

/**
 * Also used to build a regular expression, so a name with characters special to one would need
 * escaping.
 */
const RAIL = 'Riel · Línea Nacional 2 pulgadas · Natural';

/** Takes one rail of this length, and nothing else. */
const railQuotation = (id: string, client: string, medida: number) =>
  sampleQuotation({
    id,
    cliente: { nombre: client, telefono: '', direccion: 'Av. Juárez 15', proyecto: '', notas: '' },
    piezas: [samplePiece({ pulgadas: '2_pulgadas', colorAluminio: 'natural', panelFillType: 'plastico' })],
    cortesPorPieza: [[{ perfil: 'Riel', medida, cantidad: 1 }]],
  });

/**
 * Up to 25 other bar materials get lots. The rail is left out, so that its stock comes from the
 * bar entered in the test and the totals below can be worked out.
 */
const otherLots = stockOf()
  .items.filter(({ trackingMode, canonicalName }) => trackingMode === 'linear_lots' && canonicalName !== RAIL)
  .slice(0, 25)
  .flatMap(({ id }) => stockOf({ id: `lot:${id}`, materialId: id }).lots);

async function openWith(page: Page, quotations: unknown[]) {
  await page.goto('/');
  await expect(button(page, 'Inventario')).toBeVisible();
  await storeQuotations(page, quotations);
  await page.goto('/');
}

/**
 * Anchored at the start alone, because the label goes on with the quantity.
 */
const cardOfRail = (page: Page) => button(page, new RegExp(`^${RAIL}`));

/** Puts one bar of the rail in stock, from the home screen and back there. */
async function enterBar(page: Page) {
  await button(page, 'Inventario').click();
  await field(page, 'Buscar nombre, línea o acabado').fill(RAIL);
  await cardOfRail(page).click();
  await button(page, 'Agregar existencia').click();
  // Neither quantity nor length is typed, and the entry becomes one bar of 6.10 m.
  await button(page, 'Guardar').click();
  await expect(cardOfRail(page)).toContainText('1 barra/retazo · 6.10 m');
  await button(page, 'Atrás').click();
}

/** From the home screen and back there. */
async function setStatus(page: Page, client: string, status: string) {
  await button(page, 'Historial').click();
  await button(page, new RegExp(`^${client}`)).click();
  await button(page, 'Cambiar Estado').click();
  await button(page, status).last().click();
  // Waits until the card shows the new status, so that the next screen is not opened ahead of the
  // change.
  await expect(button(page, new RegExp(`^${client}`))).toContainText(status);
  await button(page, 'Atrás').click();
}

test('a bar goes from the stock through an approved quotation and production into a signed installation', async ({
  page,
}) => {
  await openWith(page, [railQuotation('1700000000001', 'Ana Torres', 200)]);
  // With so many materials in stock, the one that production took has to be searched for.
  await storeOperations(page, { lots: otherLots });
  await page.goto('/');
  await enterBar(page);
  await setStatus(page, 'Ana Torres', 'Aprobada');
  await button(page, 'Órdenes de trabajo').click();
  const order = button(page, /^Ana Torres/);
  // The number matches the last eight digits of the quotation's id.
  await expect(order).toContainText('Orden 00000001 · 1 materiales');
  await order.click();
  // Approval has already assigned the bar, which with its 610 cm is long enough for the cut of 200
  // cm.
  await expect(page.getByText('1 asignado', { exact: true })).toBeVisible();
  await expect(page.getByText(RAIL, { exact: true })).toBeVisible();
  await button(page, 'Datos de orden').click();
  await field(page, 'Responsable').fill(' Luis ');
  await button(page, 'Urgente').click();
  await button(page, 'Guardar').click();
  await expect(order).toContainText('Lista para producción · URGENTE');
  await button(page, 'Iniciar producción').click();

  // What is left of the bar can be used again, and some of it is.
  await expect(order).toContainText('Luis · Urgente');
  await order.click();
  await button(page, 'Retazos y devoluciones (1)').click();
  // Of 610 cm, 200 went into the cut and a further 5.3 are gone, which leaves 404.7.
  await expect(page.getByText(/^404\.7 cm · Retazo reutilizable/)).toBeVisible();
  await button(page, 'Consumo extra').click();
  // No lot is offered before a material is chosen.
  await expect(page.getByText('Lote utilizado')).toBeHidden();
  await field(page, 'Buscar material').fill('riel natural 2 pulgadas');
  await button(page, RAIL).click();
  await field(page, 'Buscar material').fill('nada');
  await expect(page.getByText('No hay materiales que coincidan con la búsqueda.')).toBeVisible();
  // The search no longer matches the chosen material, yet it must stay in sight and selected, or
  // the movement would lose it unnoticed.
  await expect(button(page, RAIL)).toHaveAttribute('aria-pressed', 'true');
  await button(page, '404.7 cm').click();
  // Taking 104.7 cm from the leftover of 404.7 leaves 300 in stock.
  await field(page, 'Longitud usada/devuelta (cm)').fill('104.7');
  await button(page, 'Guardar movimiento').click();
  await expect(page.getByRole('alert')).toContainText('Selecciona material y escribe la nota obligatoria.');
  // The refusal keeps the material, lot and length, so only the note has to be added.
  await field(page, 'Motivo / nota').fill('Corte dañado');
  await button(page, 'Guardar movimiento').click();
  // Two entries: what production took and the extra use just noted.
  await button(page, 'Material consumido (2)').click();
  await expect(page.getByText('104.7 cm · Corte dañado')).toBeVisible();
  await button(page, 'Devolver').click();
  await button(page, RAIL).click();
  await field(page, 'Motivo / nota').fill('Sobró');
  await button(page, 'Guardar movimiento').click();
  await expect(page.getByRole('alert')).toContainText('La barra o retazo requiere una longitud válida.');
  // A return needs a length of its own, since it comes back as a separate piece.
  await field(page, 'Longitud usada/devuelta (cm)').fill('50');
  await button(page, 'Guardar movimiento').click();
  await expect(button(page, 'Retazos y devoluciones (2)')).toBeVisible();
  await button(page, 'Terminar').click();
  // The first press asks for confirmation, and the last button of that name gives it.
  await button(page, 'Terminar').last().click();
  await expect(order).toContainText('TERMINADA');
  await expect(button(page, 'Consumo extra')).toBeHidden();

  await page.goto('/inventory');
  await field(page, 'Buscar nombre, línea o acabado').fill(RAIL);
  // The remaining 300 cm and the returned 50 cm are two pieces with 3.50 m in all.
  await expect(cardOfRail(page)).toContainText('2 barras/retazos · 3.50 m');

  await page.goto('/installation');
  await order.click();
  const chosen = page.waitForEvent('filechooser');
  await button(page, 'Galería').click();
  await (await chosen).setFiles('assets/images/icon.png');
  await expect(page.getByRole('img', { name: 'Fotografías 1' })).toBeVisible();
  await button(page, /^Capturar firma del cliente/).click();
  const signature = page.getByRole('img', { name: 'Firma dentro del recuadro' });
  // Waits until the sheet has come to rest.
  await signature.hover();
  // The finger works with screen coordinates, so measuring a sheet that still moves would put the
  // stroke beside the pad.
  const pad = await signature.boundingBox();
  if (!pad) throw new Error('the pad is not on the screen');
  const finger = await putFinger(page, { x: pad.x + 60, y: pad.y + 60 });
  await finger.moveBy(150, 40);
  await finger.lift();
  await field(page, 'Nombre del cliente').fill('Ana Torres');
  await button(page, 'Guardar').click();
  await expect(button(page, /^Firma guardada/)).toContainText('Ana Torres');
  // The order matters: an installation is scheduled, then begun, then closed, and each click waits
  // for its button to appear.
  for (const step of ['Marcar programada', 'Iniciar instalación', 'Cerrar como instalada']) {
    await button(page, step).click();
  }
  await expect(order).toContainText('INSTALADA');
});

test('an approved quotation without an order gets one, and what it lacks once that is in stock; called off it stays away', async ({
  page,
}) => {
  await openWith(page, [
    { ...railQuotation('1700000000002', 'Herrería Robles', 300), status: 'aprobado' },
    { ...railQuotation('1700000000003', 'Ana Torres', 300), status: 'en_proceso' },
  ]);
  await button(page, 'Órdenes de trabajo').click();
  const order = button(page, /^Herrería Robles/);
  await expect(order).toContainText('1 FALTANTES');
  // An absent button counts as hidden at once, so this is checked after the other order has
  // appeared. The quotation in process gets none.
  await expect(button(page, /^Ana Torres/)).toBeHidden();
  await button(page, 'Atrás').click();

  await enterBar(page);
  await button(page, 'Órdenes de trabajo').click();
  await expect(order).toContainText('1 materiales');
  // The bar of 610 cm covers the 300 that were lacking, and the existing order takes it up without
  // a new approval.
  await expect(order).not.toContainText('FALTANTES');
  await button(page, 'Atrás').click();

  await setStatus(page, 'Herrería Robles', 'Pendiente');
  await button(page, 'Órdenes de trabajo').click();
  // Opening the orders creates missing ones for approved quotations; one set back to pending must
  // not get its order again.
  await expect(page.getByText('Sin órdenes activas')).toBeVisible();
});

test('a delivered job asks for no material any more, and a deleted one leaves no order', async ({ page }) => {
  await openWith(page, [{ ...railQuotation('1700000000004', 'Ana Torres', 300), status: 'aprobado' }]);
  await button(page, 'Órdenes de trabajo').click();
  await expect(button(page, /^Ana Torres/)).toContainText('1 FALTANTES');
  await page.goto('/purchases');
  // The missing rail is what makes a purchase possible here, in contrast to the disabled button
  // after delivery.
  await expect(button(page, 'Nueva compra')).toBeEnabled();
  await page.goto('/');
  await setStatus(page, 'Ana Torres', 'Entregada');
  await button(page, 'Compras').click();
  await expect(button(page, 'Nueva compra')).toBeDisabled();
  await button(page, 'Atrás').click();

  await button(page, 'Historial').click();
  await button(page, /^Ana Torres/).click();
  await button(page, 'Eliminar').click();
  // Confined to the dialog, because the button that opened it has the same name.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Eliminar' }).click();
  await expect(button(page, /^Ana Torres/)).toBeHidden();
  await button(page, 'Atrás').click();
  await button(page, 'Órdenes de trabajo').click();
  // The order has to go with its quotation, not stay behind without one.
  await expect(page.getByText('Sin órdenes activas')).toBeVisible();
});
