/*
 * Drives the door wizard with taps, typing and finger gestures, and checks the accessories editor
 * together with the prices typed there. The helpers form a chain: measureDoor begins at the choice
 * of line, goOnToGlass leads from the measures to the glass, and goOnToAccessories passes through
 * it to the accessories, so they work only in that order. Places on the screen come from boxOf and
 * feed the gestures. Where prices are followed from one door to the next, this happens within a
 * single quotation.
 */
import { button, field, title } from './find';
import { resizeWindow } from './resize-window';
import { expect, test, type Locator, type Page } from './walk';
import { putFinger, putFingers } from './touch';
import { beginQuotation } from './wizard';

/** From the line step to the accessories. */
async function configureDoor(page: Page) {
  await measureDoor(page);
  await goOnToAccessories(page);
}

/**
 * Starts where the line is chosen and stops at the measures of a 90 × 210 cm door, so that a
 * caller can go on from there with goOnToGlass or goOnToAccessories.
 */
async function measureDoor(page: Page) {
  await button(page, /^Línea Nacional/).click();
  await button(page, /^Puerta/).click();
  await field(page, 'Ancho total').fill('90');
  await field(page, 'Alto total').fill('210');
  await button(page, 'Perfil inferior: Zoclo 1 vena').click();
  await button(page, 'Perfil superior: Zoclo 1 vena').click();
}

async function goOnToAccessories(page: Page) {
  await goOnToGlass(page);
  await button(page, 'Continuar diseñando').click();
}

/**
 * Needs the measures on the screen, just typed or already filled in, so it serves a corrected or
 * reopened door too. No colour is pressed, so the door keeps the one it has. Pressing 'Sin
 * cuadrícula' leads on to the glass by itself.
 */
async function goOnToGlass(page: Page) {
  await button(page, 'Seleccionar Color').click();
  await button(page, /^Continuar a cuadrícula/).click();
  await button(page, 'Sin cuadrícula').click();
}

async function boxOf(part: Locator) {
  const box = await part.boundingBox();
  // boundingBox gives null for a part that is not visible. Throwing here names that part, where a
  // null would fail less clearly at the sums below.
  if (!box) throw new Error(`${part} is not in sight.`);
  // The box is measured from the corner of the viewport, so y gets smaller as the content scrolls
  // up. A box at x 20 with a width of 100 has its middle at 70.
  return { ...box, middle: { x: box.x + box.width / 2, y: box.y + box.height / 2 } };
}

test('fingers place, stretch and turn what hangs on a door, and its prices serve the next one', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await configureDoor(page);

  await field(page, 'Solera lisa: Barras de 6.10 m').fill('2');
  await field(page, 'Solera lisa: Costo por barra').fill('300');
  // Each finish keeps its own cost: 500 belongs to Oro, and going back to the natural one brings
  // 300 again, so 2 bars make $600.00.
  await button(page, 'Solera lisa: Oro').click();
  await field(page, 'Solera lisa: Costo por barra').fill('500');
  await button(page, 'Solera lisa: Aluminio natural brillante').click();
  await expect(page.getByText('$600.00')).toBeVisible();
  await button(page, 'Agregar: Solera lisa').click();
  const plate = page.getByTestId('door-solera');
  // The page goes up to the drawing.
  const isScrolled = () =>
    plate.evaluate((part) => {
      // Whichever ancestor scrolls, it is found on the way up to the root. Boxes measured before
      // the page is back at its top would soon be out of date.
      for (let around = part.parentElement; around; around = around.parentElement)
        if (around.scrollTop > 0) return true;
      return false;
    });
  await expect.poll(isScrolled).toBe(false);

  const added = await boxOf(plate);
  const editor = page.getByRole('group', { name: 'Editor de accesorios de puerta' });
  const stage = await boxOf(editor);
  // Level with the plate but near the left edge of the editor: the selected plate has to follow a
  // finger that starts away from it.
  const beside = { x: stage.x + 30, y: added.middle.y };
  const finger = await putFinger(page, beside);
  await finger.moveBy(0, -100);
  await finger.lift();
  await expect.poll(async () => (await boxOf(plate)).y).toBeLessThan(added.y - 50);
  // The editor must stand exactly where it was, which shows that the finger moved the plate and
  // did not scroll the page.
  expect((await boxOf(editor)).y).toBe(stage.y);

  const { x, y } = added.middle;
  // The fingers begin 80 px apart on a level line, pass through a slant of 45° and end 100 px
  // apart, one above the other. That asks for a quarter turn and a stretch of 100 / 80 = 1.25.
  const hand = await putFingers(page, [
    { x: x - 40, y },
    { x: x + 40, y },
  ]);
  await hand.moveTo([
    { x: x - 45, y: y - 45 },
    { x: x + 45, y: y + 45 },
  ]);
  await hand.moveTo([
    { x, y: y - 50 },
    { x, y: y + 50 },
  ]);
  await hand.lift();
  await expect(button(page, 'Vertical')).toHaveAttribute('aria-pressed', 'true');
  expect((await boxOf(plate)).height).toBeGreaterThan(100);

  // Without a selection the drawing is a part of the page, which scrolls.
  await page.touchscreen.tap(beside.x, beside.y);
  await expect(page.getByText('Elemento seleccionado en amarillo')).toBeHidden();
  const idle = await putFinger(page, beside);
  await idle.moveBy(0, -100);
  await idle.lift();
  await expect.poll(async () => (await boxOf(editor)).y).toBeLessThan(stage.y - 50);

  // The last price is still being typed when the user goes on: more than a thousand, not a peso and some cents.
  const handlePrice = field(page, 'Costo unitario de Jaladeras H');
  await handlePrice.click();
  await handlePrice.pressSequentially('1,250');
  await button(page, 'Continuar al Resumen').click();
  await expect(page.getByText('$600.00').filter({ visible: true }).first()).toBeVisible();
  await button(page, 'Agregar pieza').click();
  await configureDoor(page);
  // The next door takes over the cost per bar but not the number of bars, which begins at 0 again.
  // The price typed as 1,250 comes back as 1250.
  await expect(field(page, 'Solera lisa: Costo por barra')).toHaveValue('300');
  await expect(field(page, 'Solera lisa: Barras de 6.10 m')).toHaveValue('0');
  await expect(field(page, 'Costo unitario de Jaladeras H')).toHaveValue('1250');
});

test('a handle and a light stay on a door whose width is corrected, until they are removed', async ({ page }) => {
  await beginQuotation(page, 'Ana Torres');
  await configureDoor(page);
  await button(page, 'Agregar: Jaladera tipo H').click();
  await field(page, 'Costo unitario de Jaladeras H').fill('250');
  await expect(page.getByText('$250.00')).toBeVisible();
  // A finish without a price takes over the one before, until that is emptied.
  await button(page, 'Jaladera tipo H: Oro').click();
  await expect(field(page, 'Costo unitario de Jaladeras H')).toHaveValue('250');
  await field(page, 'Costo unitario de Jaladeras H').fill('');
  await button(page, 'Jaladera tipo H: Oro').click();
  await expect(field(page, 'Costo unitario de Jaladeras H')).toHaveValue('');

  // With the phone on its side a finger beside the drawing leads on to the prices, though the handle is selected.
  await resizeWindow(page, { width: 800, height: 336 });
  const editor = page.getByRole('group', { name: 'Editor de accesorios de puerta' });
  await editor.scrollIntoViewIfNeeded();
  const { y: before } = await boxOf(editor);
  const finger = await putFinger(page, { x: 150, y: 200 });
  await finger.moveBy(0, -100);
  await finger.lift();
  await expect.poll(async () => (await boxOf(editor)).y).toBeLessThan(before - 50);

  // On a narrow phone the label of the width takes two lines.
  await resizeWindow(page, { width: 360, height: 844 });
  const [frameWidth, frameHeight] = [field(page, 'Ancho del marco (cm)'), field(page, 'Alto del marco (cm)')];
  expect((await boxOf(frameWidth)).y).toBe((await boxOf(frameHeight)).y);
  await frameWidth.fill('60');
  await frameHeight.fill('150');
  await button(page, 'Crear Marco a escala').click();
  await expect(page.getByTestId('door-frame')).toBeVisible();

  // Four steps back reach the measures. Each title is awaited, so that the next press meets the
  // new screen.
  for (const step of ['Panel de relleno', 'Cuadrícula', 'Color del aluminio', 'Puerta Abatible']) {
    await button(page, 'Atrás').click();
    await expect(title(page, step)).toBeVisible();
  }
  await field(page, 'Ancho total').fill('65');
  await goOnToAccessories(page);
  await button(page, 'Continuar al Resumen').click();
  // The width is at fault: a frame of 60 cm exceeds the 52.4 cm that a door of 65 cm leaves, while
  // its height of 150 cm is within 195.2. The notice comes instead of the summary.
  await expect(page.getByText('60 × 150 cm. Lo más grande que cabe: 52.4 × 195.2 cm.')).toBeVisible();
  await button(page, 'OK').click();
  // The frame is selected, so that it can be removed at once.
  await button(page, 'Eliminar elemento').click();
  await expect(page.getByTestId('door-frame')).toBeHidden();

  // The handle has to be tapped first, because the same button removes whatever is selected.
  const { middle } = await boxOf(page.getByTestId('door-handle'));
  await page.touchscreen.tap(middle.x, middle.y);
  await button(page, 'Eliminar elemento').click();
  await expect(page.getByTestId('door-handle')).toBeHidden();
  await expect(page.getByText('$250.00')).toBeHidden();
  await button(page, 'Continuar al Resumen').click();
  await expect(title(page, 'Resumen')).toBeVisible();
});

test('a door that is only looked at again leaves its old prices out of the next one', async ({ page }) => {
  // A locator is looked up anew at each use, so these two serve every door of the test although no
  // door is open yet.
  const glassPrice = page
    .getByRole('group', { name: 'Laminado de 2 vidrios' })
    .getByRole('textbox', { name: 'Precio base/m²' });
  const platePrice = field(page, 'Solera lisa: Costo por barra');
  const quoteDoor = async (glass: string, plate: string) => {
    await measureDoor(page);
    await goOnToGlass(page);
    // Pressed for a new door only. On the reopened one, which already has it on, another press
    // would switch it off.
    await page.getByRole('switch', { name: 'Usar Laminado' }).click();
    await glassPrice.fill(glass);
    await button(page, 'Continuar diseñando').click();
    await platePrice.fill(plate);
    await button(page, 'Continuar al Resumen').click();
  };
  await beginQuotation(page, 'Ana Torres');
  await quoteDoor('410', '300');
  await button(page, 'Agregar pieza').click();
  await quoteDoor('600', '500');

  await button(page, 'Editar pieza 1').click();
  await button(page, 'Editar').click();
  await goOnToGlass(page);
  await expect(glassPrice).toHaveValue('410');
  // Nor are typing errors left there that were corrected on the way back.
  await glassPrice.fill('4100');
  await button(page, 'Continuar diseñando').click();
  await expect(platePrice).toHaveValue('300');
  await button(page, 'Atrás').click();
  await glassPrice.fill('410');
  await button(page, 'Continuar diseñando').click();
  await platePrice.fill('3000');
  await button(page, 'Continuar al Resumen').click();
  await expect(title(page, 'Resumen')).toBeVisible();
  await button(page, 'Atrás').click();
  await platePrice.fill('300');
  await button(page, 'Continuar al Resumen').click();

  await button(page, 'Agregar pieza').click();
  await measureDoor(page);
  await goOnToGlass(page);
  await page.getByRole('switch', { name: 'Usar Laminado' }).click();
  // The door quoted last left 600 and 500. Going through the first one again, with 410 and 300 and
  // the passing 4100 and 3000, must change neither.
  await expect(glassPrice).toHaveValue('600');
  await button(page, 'Continuar diseñando').click();
  await expect(platePrice).toHaveValue('500');
});
