/*
 * Takes a finished work order through its installation: schedule, task, photo, signature and
 * closing, with a second order that is cancelled at the end. Both orders are put into the
 * browser's store, and the page is loaded again to read them. The steps build on each other, since
 * closing is refused until a signature is saved.
 */
import { button, field } from './find';
import { expect, test } from './walk';
import { storeOperations } from './stored-records';
import { putFinger } from './touch';

/**
 * A completed order without reservations or movements. The id is made from the quotation's, so two
 * orders need different quotation ids.
 */
const order = (quotationId: string, clientName: string) => ({
  id: `work-order:${quotationId}`,
  quotationId,
  clientName,
  address: 'Av. de los Insurgentes Sur 1234, interior 5',
  status: 'completed',
  priority: 'normal',
  responsible: '',
  note: '',
  requirements: [],
  reservationIds: [],
  movementIds: [],
  createdAt: '2026-12-01T10:00:00.000Z',
  updatedAt: '2026-12-01T10:00:00.000Z',
});

test('a finished order is scheduled, done with photo and signature, and closed', async ({ page }) => {
  await page.goto('/');
  await expect(button(page, 'Instalación')).toBeVisible();
  await storeOperations(page, { workOrders: [order('1', 'Ana Torres'), order('2', 'Constructora del Valle')] });
  await page.goto('/');
  await button(page, 'Instalación').click();
  const card = button(page, /^Constructora del Valle/);
  await expect(card).toContainText('PENDIENTE');
  await card.click();

  await button(page, 'Programación y datos').click();
  await field(page, 'Fecha y hora').fill('2027-01-08 09:00');
  await field(page, 'Responsable o cuadrilla').fill('Luis y Memo');
  await button(page, 'Guardar').click();
  await expect(card).toContainText('2027-01-08 09:00 · Luis y Memo');

  // The spaces around the text must not end up in the task's name.
  await field(page, 'Nueva tarea').fill(' Sellar el marco ');
  await button(page, 'Agregar tarea').click();
  await page.getByRole('checkbox', { name: 'Sellar el marco' }).click();
  await expect(page.getByText('1/1', { exact: true })).toBeVisible();

  const chosen = page.waitForEvent('filechooser');
  await button(page, 'Galería').click();
  await (await chosen).setFiles('assets/images/icon.png');
  await expect(page.getByRole('img', { name: 'Fotografías 1' })).toBeVisible();

  // The second tap lands on the next step, which can't be taken back.
  await button(page, 'Marcar programada').dblclick();
  await expect(card).toContainText('PROGRAMADA');
  await button(page, 'Iniciar instalación').click();
  // Tried without a signature first: the refusal must leave the installation open, so that the
  // same button works later.
  await button(page, 'Cerrar como instalada').click();
  await expect(page.getByText('Firma requerida')).toBeVisible();
  await button(page, 'OK').click();

  await button(page, /^Capturar firma del cliente/).click();
  // The name is asked for before the drawing. Each failed save names one thing that is missing and
  // keeps the form open.
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alert')).toContainText('Escribe el nombre del cliente.');
  await field(page, 'Nombre del cliente').fill('Ana Torres');
  await button(page, 'Guardar').click();
  await expect(page.getByRole('alert')).toContainText('Dibuja la firma antes de guardarla.');

  // The ink must lie under the finger, on wide pads and on narrow ones.
  const pad = page.getByRole('img', { name: 'Firma dentro del recuadro' });
  const box = await pad.boundingBox();
  if (!box) throw new Error('the pad is not on the screen');
  const finger = await putFinger(page, { x: box.x + 100, y: box.y + 60 });
  await finger.moveBy(200, 50);
  await finger.lift();
  const ink = await pad.locator('path').boundingBox();
  // A precision of -1 allows a difference below 5 pixels, which leaves room for the thickness of
  // the line.
  expect(ink?.x).toBeCloseTo(box.x + 100, -1);
  expect(ink?.width).toBeCloseTo(200, -1);
  expect(ink?.height).toBeCloseTo(50, -1);
  // The stroke also went 50 pixels down. If the page had scrolled with the finger, the pad would
  // lie elsewhere now.
  expect((await pad.boundingBox())?.y).toBe(box.y);
  // Turned on its side the phone has room beside the pad, for the swipe that leads to the name.
  const upright = page.viewportSize();
  await page.setViewportSize({ width: 800, height: 336 });
  // Of the 800 pixels of width 200 stay free beside the pad. The stroke made upright must survive
  // both turns, as the save below needs it.
  await expect.poll(async () => (await pad.boundingBox())?.width).toBe(600);
  if (upright) await page.setViewportSize(upright);
  await button(page, 'Guardar').click();

  await expect(button(page, /^Firma guardada/)).toContainText('Ana Torres · 20');
  await button(page, 'Cerrar como instalada').click();
  await expect(card).toContainText('INSTALADA');
  await expect(button(page, 'Cancelar')).toBeHidden();
  // After a reload the status can come from the store alone, not from the state of the screen.
  await page.reload();
  await expect(card).toContainText('INSTALADA');

  const other = button(page, /^Ana Torres/);
  // The steps taken on the first installation must not have touched this one.
  await expect(other).toContainText('PENDIENTE');
  await other.click();
  await button(page, 'Cancelar').click();
  await button(page, 'Cancelar instalación').click();
  await expect(other).toContainText('CANCELADA');
});
