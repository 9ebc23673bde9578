/*
 * Takes the cost editor's state through loading, typing, saving and a later visit, while the
 * stored line changes in between. Each step returns a new state, so several continuations can
 * branch from the same `loaded` or `typed`. Most checks compare the prices shown, which come from
 * the unsaved line where there is one and from the stored line otherwise.
 */
import { expect, test } from 'vitest';
import {
  setCustomHardwareUnitPrice,
  setCustomProfileFinishEnabled,
  setCustomProfileFinishPrice,
} from './commercial-state';
import {
  NO_LINES,
  shownLines,
  unsavedCosts,
  withEdit,
  withLeftCosts,
  withLoadedLines,
  withSavedLine,
  type EditedLines,
} from './edited-lines';
import { fixtureLine, usageOf } from './line-fixture';

const line = fixtureLine();
const loaded = withLoadedLines(NO_LINES, [line]);

const typePrice = (lines: EditedLines, profile: string, price: number) =>
  withEdit(lines, line.id, (edited) => setCustomProfileFinishPrice(edited, profile, 'natural', price));

/**
 * Four numbers for each line: the first price of `marco`, `hoja` and `muntin`, then the first
 * hardware price. The fixture gives 900, 600, 300 and 12.5.
 */
const prices = (lines: EditedLines) =>
  shownLines(lines).flatMap(({ profiles, hardware }) => [
    ...profiles.map(({ finishPrices }) => finishPrices?.[0]?.pricePerBar),
    hardware[0]?.unitPrice,
  ]);

test('a line that the builder stored meanwhile keeps what was changed there and takes the unsaved costs', () => {
  const typed = typePrice(loaded, 'marco', 950);
  const built = setCustomHardwareUnitPrice({ ...line, name: 'Corrediza 80', revision: 2 }, 'carretilla', 20);
  const again = withLoadedLines(typed, [{ ...fixtureLine(), id: 'new' }, built]);
  expect(shownLines(again).map(({ name }) => name)).toEqual(['Corrediza 70', 'Corrediza 80']);
  // The first four prices belong to the new line. The 950 was typed here; the 20 comes from the
  // builder, as the hardware price wasn't edited and so isn't carried over.
  expect(prices(again).slice(4)).toEqual([950, 600, 300, 20]);
  expect([...again.unsaved.keys()]).toEqual([line.id]);
  // A line that is no longer loaded takes its unsaved costs with it.
  expect(withLoadedLines(typed, []).unsaved.size).toBe(0);
});

test('costs that an earlier visit left unsaved come back, under what was typed since and without what was saved', () => {
  const left = unsavedCosts(typePrice(typePrice(loaded, 'marco', 950), 'hoja', 650));
  // `hoja` is already stored at 650, so that leftover is no difference any more. For `marco`, the
  // 980 typed since wins over the 950 left earlier.
  const stored = withLoadedLines(NO_LINES, [setCustomProfileFinishPrice(line, 'hoja', 'natural', 650)]);
  // The round trip through JSON shows that the leftover costs survive being kept as text.
  const again = withLeftCosts(typePrice(stored, 'marco', 980), JSON.parse(JSON.stringify(left)));
  expect(prices(again).slice(0, 2)).toEqual([980, 650]);
  expect(unsavedCosts(again)[line.id]?.profiles.map(({ id }) => id)).toEqual(['marco']);
  expect(withLeftCosts(withLoadedLines(NO_LINES, []), left).unsaved.size).toBe(0);
});

test('a cost typed while the line is being saved stays, and stays unsaved', () => {
  const typed = typePrice(loaded, 'marco', 950);
  const [sent] = shownLines(typed);
  if (!sent) throw new Error('no line');
  // A clone, so that equal contents have to be recognised without relying on the same object.
  const saved = { ...structuredClone(sent), revision: 2 };
  expect(withSavedLine(typed, sent, saved)).toEqual({ stored: [saved], unsaved: new Map() });

  // `hoja` was typed after `sent` was taken, so it is laid on the saved line, which brings
  // revision 2 with it.
  const meanwhile = withSavedLine(typePrice(typed, 'hoja', 650), sent, saved);
  expect(prices(meanwhile)).toEqual([950, 650, 300, 12.5]);
  expect(meanwhile.unsaved.get(line.id)?.revision).toBe(2);
  // 900 is the price from before the save, yet it differs from the 950 that was sent. Compared
  // with the old stored line it would look unchanged and be lost.
  expect(prices(withSavedLine(typePrice(typed, 'marco', 900), sent, saved))).toEqual([900, 600, 300, 12.5]);
});

test('a price that was deleted to be typed again leaves the line in quoting, and the same one leaves nothing to save', () => {
  const ready = fixtureLine({ profileUsages: [usageOf('marco')] });
  const lines = withLoadedLines(NO_LINES, [ready]);
  const emptied = typePrice(lines, 'marco', 0);
  expect(emptied.unsaved.get(line.id)?.builder?.status).toBe('draft');
  // The draft status belonged to the edited line only. The 930 is laid on the stored line, whose
  // builder and review state were never touched.
  const [typed] = shownLines(typePrice(emptied, 'marco', 930));
  expect(typed?.profiles[0]?.finishPrices?.[0]?.pricePerBar).toBe(930);
  expect([typed?.builder, typed?.review]).toEqual([ready.builder, ready.review]);
  expect(typePrice(emptied, 'marco', 900).unsaved.size).toBe(0);

  const inTwo = withLoadedLines(NO_LINES, [setCustomProfileFinishPrice(ready, 'marco', 'blanco', 800)]);
  const unticked = withEdit(inTwo, line.id, (edited) =>
    setCustomProfileFinishEnabled(edited, 'marco', 'natural', false),
  );
  // Unticking `natural` is one unsaved change. Typing 900 offers it again at its stored price, and
  // as prices are compared by finish, nothing is left to save.
  expect([unticked.unsaved.size, typePrice(unticked, 'marco', 900).unsaved.size]).toEqual([1, 0]);
});
