import { expect, test } from '@playwright/test';
import { button, field } from './wizard';

test('a draft is left only with its changes stored or given up, and is there when it is opened again', async ({
  page,
}) => {
  await page.goto('/custom-lines');
  await button(page, 'Crear nueva línea').click();
  await button(page, 'Continuar').click();
  await expect(page.getByRole('alert').filter({ hasText: 'Completa el nombre' })).toBeVisible();
  await field(page, 'Nombre de la línea').fill('Corrediza 70');
  await field(page, 'Serie o identificador').fill('S70');

  const restoreStorage = await page.evaluateHandle(() => {
    const { put } = IDBObjectStore.prototype;
    IDBObjectStore.prototype.put = () => {
      throw new Error('The disk is full.');
    };
    return () => void (IDBObjectStore.prototype.put = put);
  });
  await button(page, 'Continuar').click();
  await expect(page.getByRole('alertdialog', { name: 'No se pudo guardar' })).toBeVisible();
  await button(page, 'OK').click();
  await expect(field(page, 'Nombre de la línea')).toHaveValue('Corrediza 70');
  await restoreStorage.evaluate((restore) => restore());

  await button(page, 'Salir del constructor').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Guardar borrador' }).click();
  await button(page, 'Abrir Corrediza 70').click();
  await field(page, 'Serie o identificador').fill('S80');
  await button(page, 'Salir').click();
  await button(page, 'Descartar cambios').click();
  await expect(page.getByText('S70 · Sin aperturas')).toBeVisible();

  await button(page, 'Eliminar línea personalizada').click();
  await button(page, 'Eliminar').click();
  await expect(page.getByText('Crea tu primera línea')).toBeVisible();
});
