/*
 * Drives the platform layer in a real browser, through the object that the /platform page puts on
 * window. Code given to page.evaluate runs in the page and can hand back plain values but no live
 * objects, so errors are turned into their messages there and compared out here. Where two tabs
 * matter, a second page of the same context is opened, which shares storage and locks with the
 * first. Some tests replace browser functions for the rest of the page's life, so the order of the
 * steps inside them counts.
 */
import { execFileSync } from 'node:child_process';
import { writeFileSync } from 'node:fs';
import { expect, test, type Page } from './walk';

// Loading the page doesn't promise that its script has set window.platform yet, and an evaluate
// that came too early would fail on undefined. The wait covers the first load of this page, so
// reloads and second tabs have to wait again themselves.
test.beforeEach(async ({ page }) => {
  await page.goto('/platform');
  await page.waitForFunction(() => 'platform' in window);
});

test('texts and files survive a restart, each under its own name', async ({ page }) => {
  const refusal = await page.evaluate(async () => {
    const { keyValueStore, fileStore, fileUri } = window.platform;
    // In UTF-8 this is 40 MB, as ñ takes two bytes, far more than localStorage grants a site.
    await keyValueStore.set('history', 'ñ'.repeat(20_000_000));
    const folder = fileUri(String(fileStore.documentsFolder()), 'project-media');
    // Has to come before the folder is made, because the refusal of a write into a missing folder
    // is what is tested.
    const refused = await fileStore.writeText(fileUri(folder, 'early.txt'), '').catch((error: Error) => error.message);
    // Making the inner folder has to bring project-media into being as well, since the files below
    // are written straight into it.
    await fileStore.makeFolder(fileUri(folder, 'PRJ-1'));
    // A bare # would begin the fragment of a URI. If it weren't escaped, both names would shrink
    // to the same "Torre " and the second text would replace the first.
    await fileStore.writeText(fileUri(folder, 'Torre #5'), 'cinco ñ');
    await fileStore.writeText(fileUri(folder, 'Torre #7'), 'siete');
    await fileStore.copy(fileUri(folder, 'Torre #7'), fileUri(folder, 'copia'));
    await fileStore.copy(fileUri(folder, 'Torre #5'), fileUri(folder, 'otra'));
    // The target already exists and holds 'siete' from the copy above. The move has to replace it,
    // so that copia reads 'cinco ñ' afterwards.
    await fileStore.move(fileUri(folder, 'otra'), fileUri(folder, 'copia'));
    return refused;
  });
  expect(refusal).toContain('No such folder');

  // The reload throws away what the page held in memory, so whatever is found below must come from
  // storage.
  await page.reload();
  await page.waitForFunction(() => 'platform' in window);
  const found = await page.evaluate(async () => {
    const { keyValueStore, fileStore, fileUri } = window.platform;
    const folder = fileUri(String(fileStore.documentsFolder()), 'project-media');
    const copy = fileUri(folder, 'copia');
    const shown = await fetch(await fileStore.contentUri(copy)).then((answer) => answer.text());
    // The content was fetched before this, so shown still has the text while exists reports the
    // file as gone.
    await fileStore.delete(copy);
    return {
      length: (await keyValueStore.get('history'))?.length,
      nothing: await keyValueStore.get('other'),
      five: await fileStore.readText(fileUri(folder, 'Torre #5')),
      seven: await fileStore.readBase64(fileUri(folder, 'Torre #7')),
      shown,
      exists: await Promise.all([fileStore.exists(copy), fileStore.exists(folder)]),
    };
  });
  // The length stands in for the huge text, which needn't travel out of the page. A key that was
  // not stored reads as null, and deleting copia leaves its folder in place.
  expect(found).toEqual({
    length: 20_000_000,
    nothing: null,
    five: 'cinco ñ',
    seven: Buffer.from('siete').toString('base64'),
    shown: 'cinco ñ',
    exists: [false, true],
  });
});

test('a page that stands still holds up no other one that stores something', async ({ page, context }) => {
  const other = await context.newPage();
  await other.goto('/platform');
  await other.waitForFunction(() => 'platform' in window);
  // The request is answered once the other tab has finished its write. If the first page's
  // unfinished write kept others waiting, the answer would not come and the test would run out of
  // time.
  await page.route('**/still', async (route) => {
    await other.evaluate(() => window.platform.keyValueStore.set('note', 'de la segunda'));
    await route.fulfill({ body: '' });
  });
  await page.evaluate(async () => {
    const { keyValueStore } = window.platform;
    await keyValueStore.get('note');
    const storing = keyValueStore.set('note', 'de la primera');
    // Now it is under way, but until the answer is there the page can't hear that it is done.
    for (let step = 0; step < 20; step++) await Promise.resolve();
    // With false as third argument the request is synchronous: send blocks the page's thread until
    // the answer is there, so no event of its storage can be handled meanwhile.
    const request = new XMLHttpRequest();
    request.open('GET', '/still', false);
    request.send();
    await storing;
  });
  // The first tab's write was under way before the second's began, so the second's is the later
  // one and stays.
  expect(await page.evaluate(() => window.platform.keyValueStore.get('note'))).toBe('de la segunda');
});

test('what a browser refuses is stored in another way, or the app hears why not', async ({ page }) => {
  const found = await page.evaluate(async () => {
    const { fileStore, keyValueStore, locks } = window.platform;
    // The true put is kept once, so that a later refuse replaces the rule before it instead of
    // adding to it.
    const { put } = IDBObjectStore.prototype;
    const refuse = (refuses: (value: unknown) => string | null) => {
      // A function and not an arrow, because this has to be the object store on which put was
      // called.
      IDBObjectStore.prototype.put = function (value, key) {
        const reason = refuses(value);
        if (reason) throw new Error(reason);
        return put.call(this, value, key);
      };
    };
    const messageOf = (error: Error) => error.message;

    // As private windows of Safari.
    refuse((value) => (value instanceof File ? 'no files' : null));
    // A File is refused here and other values pass, so the text can come back just if it was
    // stored in another form.
    await fileStore.writeText('file:///cache/foto.jpg', 'ñ');
    const file = await fileStore.readText('file:///cache/foto.jpg');

    // As Firefox after a record that didn't fit.
    const reasons = ['only deletes'];
    // One reason is waiting, so the first put fails and the next finds the list empty and goes
    // through. The text is kept if the store tries again.
    refuse(() => reasons.pop() ?? null);
    await keyValueStore.set('note', 'cabe');
    const text = await keyValueStore.get('note');
    // pop takes from the end: the first put fails with 'full' and the second with 'only deletes'.
    // The app has to hear 'full', the reason of the first attempt.
    reasons.push('only deletes', 'full');
    const full = await keyValueStore.set('note', 'no cabe').catch(messageOf);

    // As where all cookies are blocked.
    let runs = 0;
    const fail = async () => {
      runs += 1;
      throw new Error('task failed');
    };
    // Runs while locks still work. An error of the task itself mustn't be taken for a refused lock
    // and lead to a second run, hence runs is 1.
    const failed = await locks.alone('count', fail).catch(messageOf);
    // From here on a lock can't be had on this page, and the task has to run without one.
    navigator.locks.request = () => Promise.reject(new DOMException('The request was denied.', 'SecurityError'));
    const unlocked = await locks.alone('count', async () => 'done');
    return { file, text, full, failed, runs, unlocked };
  });
  expect(found).toEqual({
    file: 'ñ',
    text: 'cabe',
    full: 'full',
    failed: 'task failed',
    runs: 1,
    unlocked: 'done',
  });
});

test('of two tabs the first keeps a name to itself, also when it is loaded again, and a task waits for that of the other', async ({
  page,
  context,
}) => {
  const other = await context.newPage();
  await other.goto('/platform');
  // The wait is part of the helper because it is also called right after a reload, when the
  // platform object may not be there yet.
  const keeps = (tab: Page) =>
    tab
      .waitForFunction(() => 'platform' in window)
      .then(() => tab.evaluate(() => window.platform.locks.keep('quotation')));
  expect(await keeps(page)).toBe(true);
  expect(await keeps(other)).toBe(false);
  // The reload ends the old document and with it its hold on the name. The other tab was refused
  // before, and its asking mustn't leave it waiting in line, or it would take the name now.
  await page.reload();
  expect(await keeps(page)).toBe(true);

  // Each reads, thinks and writes: without the lock both would read the same.
  const add = (tab: Page) =>
    tab.evaluate(async () => {
      const { keyValueStore, locks } = window.platform;
      // Number(null) is 0, so the first task writes '1'. Twenty tasks in each of two tabs make 40,
      // and a single lost update would leave less.
      const addOne = async () => {
        const read = Number(await keyValueStore.get('count'));
        await keyValueStore.set('count', String(read + 1));
      };
      await Promise.all(Array.from({ length: 20 }, () => locks.alone('count', addOne)));
    });
  await Promise.all([add(page), add(other)]);
  expect(await page.evaluate(() => window.platform.keyValueStore.get('count'))).toBe('40');
});

test('a page hears that it is left before it is hidden, while a write still comes to its end', async ({ page }) => {
  await page.evaluate(() => {
    // sessionStorage outlives a reload of the tab, and the ?? keeps the state of the first call
    // when the listener is called again later. 'visible' thus shows that the first call came
    // before the page was hidden.
    window.platform.background.listen(() =>
      sessionStorage.setItem('first', sessionStorage.first ?? document.visibilityState),
    );
  });
  await page.reload();
  expect(await page.evaluate(() => sessionStorage.first)).toBe('visible');
});

test('a printed page is a PDF with its own margins, and nothing in it runs or loads', async ({ page }) => {
  const html = `<!DOCTYPE html><html><head><style>@page { margin: 3cm } body { margin: 0 }</style></head><body>
    <p>Cotización de Ana</p>
    <svg width="80" height="80"><defs>
      <linearGradient id="g"><stop stop-color="#f00"/><stop offset="1" stop-color="#00f"/></linearGradient>
      <clipPath id="c"><circle cx="40" cy="40" r="40"/></clipPath><path id="p" d="M0 0H80V80H0Z"/></defs>
      <use href="#p" fill="url(#g)" clip-path="url(#c)" opacity="0.9"/></svg>
    <script>document.body.textContent = 'script'</script>
    <img src="${new URL('/favicon.ico', page.url())}" alt="de la red"><img src="file:///etc/hostname" alt="del disco">
    <iframe src="file:///etc/passwd"></iframe>
    </body></html>`;
  const base64 = await page.evaluate(async (text) => {
    const uri = await window.platform.printer.printToFile(text);
    // Without a file of the app the result is '', and pdftotext then fails on an empty file.
    return uri && window.platform.isOwnFile(uri) ? window.platform.fileStore.readBase64(uri) : '';
  }, html);
  const file = test.info().outputPath('page.pdf');
  writeFileSync(file, Buffer.from(base64, 'base64'));
  // With -bbox the words come with their coordinates in points, and the last dash sends them to
  // standard output.
  const words = execFileSync('pdftotext', ['-bbox', file, '-'], { encoding: 'utf8' });
  // 3 cm are 3 / 2.54 × 72 = 85.04 points, and the body adds no margin of its own, so the first
  // word begins at about 85.
  expect(words).toMatch(/xMin="8[45]\.\d+"[^>]*>Cotización</);
  // An alt text is printed where its picture didn't load. 'red' and 'disco' end the two alt texts,
  // one for the network and one for the disk.
  expect(words).toContain('>red<');
  expect(words).toContain('>disco<');
  // Had the script run, its word would have replaced the body; had the frame loaded, a line
  // starting with root: would be there.
  expect(words).not.toMatch(/>(script|root:.*)</);
});

test('an alert over an open modal answers alone and gives the focus back', async ({ page }) => {
  await page.getByRole('button', { name: 'Abrir ventana' }).click();
  const ask = page.getByRole('button', { name: 'Preguntar' });
  await ask.focus();
  // Enter presses the button without moving the focus, so it is clear where the focus has to
  // return to.
  await page.keyboard.press('Enter');
  const alert = page.getByRole('alertdialog', { name: '¿Salir?' });
  await expect(alert.getByRole('button', { name: 'Quedarme' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(alert.getByRole('button', { name: 'Salir' })).toBeFocused();
  // A second Tab goes round to the first button instead of out to the modal beneath.
  await page.keyboard.press('Tab');
  await expect(alert.getByRole('button', { name: 'Quedarme' })).toBeFocused();
  // A click on plain text can take the focus off the buttons, and Escape still has to reach the
  // alert.
  await alert.getByText('Se pierde lo escrito.').click();

  // One Escape answers the alert and leaves the modal open, which is why its button can have the
  // focus again. The next one closes the modal.
  await page.keyboard.press('Escape');
  await expect(alert).toBeHidden();
  await expect(page.getByText('se queda')).toBeAttached();
  await expect(ask).toBeFocused();

  await page.keyboard.press('Escape');
  await expect(ask).toBeHidden();
});

test('Escape is the back button, after alerts and modals', async ({ page }) => {
  const heard = () => page.evaluate(() => document.title);
  await page.evaluate(() => {
    const { backButton, alerts } = window.platform;
    const hear = (name: string, takes: boolean) => () => {
      document.title += name;
      return takes;
    };
    document.title = '';
    backButton.listen(hear('a', true));
    backButton.listen(hear('b', true));
    backButton.listen(hear('c', false));
    // What listen returns ends the listening. It is called at once, so d must not turn up in the
    // title.
    backButton.listen(hear('d', true))();
    alerts.show('Guardado');
  });
  await page.keyboard.press('Escape');
  expect(await heard()).toBe('');
  // The first Escape went to the alert. Now the latest listener is asked first: c is heard but
  // declines, b takes it, and a isn't asked, which gives 'cb'.
  await page.keyboard.press('Escape');
  expect(await heard()).toBe('cb');
  await page.getByRole('button', { name: 'Abrir ventana' }).click();
  const inWindow = page.getByRole('button', { name: 'Preguntar' });
  // A window that is seen may not listen yet; one that has taken the focus does.
  await expect(inWindow).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(inWindow).toBeHidden();
  expect(await heard()).toBe('cb');
});

test('a chosen picture becomes a smaller file of the app', async ({ page }) => {
  const svg = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg" width="600" height="300"/>';
  const png = await page.evaluate(async (address) => {
    const image = new Image();
    image.src = address;
    // Drawing before the picture is decoded would leave the canvas empty.
    await image.decode();
    const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 300 });
    canvas.getContext('2d')?.drawImage(image, 0, 0);
    return canvas.toDataURL('image/png').replace(/.*,/, '');
  }, svg);
  const choose = async (options: { square?: boolean }, name: string, mimeType: string) => {
    const chooser = page.waitForEvent('filechooser');
    // Not awaited here, because pick can't finish until a file has been given to the dialog
    // further down.
    const chosen = page.evaluate(
      (choice) => window.platform.pictures.pick({ longestSide: 150, base64: true, ...choice }),
      options,
    );
    const dialog = await chooser;
    expect(await dialog.element().getAttribute('accept')).not.toMatch(/svg|\*/);
    await dialog.setFiles({ name, mimeType, buffer: Buffer.from(png, 'base64') });
    return chosen;
  };

  // 600 × 300 with a longest side of 150 becomes 150 × 75. The bytes handed in are a PNG in spite
  // of the name, so ffd8ff, the start of a JPEG, shows that the picture was encoded anew.
  const [photo] = await choose({}, 'foto.jpg', 'image/jpeg');
  expect(photo).toMatchObject({ width: 150, height: 75, uri: expect.stringMatching(/^file:\/\/\/cache\/.*\.jpg$/) });
  expect(
    Buffer.from(photo?.base64 ?? '', 'base64')
      .subarray(0, 3)
      .toString('hex'),
  ).toBe('ffd8ff');
  // The same wide picture has to come out with equal sides, and a PNG stays a PNG.
  const [logo] = await choose({ square: true }, 'logo.png', 'image/png');
  expect(logo).toMatchObject({ width: 150, height: 150, uri: expect.stringMatching(/\.png$/) });
});

test('a PDF opens in a window of its own, which closes where the file is gone', async ({ page }) => {
  const viewer = page.waitForEvent('popup');
  await page.evaluate(async () => {
    const { fileStore, opener } = window.platform;
    await fileStore.writeText('file:///cache/hoja.pdf', '%PDF-1.4');
    await opener.openFile('file:///cache/hoja.pdf', 'application/pdf');
  });
  await expect(await viewer).toHaveURL(/^blob:/);

  const gone = await page.evaluate(async () => {
    const { open } = window;
    const opened: (Window | null)[] = [];
    // Windows open as usual but are remembered, so that the test can look at one that the opener
    // has closed again.
    window.open = (...given) => {
      opened.push(open.apply(window, given));
      return opened[0] ?? null;
    };
    const refusal = await window.platform.opener
      .openFile('file:///cache/otra.pdf', 'application/pdf')
      .catch((error: Error) => error.message);
    return { refusal, isClosed: opened[0]?.closed };
  });
  // isClosed would be undefined if no window had been opened, so true asks for both: opened first,
  // then closed when the file isn't found.
  expect(gone).toEqual({ refusal: expect.stringContaining('No such file'), isClosed: true });
});

test('a hand that moves a little while it presses a label still presses it', async ({ page }) => {
  await page.goto('/kit');
  const dark = page.getByRole('switch', { name: 'Modo oscuro' });
  // The mouse goes by coordinates of the viewport, so the label has to be scrolled into sight
  // before it is measured.
  await dark.scrollIntoViewIfNeeded();
  const label = await dark.getByText('Modo oscuro').boundingBox();
  const { x = 0, y = 0 } = label ?? {};
  await page.mouse.move(x + 20, y + 10);
  await page.mouse.down();
  // Ten pixels to the side in five steps, with the button held down, must still count as a press
  // and not as a drag.
  await page.mouse.move(x + 30, y + 10, { steps: 5 });
  await page.mouse.up();
  await expect(dark).toBeChecked();
});

test('a backup is downloaded where the browser has no share sheet, or one without a place to keep it', async ({
  page,
}) => {
  const share = () =>
    page.evaluate(async () => {
      const { fileStore, fileUri, sharing } = window.platform;
      const uri = fileUri(String(fileStore.cacheFolder()), 'respaldo ñ.json');
      await fileStore.writeText(uri, '{}');
      await sharing.shareFile(uri, { mimeType: 'application/json', title: 'Respaldo' });
    });
  const download = page.waitForEvent('download');
  await share();
  expect((await download).suggestedFilename()).toBe('respaldo ñ.json');

  await page.evaluate(() => {
    navigator.canShare = () => true;
    navigator.share = async (data) => void (document.title = data?.title ?? '');
  });
  await share();
  await expect(page).toHaveTitle('Respaldo');
  // A Mac has no touch screen.
  await page.evaluate(() => Object.defineProperty(navigator, 'maxTouchPoints', { value: 0 }));
  // canShare and share are still replaced, so a download now shows that the lack of a touch screen
  // decides.
  const onMac = page.waitForEvent('download');
  await share();
  expect((await onMac).suggestedFilename()).toBe('respaldo ñ.json');
});
