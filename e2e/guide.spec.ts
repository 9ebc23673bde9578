import { expect, test } from './walk';
import { button, field, title } from './wizard';

test('a topic of the guide is found and leads to its screen, and the guide stays as it was', async ({ page }) => {
  await page.goto('/');
  await button(page, /^Guía y ayuda/).click();
  await expect(page.getByText('10 temas')).toBeVisible();
  await field(page, 'Buscar en la guía general').fill('retazos');
  await expect(page.getByText('2 temas')).toBeVisible();
  await button(page, 'Abrir Inventario').click();
  await expect(title(page, 'Inventario')).toBeVisible();
  await button(page, 'Atrás').click();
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

test.describe('on an empty installation', () => {
  test.use({ storageState: { cookies: [], origins: [] } });

  test('the dialogs of the first start are answered from the uppermost down', async ({ page }) => {
    await page.goto('/');
    // A browser names only the dialog that has the focus; a press reaches only the one on top.
    const onTop = (name: string) => page.getByRole('dialog', { name });
    await onTop('Conserva una sola identidad con tu cuenta')
      .getByRole('button', { name: 'Ahora no; continuar sin vincular' })
      .click();
    await onTop('Bienvenido a tu taller digital').getByRole('button', { name: 'Ver guía general' }).click();
    await expect(title(page, 'Guía general')).toBeVisible();
    await page.reload();
    await expect(title(page, 'Guía general')).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
  });
});
