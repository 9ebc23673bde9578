/*
 * One test walks the sync page from a company to a branch to a member, then runs an exchange and
 * downloads the recovery document. The page is driven by its labels, while the test server's state
 * is changed to sign Ana in and read to see what arrived. The steps build on each other: company 1
 * comes with branch 10, the next branch is 11, and the operator is given that one.
 */
import { readFile } from 'node:fs/promises';
import { expect, test } from './walk';
import { ANA } from './server/state';

test('a company with a branch more and an operator, an exchange, and the recovery document', async ({
  page,
  server,
}) => {
  await page.goto('/sync');
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  const enter = (label: string, text: string) => page.getByRole('textbox', { name: label, exact: true }).fill(text);
  const failure = page.getByRole('alert');

  await enter('Nombre de la empresa', ' A ');
  await press('Crear empresa');
  await enter('Nombre de la empresa', ' Ventanas Torres ');
  await press('Crear empresa');
  await expect(failure).toHaveText('Inicia sesión.');
  server.state.sessions['token-ana'] = ANA;
  await page.evaluate(() => sessionStorage.setItem('app_session_token', 'token-ana'));
  // The name isn't typed again, so the refused request must have left it in the field.
  await press('Crear empresa');
  await expect(page.getByText('Empresa 1, sucursal 10')).toBeVisible();
  await expect(failure).toBeHidden();

  await enter('Nombre de la sucursal', 'Norte');
  await press('Crear sucursal');
  await expect(page.getByText('Empresa 1, sucursal 11')).toBeVisible();

  await enter('Correo', ' Luis@Taller.example ');
  await press('Agregar miembro');
  await expect(failure).toHaveText('Selecciona al menos una sucursal para el operador.');
  await press('Sucursal 11');
  await press('Agregar miembro');
  await expect(page.getByRole('textbox', { name: 'Correo', exact: true })).toHaveValue('');
  // The state is read once, without waiting, so the emptied field has to be seen first. The
  // company's name and the address arrive trimmed, the address also in lower case. Lists must
  // match in length: the refused attempts left no second company.
  expect(server.state.organizations).toMatchObject([
    {
      name: 'Ventanas Torres',
      branches: [{ name: 'Principal' }, { name: 'Norte' }],
      members: [{ email: 'luis@taller.example', role: 'operator', branchIds: [11] }],
    },
  ]);

  await press('Sincronizar');
  const result = page.getByRole('alertdialog', { name: 'Sincronización terminada' });
  await expect(result).toContainText('0 cambios enviados · 0 recibidos · 0 pendientes');
  await page.keyboard.press('Escape');

  // Waited for before the press, or a quick download could start unnoticed.
  const download = page.waitForEvent('download');
  await press('Descargar respaldo');
  const file = await download;
  expect(file.suggestedFilename()).toMatch(/^tolvarinesca-respaldo-sincronizacion-\d{4}-\d\d-\d\d\.json$/);
  expect(JSON.parse(await readFile(await file.path(), 'utf8'))).toMatchObject({
    format: 'tolvarinesca-sync-recovery',
    preferences: { mode: 'local' },
  });
});
