/*
 * Follows a workshop's consent to share its prices: accepting it, the lists sent under it,
 * withdrawing it, and refusing it on a full phone. The first test reads the `decisions` and
 * `submissions` that the test server collects, and their counts only make sense in the order of
 * the steps. Before each reload or navigation it waits for the expected count or notice, so that a
 * late request isn't taken for one of the next step.
 */
import { answeredStorage } from './answered-dialogs.cjs';
import settings from './build-settings.json' with { type: 'json' };
import { button, field } from './find';
import { fillDisk } from './stored-records';
import { expect, test } from './walk';

// The notice of the first start still waits for its answer.
test.use({
  storageState: ({ baseURL }, provide) =>
    provide(answeredStorage(baseURL ?? '', '@tolvarinesca_cost_reference_participation_v1')),
});

test('a workshop shares its prices from the first start until it withdraws', async ({ page, context, server }) => {
  const { decisions, submissions } = server.state.costReferences;
  // `SameSite=None` with `Secure` lets the browser send this cookie from another site too. Its
  // absence from the requests at the end therefore comes from how the app asks, not from the
  // browser holding it back.
  const cookie = {
    name: 'session',
    value: 'of Ana',
    url: settings.apiBaseUrl,
    sameSite: 'None',
    secure: true,
  } as const;
  await context.addCookies([cookie]);
  // Closes the named alerts one after another. Each click starts only after the one before it is
  // done, as the second alert may not exist until the first is answered.
  const acknowledge = (...titles: string[]) =>
    titles.reduce(
      (before, name) => before.then(() => page.getByRole('alertdialog', { name }).getByRole('button').click()),
      Promise.resolve(),
    );

  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Aportación voluntaria' });
  const participate = notice.getByRole('button', { name: 'Participar voluntariamente' });
  await expect(participate).toBeDisabled();
  // Until the notice has the focus, nothing in it hears the key.
  await expect(notice.locator(':focus')).toHaveCount(1);
  // Escape must not count as an answer: the next steps still work in the open notice.
  await page.keyboard.press('Escape');
  await notice.getByRole('radio', { name: 'Jalisco' }).click();
  await notice.getByRole('checkbox').click();
  await participate.click();
  await expect(notice).toBeHidden();
  await expect.poll(() => submissions.length).toBe(1);
  // `toMatchObject` also compares the length of an array, so this allows exactly one decision.
  expect(decisions).toMatchObject([{ decision: { participation: 'accepted', stateCode: 'MX-JAL' } }]);
  expect(submissions[0]?.participantId).toBe(decisions[0]?.participantId);

  await page.goto('/settings');
  // Each start sends the list.
  await expect.poll(() => submissions.length).toBe(2);
  await button(page, 'Precios de Vidrio (Procesos)').click();
  await field(page, 'Templado (+)').fill('250');
  await button(page, 'Guardar Configuración').click();
  await acknowledge('Aviso', 'Guardado');
  await expect.poll(() => submissions.length).toBe(3);
  const sent = (index: number) => submissions[index]?.contributions.map(({ amountMinor }) => amountMinor) ?? [];
  // Compares the last two lists position by position. Only the tempering price differs: 250 pesos
  // are 25000 in minor units.
  expect(sent(2).filter((amount, index) => amount !== sent(1)[index])).toEqual([25000]);

  await page.getByRole('radio', { name: /^Inglés/ }).click();
  await button(page, 'Desactivar participación').click();
  const question = page.getByRole('alertdialog', { name: 'Desactivar participación' });
  // The language was just changed to English, so this button reads "Cancel" while the title of the
  // question is still Spanish.
  await expect(question.getByRole('button', { name: 'Cancel', exact: true })).toBeVisible();
  await question.getByRole('button', { name: 'Desactivar', exact: true }).click();
  await acknowledge('Participación desactivada');

  await page.reload();
  await expect(page.getByText('Participación desactivada')).toBeVisible();
  await expect(button(page, 'Revisar aviso y decidir')).toBeVisible();
  expect(decisions.map(({ decision }) => decision.participation)).toEqual(['accepted', 'withdrawn']);
  // The reload was another start, yet the count stays at 3: after the withdrawal nothing more is
  // sent.
  expect(submissions).toHaveLength(3);

  const asked = server.requests.filter(({ url }) => url.includes('costReferences'));
  // Every request about cost references must carry neither an authorization nor a cookie, although
  // the browser holds a session for that address.
  expect(asked.map(({ headers }) => [headers.get('Authorization'), headers.get('Cookie')])).toEqual(
    asked.map(() => [null, null]),
  );
});

test('a workshop whose phone is full can refuse, and is asked again at the next start', async ({ page }) => {
  await page.goto('/');
  const notice = page.getByRole('dialog', { name: 'Aportación voluntaria' });
  await expect(notice).toBeVisible();
  // The disk fills up only once the notice is open, so the start itself is undisturbed and just
  // storing the refusal is affected.
  await fillDisk(page);
  await notice.getByRole('button', { name: 'Continuar sin participar' }).click();
  // The refusal closes the notice even so. As the answer couldn't be kept, the next start asks
  // again.
  await expect(notice).toBeHidden();
  await page.reload();
  await expect(notice).toBeVisible();
});
