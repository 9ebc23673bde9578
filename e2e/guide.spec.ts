/*
 * Drives the help guide in a browser: a search, the way from a topic to its screen and back, and
 * paths that end at the home screen. The last test starts with empty browser storage, so three
 * dialogs lie open at once and have to be answered before the guide can be reached.
 */
import { ANSWERED_DIALOGS } from './answered-dialogs.cjs';
import { button, field, title } from './find';
import { storedText } from './stored-records';
import { expect, test } from './walk';

test('a topic of the guide is found and leads to its screen, and the guide stays as it was', async ({ page }) => {
  await page.goto('/');
  await button(page, /^Guía y ayuda/).click();
  await expect(page.getByText('10 temas')).toBeVisible();
  await field(page, 'Buscar en la guía general').fill('retazos');
  await expect(page.getByText('2 temas')).toBeVisible();
  await button(page, 'Abrir Inventario').click();
  await expect(title(page, 'Inventario')).toBeVisible();
  await button(page, 'Atrás').click();
  // The search has to outlast the visit to the other screen, or the count would be 10 again.
  await expect(page.getByText('2 temas')).toBeVisible();
  await button(page, 'Limpiar búsqueda').click();
  await expect(button(page, 'Abrir Configuración')).toBeVisible();
  await expect(button(page, 'Abrir Inventario')).toBeHidden();
});

test('what this edition doesn’t have leads home', async ({ page }) => {
  for (const path of ['/comercial/ayuda', '/sync-guide']) {
    await page.goto(path);
    await button(page, 'Volver al escritorio').click();
    await expect(button(page, 'Nueva cotización')).toBeVisible();
  }
});

/**
 * Keys are the dialogs' accessible names, values the buttons that close them. For a dialog that
 * isn't listed the loop below looks for a button with the dialog's own name, so a timeout tells
 * which one it was.
 */
const FIRST_ANSWERS: Record<string, string> = {
  'Bienvenido a tu taller digital': 'Empezar a trabajar',
  'Aportación voluntaria a referencias nacionales de costos': 'Continuar sin participar',
  'Conserva una sola identidad con tu cuenta': 'Ahora no; continuar sin vincular',
};

test.describe('on an empty installation', () => {
  test.use({ storageState: { cookies: [], origins: [] } });

  test('a newcomer answers the first dialogs from the uppermost down, watches a clip and follows a topic', async ({
    page,
  }) => {
    await page.goto('/');
    const open = page.locator('[aria-modal="true"]');
    await expect(open).toHaveCount(3);
    // Each comes in once, and then they rest.
    await page.waitForFunction(() => document.getAnimations().length === 0);
    // A browser names only the one with the focus, and a press reaches only the one on top: it is the same.
    const onTop = page.getByRole('dialog');
    // The number still open after each answer, from three down. Waiting for it keeps the next
    // round from reading the name of a dialog that is just closing.
    for (const left of [2, 1, 0]) {
      await expect(onTop.locator(':focus')).toBeVisible();
      const name = (await onTop.getAttribute('aria-label')) ?? '';
      await onTop.getByRole('button', { name: FIRST_ANSWERS[name] ?? name }).click();
      await expect(open).toHaveCount(left);
    }
    // An answer may be stored a moment after its dialog closes. A reload before that could bring
    // the question back.
    for (const answer of Object.keys(ANSWERED_DIALOGS)) {
      await expect.poll(() => storedText(page, answer)).not.toBe('');
    }
    await page.reload();
    await button(page, /^Guía y ayuda/).click();
    await expect(onTop).toBeHidden();
    await button(page, 'Reproducir Tu primera cotización').click();
    await button(page, 'Pausar Tu primera cotización').click();
    await field(page, 'Buscar en la guía general').fill('compras');
    await button(page, 'Abrir Inventario').click();
    await expect(title(page, 'Inventario')).toBeVisible();
  });
});
