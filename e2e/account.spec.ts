/*
 * Walks through the account screens in a browser: signing in with Google, linking, asking for the
 * deletion of the account and signing out, then the dialogs for a required update and for linking.
 * The tests steer the server's answers through its state and through respond, and look for the
 * result in the page. The steps of the long first test build on each other, so their order
 * matters.
 */
import { answeredStorage } from './answered-dialogs.cjs';
import { storedText } from './stored-records';
import { expect, test, type Page } from './walk';

/**
 * Exact, because a name would otherwise also match buttons that merely contain it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('an owner signs in with Google, links it, asks for the deletion, withdraws it and signs out', async ({
  page,
  server,
}) => {
  await page.goto('/account');
  await button(page, 'Continuar con Google').click();
  // The first attempt is given up at Google. The page has to say so and lead back to a screen from
  // which signing in works.
  await page.getByRole('link', { name: 'Cancel' }).click();
  await expect(page.getByRole('heading', { name: 'Authentication failed' })).toBeVisible();
  await button(page, 'Volver a la cuenta').click();
  await button(page, 'Continuar con Google').click();
  await page.getByRole('link', { name: 'Ana Torres' }).click();
  await expect(page.getByText('ana@taller.example')).toBeVisible();
  // The way back from Google must not leave this in the address bar.
  expect(page.url()).not.toContain('google-ana');

  await page.reload();
  await button(page, 'Vincular mi Cuenta Google').click();
  await page.getByRole('link', { name: 'Ana Torres' }).click();
  await expect(page.getByText('ana@taller.example')).toBeVisible();
  await expect(page.getByText('Termina de vincular Google')).toBeHidden();

  // From here on the server wants a fresh confirmation with Google before it takes a request for
  // deletion.
  server.state.deletion = { requiresRecentGoogleReauthentication: true };
  await button(page, 'Eliminar Cuenta TOLVARINESCA').click();
  await button(page, 'Confirmar con Google').click();
  await page.getByRole('link', { name: 'Ana Torres' }).click();
  // The address can stand in the page more than once, and an assertion on several matches would
  // fail; only the visible one is meant.
  await expect(page.getByText('ana@taller.example').filter({ visible: true })).toBeVisible();
  const request = button(page, 'Solicitar eliminación global');
  const phrase = page.getByLabel('Frase de confirmación para eliminar Cuenta TOLVARINESCA');
  await page.getByRole('checkbox').click();
  // The tick alone isn't enough: the phrase has to be typed as well.
  await expect(request).toBeDisabled();
  await phrase.fill('eliminar mi cuenta');
  // The status can't be fetched this once. The page has to admit that it doesn't know, and offer
  // another try that works as soon as the server answers as usual.
  server.respond('globalDeletionStatus', () => new Response('', { status: 500 }));
  await request.click();
  await expect(page.getByText('No se pudo consultar si ya hay una solicitud.')).toBeVisible();
  server.usual('globalDeletionStatus');
  await button(page, 'Reintentar').click();
  await expect(page.getByText('Estado: Preparada')).toBeVisible();
  await button(page, 'Cancelar solicitud').click();
  // After the withdrawal the form starts from nothing, so that a new request needs phrase and tick
  // again.
  await expect(phrase).toHaveValue('');
  await expect(page.getByRole('checkbox')).not.toBeChecked();

  await page.goto('/account');
  await button(page, 'Cerrar sesión de esta cuenta').click();
  await expect(button(page, 'Continuar con Google')).toBeVisible();
});

test('a required update covers the app', async ({ page, server }) => {
  server.state.minimumVersion = {
    minimumVersionCode: 120,
    updateUrl: 'javascript:alert(1)',
  };
  await page.goto('/');
  const update = page.getByRole('dialog');
  await expect(update).toContainText('Versión mínima: código 120');
  // With a javascript: address there is no link to follow, and the button says that it is still
  // pending.
  await expect(update.getByRole('button', { name: 'Enlace de actualización pendiente' })).toBeDisabled();
  // The dialog can't be closed with the keyboard.
  await page.keyboard.press('Escape');
  await expect(update).toBeVisible();
  // The page for deleting an account stays within reach even when the app is too old.
  await page.goto('/delete-account');
  await expect(page.getByText('Inicia sesión primero')).toBeVisible();
  await expect(update).toBeHidden();
});

test.describe('at the first start', () => {
  test.use({
    storageState: ({ baseURL }, provide) =>
      provide(answeredStorage(baseURL ?? '', '@tolvarinesca_google_account_notice_2026_09')),
  });

  test('the invitation comes once', async ({ page }) => {
    await page.goto('/');
    const invitation = page.getByRole('dialog', { name: 'Conserva una sola identidad con tu cuenta' });
    await invitation.getByRole('button', { name: 'Ahora no; continuar sin vincular' }).click();
    await expect(invitation).toBeHidden();
    // The answer has to be stored before the page is loaded again, or the reload could overtake
    // it.
    await expect.poll(() => storedText(page, '@tolvarinesca_google_account_notice_2026_09')).not.toBe('');
    await page.reload();
    // Waits for the home screen first: on a page that isn't drawn yet the invitation would count
    // as hidden too.
    await expect(button(page, 'Nueva cotización')).toBeVisible();
    await expect(invitation).toBeHidden();
  });
});
