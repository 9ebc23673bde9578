/*
 * Walks the built Android bundle through whole tasks on a simulated phone, without a device. open
 * starts a phone from a disk, a link and settings and returns a user who presses, fills and reads
 * what is on screen. A restart is played by opening a second phone with the disk of the first, so
 * that only what was stored can turn up there. Every phone is noted in a shared list, which is
 * emptied after each test, and any fault a phone has gathered fails the test unless it is known to
 * be harmless.
 */
import { readdirSync } from 'node:fs';
import { afterEach, expect, test } from 'vitest';
import { samplePiece, sampleQuotation } from '../lib/quote/quotation-fixture';
import { emptyDisk, startPhone, type RunningPhone } from '../tools/phone/phone';
import { userOf, wordsOf } from '../tools/phone/user';
import { ANSWERED_DIALOGS } from './answered-dialogs.cjs';
import serverSettings from './build-settings.json';
import { EARLIER_LINE } from './earlier-line';
import { paths } from './paths';
import { ANA } from './server/state';
import { createTestServer } from './server/test-server';

type User = ReturnType<typeof userOf>;

/** What packages do themselves, harmless on a phone. */
const HARMLESS = [/\.base64: DocumentPickerOptions has no such field/, /\[Layout children\]: No route named/];

/**
 * The phones opened by the running test.
 */
const phones: RunningPhone[] = [];

/** A phone on which the first dialogs are answered, and whatever else the app has stored. */
const diskWith = (records: Record<string, unknown> = {}) => {
  // Records are stored as JSON text under their key. They come after the answered dialogs in the
  // map, so a record with the key of a dialog replaces its answer.
  const texts = Object.entries(records).map(([key, record]) => [key, JSON.stringify(record)] as const);
  return { ...emptyDisk(), texts: new Map([...Object.entries(ANSWERED_DIALOGS), ...texts]) };
};

/**
 * Without arguments this is the app itself, at its start, on a disk where only the first dialogs
 * are answered. A test may open several phones; each runs on until it is closed.
 */
function open({ app = 'phone-app', disk = diskWith(), url = '', settings = {} } = {}) {
  const folder = `dist/${app}/_expo/static/js/android`;
  // The bundle's file name isn't fixed, so it is looked up. The app has to be exported to dist
  // beforehand: without the folder this throws before a phone starts.
  const script = readdirSync(folder).find((file) => file.endsWith('.js'));
  const phone = startPhone({ bundle: `${folder}/${script}`, disk, url, settings });
  phones.push(phone);
  return userOf(phone);
}

afterEach(() => {
  // splice empties the list as it hands the phones over, so the next test begins with none. The
  // faults are read after closing, so that those which closing brings up count too.
  const faults = phones.splice(0).flatMap((phone) => {
    phone.close();
    return [...phone.faults];
  });
  // Compared with an empty list instead of counted, so that a failure prints the faults
  // themselves.
  expect(faults.filter((fault) => !HARMLESS.some((harmless) => harmless.test(fault)))).toEqual([]);
});

/**
 * Ends on the step where the line is chosen, which is where configureWindow begins.
 */
async function beginQuotation(user: User, client: string) {
  await user.press('Nueva cotización');
  await user.fill('Nombre *', client);
  await user.press('Continuar');
}

/** From the line step to the summary. */
async function configureWindow(user: User) {
  // The patterns hold only the beginning of each label, since more text may follow it.
  for (const choice of [/^Línea Nacional/, /^Ventanas y Canceles Corredizos/, /^2 Pulgadas/]) await user.press(choice);
  await user.fill('Ancho', '150');
  await user.fill('Alto', '120');
  for (const name of [
    'Perfil inferior: Zoclo 2 venas',
    'Perfil superior: Zoclo-Cabezal',
    'Continuar',
    'Continuar a cuadrícula o panel de relleno',
    'Sin cuadrícula',
    'Resumen',
  ]) {
    // The order is that of the steps on screen: each press brings up what the next one looks for.
    await user.press(name);
  }
}

/**
 * Waits until the price is drawn and returns its text as the user reads it, so that two prices can
 * be compared as they stand.
 */
async function priceOf(user: User) {
  const price = () => user.screen().find(({ props }) => props.testID === 'quote-final-price');
  return wordsOf(await user.until(price, 'the price'));
}

/** So that screens show more than that there is nothing. One id serves all that take one. */
const { id } = EARLIER_LINE;
/**
 * The quotation is approved because an order is made only of such a one. The opening and the cuts
 * give the screens for measuring and for the workshop something to draw.
 */
const RECORDS = {
  '@tolvarinesca_custom_lines': [EARLIER_LINE],
  tolvarinesca_projects_v1: [{ id, title: 'Casa Lomas', survey: { openings: [{ widthCm: 150, heightCm: 120 }] } }],
  '@tolvarinesca_history': [
    sampleQuotation({
      status: 'aprobado',
      piezas: [samplePiece()],
      cortesPorPieza: [[{ perfil: 'Riel', medida: 150, cantidad: 2 }]],
      precioRecomendado: 5000,
    }),
  ],
};

test('every path opens, and the back button leads home', async () => {
  // One phone serves all paths, so what one screen stores is there for those after it.
  const user = open({ disk: diskWith(RECORDS) });
  const home = () => user.text('Acción principal');
  // Screens that are still fetching say so with one of these words; they don't count as open yet.
  const loading = () => user.text(/^(Cargando|Preparando)/);
  await user.until(home, 'the home screen');
  // Without a quotation the summary leads home by itself, and to it the step that only doors have.
  const lasting = paths.filter((path) => !['/quote/summary', '/quote/door-accessories'].includes(path));
  // The first makes an order of the quotation, which others show.
  for (const path of ['/work-orders', ...lasting]) {
    user.phone.openLink(`tolvarinesca://${path}?id=${id}`);
    // Open means that home is gone, nothing is loading and there is some text. A screen that stays
    // blank fails here, with its path in the message.
    await user.until(() => !home() && !loading() && user.texts().length > 0, path);
    await user.back();
    await user.until(home, `the home screen behind ${path}`);
  }
});

test('a window goes from its client to a saved quotation and its paper, and is there after a restart', async () => {
  const user = open();
  await beginQuotation(user, 'Herrería Robles');
  await configureWindow(user);
  // The first digit must not be 0, so "$0.00" fails while "$1,234.50" passes.
  expect(await priceOf(user)).toMatch(/^\$[1-9][\d,]*\.\d\d$/);
  await user.press('Guardar');
  // answer presses a button of the open question and returns the title of that question, which is
  // what is compared.
  expect(await user.answer('OK')).toBe('Guardado');
  await user.press('Generar PDF');
  await user.see('PDF Generado');
  // Where the user's other apps find it.
  const papers = [...user.phone.disk.files.keys()].filter((uri) => /^content:.*Cotizaciones Orbe.*\.pdf$/.test(uri));
  // Exactly one: the paper is neither missing nor stored twice.
  expect(papers).toHaveLength(1);
  await user.press(/^Abrir PDF/);
  // Back closes the dialog about the paper first.
  await user.back();
  expect(user.text('PDF Generado')).toBeUndefined();

  // The first phone is closed by hand, before its disk goes to the second. It stays in the list,
  // so closing it has to bear a second call after the test.
  user.phone.close();
  const later = open({ disk: user.phone.disk });
  await later.press('Historial');
  await later.until(() => later.button(/^Herrería Robles/), 'the quotation');
});

test('the back button goes step by step, and asks before pieces are lost', async () => {
  const user = open();
  await beginQuotation(user, 'Ana');
  await user.until(() => user.text('Selecciona la línea'), 'the next step');
  await user.back();
  // Back on the first step, the name typed before must still be in its field.
  expect((await user.until(() => user.field('Nombre *'), 'the client step')).props.text).toBe('Ana');
  await user.press('Continuar');
  await configureWindow(user);
  // By now there is a piece to lose, so this step back has to ask first, unlike the one from the
  // line to the client.
  await user.back();
  expect(await user.answer('Salir sin guardar')).toBe('Salir de la cotización');
  await user.until(() => user.button('Nueva cotización'), 'the home screen');
  await user.back();
  // On the home screen nothing is left to go back to, so the app lets Android take over.
  expect(user.phone.left).toBe(true);
});

test('Google signs in on the phone; a confirmation that ends in another account deletes none', async () => {
  // The server runs within the test: the phone's fetch is replaced below and hands each request
  // straight to it.
  const server = createTestServer();
  // A second account with an id of its own, needed for the confirmation that ends in the wrong
  // one.
  server.state.googleAccounts['google-luis'] = { ...ANA, id: 8, name: 'Luis', email: 'luis@taller.example' };
  server.state.deletion.requiresRecentGoogleReauthentication = true;
  const user = open({ settings: serverSettings, url: 'tolvarinesca://account' });
  const { phone } = user;
  // The app's own signal is of another script's making.
  phone.global.fetch = (address: string, request: RequestInit) =>
    server.answer(new Request(address, { ...request, signal: null }));

  // No token has been set for this first press, so it signs nobody in. The button must still work
  // for the second.
  await user.press('Continuar con Google');
  phone.googleIdToken = 'google-ana';
  await user.press('Continuar con Google');
  await user.see('ana@taller.example');
  // However somebody has come home, the next step back leaves the app.
  await user.press('Ir al escritorio');
  await user.until(() => user.button('Nueva cotización'), 'the home screen');
  await user.back();
  expect(phone.left).toBe(true);
  // The app has been left, and the link brings it to the account screen again.
  phone.openLink('tolvarinesca://account');
  server.state.deletion.requiresRecentGoogleReauthentication = true;
  await user.press('Eliminar Cuenta TOLVARINESCA');
  const phrase = 'Frase de confirmación para eliminar Cuenta TOLVARINESCA';
  await user.fill(phrase, 'ELIMINAR MI CUENTA');
  await user.press(/^Entiendo que/);
  // Phrase and tick are already given when the confirmation comes back with Luis instead of Ana.
  phone.googleIdToken = 'google-luis';
  await user.press('Confirmar con Google');
  await user.see(/luis@taller\.example/);
  // What Ana typed mustn't count for Luis: the field is empty again, and the server has received
  // no request for either.
  expect((await user.until(() => user.field(phrase), phrase)).props.text).toBe('');
  expect(server.state.deletion.request).toBeNull();
});

test('the back button leaves the line builder only with an answer to what becomes of the changes', async () => {
  const user = open({ url: 'tolvarinesca:///custom-lines' });
  await user.press('Crear nueva línea');
  await user.fill('Nombre de la línea', 'Corrediza 70');
  await user.back();
  // The title shows which question was asked; the answer keeps the new line, which is why it can
  // be opened from the list next.
  expect(await user.answer('Guardar borrador')).toBe('Cambios sin guardar');
  await user.press('Abrir Corrediza 70');

  // Android may end the app behind a call: its next start finds what was typed, which still isn't saved.
  await user.fill('Nombre de la línea', 'Corrediza 80');
  user.phone.emit('appStateDidChange', { app_state: 'background' });
  // Returns a function, as until asks again and again. It searches every stored text, so the test
  // doesn't depend on the key under which the app keeps its draft.
  const stored = (name: string) => () => [...user.phone.disk.texts.values()].some((text) => text.includes(name));
  await user.until(stored('Corrediza 80'), 'the stored name');
  user.phone.emit('appStateDidChange', { app_state: 'active' });
  await user.back();
  // Discarding has to drop the name stored in the background as well: the list shows "Corrediza
  // 70", not 80.
  expect(await user.answer('Descartar cambios')).toBe('Cambios sin guardar');
  await user.until(() => user.button('Abrir Corrediza 70'), 'the list with what was saved');
});

test('measures taken on site outlive the camera, and the back button asks before a photo is lost', async () => {
  const user = open({ url: 'tolvarinesca:///projects' });
  await user.press('Nuevo proyecto');
  await user.fill('Nombre del proyecto *', 'Casa Lomas');
  await user.fill('Cliente *', 'Ana Torres');
  await user.press('Crear y abrir levantamiento');
  await user.press('Agregar');
  // These measures are never saved by a button before the camera opens, and yet the second phone
  // has to find them.
  await user.fill('Ancho', '150');
  await user.fill('Alto', '120');
  await user.press('Cámara');
  await user.until(() => user.button('Quitar foto 1'), 'the photo');
  // Android ends the app behind the camera: what it then finds is what was stored before, and the camera's file.
  const later = open({ disk: user.phone.diskBehindCamera ?? undefined, url: 'tolvarinesca:///projects' });
  await later.press(/^Casa Lomas/);
  // The text of the field is compared, so the width must come back as it was typed.
  expect((await later.until(() => later.field('Ancho'), 'the survey')).props.text).toBe('150');
  await later.until(() => later.button('Quitar foto 1'), 'the photo that the app was ended for');
  await later.press('Cotizar aberturas');
  // The whole label: the survey, still in front for a moment, has a button to delete that opening.
  await later.press(/^1 Hueco 1/);
  await later.press('Datos del levantamiento');
  await later.see('150 cm × 120 cm · x1');

  // So it may behind a call.
  await user.fill('Alto', '130');
  user.phone.emit('appStateDidChange', { app_state: 'background' });
  const stored = () => [...user.phone.disk.texts.values()];
  // Looks for 130 as a number in the JSON: the height has to be stored as a measure, not only as
  // typed text.
  await user.until(() => stored().some((text) => text.includes('"heightCm":130')), 'the stored height');
  user.phone.emit('appStateDidChange', { app_state: 'active' });

  await user.back();
  expect(await user.answer('Guardar y salir')).toBe('Cambios sin guardar');
  await user.until(() => user.button(/^Casa Lomas/), 'the list of projects');
});

test('a photo of an installation outlives the camera', async () => {
  // A finished order is enough for the installation screen to list the client; the other lists of
  // the record can stay empty.
  const workOrders = [{ id: 'work-order:1', quotationId: '1', clientName: 'Ana Torres', status: 'completed' }];
  const operations = { schemaVersion: 1, items: [], links: [], lots: [], reservations: [], movements: [], workOrders };
  const url = 'tolvarinesca:///installation';
  const user = open({ disk: diskWith({ '@tolvarinesca_inventory_v1': operations }), url });
  await user.press(/^Ana Torres/);
  await user.press('Cámara');
  await user.until(() => user.button('Quitar foto 1'), 'the photo');
  // A missing disk would be null, and a default value only steps in for undefined. The phone would
  // then start with the usual disk, and the client would not be found below.
  const later = open({ disk: user.phone.diskBehindCamera ?? undefined, url });
  await later.press(/^Ana Torres/);
  await later.until(() => later.button('Quitar foto 1'), 'the photo that the app was ended for');
});

test('a quotation outlives the end of the app behind a call, with its discount', async () => {
  const user = open();
  await beginQuotation(user, 'Ana');
  await configureWindow(user);
  await user.fill('Porcentaje del descuento', '10');
  // Kept with the discount already in it. Had the 10 % been lost at the restart, the second phone
  // would show the full price.
  const discounted = await priceOf(user);
  user.phone.emit('appStateDidChange', { app_state: 'background' });
  const stored = () => [...user.phone.disk.texts.values()];
  await user.until(() => stored().some((text) => text.includes('"discountText":"10"')), 'the stored quotation');

  // A copy, because the first phone is still running and could go on writing to its own disk.
  const later = open({ disk: structuredClone(user.phone.disk) });
  expect(await later.answer('Continuar')).toBe('Cotización sin terminar');
  expect(await priceOf(later)).toBe(discounted);
});

test('a free-form budget outlives the end of the app behind a call, and goes when its screen is left', async () => {
  const url = 'tolvarinesca:///custom-quote';
  const user = open({ url });
  await user.fill('Descripción del concepto', 'Retiro de ventanas');
  // Typed with a comma for the thousands. The second phone has to show 1500 in the field and
  // $1,500.00 as money, not one and a half.
  await user.fill('Precio unitario (MXN)', '1,500');
  user.phone.emit('appStateDidChange', { app_state: 'background' });
  // Takes the user as an argument, since it is asked of both phones: of the first until the budget
  // is there, of the second until it is gone.
  const isStored = ({ phone }: User) => [...phone.disk.texts.values()].some((text) => text.includes('Retiro'));
  await user.until(() => isStored(user), 'the stored budget');

  const later = open({ disk: structuredClone(user.phone.disk), url });
  await later.until(() => later.field('Precio unitario (MXN)')?.props.text === '1500', 'the price');
  await later.see('$1,500.00');
  await later.back();
  expect(await later.answer('Salir sin guardar')).toBe('Cambios sin guardar');
  // Leaving without saving has to clear the stored copy too, or the budget would still be on the
  // disk at the next start.
  await later.until(() => !isStored(later), 'the end of the budget');
});

test('a quantity that is typed last counts with a tap on the button that is dimmed until then', async () => {
  const user = open({
    disk: diskWith({ '@tolvarinesca_custom_lines': [EARLIER_LINE] }),
    url: 'tolvarinesca:///custom-lines',
  });
  await user.press('Abrir Corrediza');
  await user.press('Herrajes');
  await user.fill('Cant.', '3');
  // This tap meets the button while it is still dimmed and takes the focus from the field, with
  // which the 3 counts. The press after it finds the button ready and saves.
  await user.touch('Guardar');
  await user.press('Guardar');
  expect(await user.answer('OK')).toBe('Guardado');

  // Android can report the last digit and the loss of the focus before the field is drawn again.
  const quantity = await user.until(() => user.field('Cant.'), 'the quantity');
  user.phone.focus(quantity);
  // Sent by hand between focus and its loss, with no wait for a new drawing. The 4 must be taken
  // from the event, as the field as drawn still holds the 3.
  user.phone.views.send(quantity, 'topChange', { text: '4', eventCount: 2 });
  user.phone.focus(null);
  await user.press('Guardar');
  expect(await user.answer('OK')).toBe('Guardado');
  // The saved 3 must not come back into the field.
  expect(user.field('Cant.')?.props.text).toBe('4');
});

test('the platform layer calls what the packages have', async () => {
  // A separate bundle that offers the platform layer to the test on its global object, beside a
  // small screen for windows and questions.
  const user = open({ app: 'phone-stage', url: 'tolvarinesca:///platform' });
  await user.until(() => user.button('Abrir ventana'), 'the stage');
  const { phone } = user;
  const { platform } = phone.global as unknown as Window;
  const { documentPicker, pictures, opener, sharing, printer, fileStore, fileUri, keyValueStore } = platform;
  const size = { size: 3, lastModified: 1 };
  // The phone gives a JSON file a general type, as file providers may. Asking for application/json
  // has to return it all the same.
  phone.pickedFile = {
    uri: 'file:///data/cache/a.json',
    name: 'a.json',
    mimeType: 'application/octet-stream',
    ...size,
  };
  expect(await documentPicker.pick('application/json')).toMatchObject({ name: 'a.json' });
  expect(await pictures.pick({ several: true, longestSide: 1600, base64: true })).toHaveLength(2);
  expect(await pictures.take({ longestSide: 1600 })).toMatchObject({ width: 1600 });
  // The name has a space and a "#", which would begin a fragment in an address. Writing, opening
  // and sharing all go by the address made here.
  const file = fileUri(String(fileStore.documentsFolder()), 'Torre #5');
  await fileStore.writeText(file, 'cinco');
  await opener.openFile(file, 'text/plain');
  await sharing.shareFile(file, { mimeType: 'text/plain', title: 'Torre' });
  await sharing.shareText('hola', { title: 'Torre' });
  await printer.printToFile('<p>hola</p>');
  // An empty page would count as a printed one.
  await expect(printer.printToFile('a'.repeat(16e6))).rejects.toMatchObject({ name: 'PageTooLongError' });
  await keyValueStore.set('a', 'b');
  expect(await keyValueStore.get('a')).toBe('b');

  await user.press('Abrir ventana');
  await user.press('Preguntar');
  // Android drops an open alert with its activity.
  phone.alerts.length = 0;
  // The question was thrown away with the alerts, so it can only be answered below if the app asks
  // again on its return.
  phone.emit('appStateDidChange', { app_state: 'active' });
  await user.answer('Quedarme');
  await user.back();
  await user.see('se queda');
});
