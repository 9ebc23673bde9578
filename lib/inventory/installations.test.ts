/*
 * Follows the installation of one finished work order through its details, tasks, photos,
 * signature and end, and checks which input is refused. The tests start from the same finished
 * record and can share it, because every change gives a new record and leaves the old one as it
 * was. Times are mostly passed in, which makes identifiers and stamps predictable.
 */
import { expect, test } from 'vitest';
import {
  addInstallationChecklistItem,
  addInstallationPhoto,
  ensureInstallationsForCompletedOrders,
  removeInstallationChecklistItem,
  removeInstallationPhoto,
  saveInstallationSignature,
  setInstallationStatus,
  toggleInstallationChecklistItem,
  updateInstallationDetails,
} from './installations';
import { at, railQuotation, stockOf } from './inventory-fixture';
import type { Installation, InventoryState } from './types';
import { startQuotationProduction } from './work-orders/start-production';
import { completeWorkOrder, createQuotationWorkOrder } from './work-orders/work-orders';

const ID = 'installation:work-order:1';
/**
 * Completing the order has already created its installation, so no test has to add one first.
 */
const finished = completeWorkOrder(startQuotationProduction(stockOf(), railQuotation('1', 100)), 'work-order:1', at(1));

/**
 * Takes the first installation, which is enough as long as a record holds a single one, and fails
 * loudly on an empty list.
 */
const installationOf = ({ installations }: InventoryState): Installation => {
  const [installation] = installations;
  if (!installation) throw new Error('there is none');
  return installation;
};

test('every finished order has one installation, whoever made it', () => {
  // The second order is only created, not completed, so it must get no installation below.
  const both = createQuotationWorkOrder(finished, railQuotation('2', 100));
  // Without its installations the record looks like one whose finished order was made elsewhere.
  const synchronised = { ...both, installations: [] };
  const ensured = ensureInstallationsForCompletedOrders(synchronised, at(2));
  // The installation made afterwards equals the one from completion in everything but its two
  // times.
  expect(ensured.installations).toEqual([{ ...installationOf(finished), createdAt: at(2), updatedAt: at(2) }]);
  // With nothing to add, the very same object comes back, hence toBe and not toEqual.
  expect(ensureInstallationsForCompletedOrders(ensured)).toBe(ensured);
});

test('details are trimmed, those that are missing stay', () => {
  const dated = updateInstallationDetails(finished, ID, { scheduledAt: ' 2027-01-08 09:00 ', note: 'Con andamio' });
  // A blank note is trimmed to an empty text and clears the field, whereas scheduledAt is not
  // given and keeps its earlier value.
  const changed = updateInstallationDetails(dated, ID, { note: ' ', address: ' Reforma 12 ' }, at(3));
  expect(changed).toMatchObject({ updatedAt: at(3), installations: [{ updatedAt: at(3) }] });
  expect(installationOf(changed)).toMatchObject({ scheduledAt: '2027-01-08 09:00', note: '', address: 'Reforma 12' });
});

test('tasks are ticked, opened again and removed', () => {
  const added = addInstallationChecklistItem(finished, ID, ' Sellar ', at(2));
  // The identifier of a task is made of its installation and the time at which it was added.
  const task = `check:${ID}:${at(2)}`;
  const done = toggleInstallationChecklistItem(added, ID, task, at(3));
  expect(installationOf(done).checklist).toEqual([{ id: task, label: 'Sellar', completed: true, completedAt: at(3) }]);
  // Opening the task again also drops its completedAt.
  expect(installationOf(toggleInstallationChecklistItem(done, ID, task)).checklist).toEqual([
    { id: task, label: 'Sellar', completed: false },
  ]);
  expect(installationOf(removeInstallationChecklistItem(done, ID, task)).checklist).toEqual([]);
});

test('photos, signature and the times of its end', () => {
  // The same address may be added twice, and removing it takes out both entries, as they are
  // compared by address alone.
  const twice = addInstallationPhoto(addInstallationPhoto(finished, ID, 'a.jpg'), ID, 'a.jpg');
  expect(installationOf(twice).photoUris).toEqual(['a.jpg', 'a.jpg']);
  expect(installationOf(removeInstallationPhoto(twice, ID, 'a.jpg')).photoUris).toEqual([]);

  const signed = saveInstallationSignature(finished, ID, 's.svg', ' Ana ', at(4));
  const installed = setInstallationStatus(signed, ID, 'installed', at(5));
  // Cancelling after the installation keeps installedAt, since a status writes only its own time.
  expect(installationOf(setInstallationStatus(installed, ID, 'cancelled', at(6)))).toMatchObject({
    signatureUri: 's.svg',
    signedBy: 'Ana',
    signedAt: at(4),
    installedAt: at(5),
    cancelledAt: at(6),
  });
});

// The calls are wrapped in functions so that they throw inside the expectation and not while the
// table is being built.
test.each<[() => unknown, string]>([
  [() => setInstallationStatus(finished, 'other', 'installed'), 'La instalación no existe.'],
  [() => addInstallationChecklistItem(finished, ID, ' '), 'La tarea del checklist es obligatoria.'],
  [() => addInstallationPhoto(finished, ID, ' '), 'La fotografía no es válida.'],
  [() => saveInstallationSignature(finished, ID, ' ', 'Ana'), 'La firma y el nombre del cliente son obligatorios.'],
  [() => saveInstallationSignature(finished, ID, 's.svg', ' '), 'La firma y el nombre del cliente son obligatorios.'],
])('%s is refused', (act, message) => {
  expect(act).toThrow(message);
});
