/*
 * Checks the door editor from the stage to the remembered prices: which element a tap hits, how
 * followDoorTouch turns finger moves into a change of place, how edits alter a record, and which
 * glass a framed light must fit. Several tests share one door, its normalized record and the items
 * laid out from it once, so an edit has to hand back a new record and leave the one it got alone.
 * Places are ratios of the leaf, whereas taps and finger moves are in screen units.
 */
import { expect, test } from 'vitest';
import { buildProductVisualScene } from '@/lib/diagrams/scene';
import { createEmptyDoorAccessories, normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import { samplePiece } from '@/lib/quote/quotation-fixture';
import type { QuotePiece } from '@/lib/quote/types';
import { withBarFinish, withBarNumber, withHandlePrice, withNewHandle, withNewPlacement } from './door-accessory-edits';
import { doorAccessoriesToEdit, doorPricesToRemember, handlePriceOn } from './door-accessory-prices';
import { doorItemAt, doorItems, doorLeafBoxes, resolveInternalFrameBounds } from './door-design-stage';
import { withElementCopied, withElementPlaced, withoutElement } from './door-elements';
import { fitsLeaf, leafGlassOf } from './internal-frame-fit';
import { followDoorTouch, isTap, snapDoorDesignRotation, type DoorTouch, type Finger } from './door-touch';

const door = samplePiece({ producto: 'puerta_abatible', ancho: 100, alto: 200, hojas: 1 });
/**
 * Normalizing fills in what is left out here: the plate gets an xRatio of 0.5, on which the 0.56
 * of its copy below rests. The frame 'lost' names a fourth leaf on purpose, so that it stays off
 * this stage of one leaf and has to be moved when a door of two is edited.
 */
const record = normalizeDoorAccessories({
  solera: { enabled: true, placements: [{ id: 'plate', yRatio: 0.2, lengthRatio: 0.6 }] },
  handles: [{ id: 'handle', xRatio: 0.9, yRatio: 0.5 }],
  internalFrames: [
    { id: 'light', widthCm: 20, heightCm: 20, xRatio: 0.5, yRatio: 0.5 },
    { id: 'lost', leafIndex: 3 },
  ],
});
const leafBoxes = doorLeafBoxes(door, buildProductVisualScene(door, 'natural'), 320);
const items = doorItems(record, leafBoxes, door);
/**
 * Throws instead of returning undefined, so that a missing element fails under its own id and the
 * tests can read its bounds without a check.
 */
const itemOf = (id: string) => {
  const item = items.find((placed) => placed.id === id);
  if (!item) throw new Error(`${id} is not on the stage.`);
  return item;
};
const finger = (pageX: number, pageY: number, identifier = 'one'): Finger => ({ identifier, pageX, pageY });

test('a tap selects what is near, the front one of several, and nothing on an empty place', () => {
  const { centerX, centerY, width } = itemOf('plate').bounds;
  // A tap reaches beyond the drawn plate: 20 units above its middle still count, 30 don't.
  // Sideways the reach starts at the end of the plate, so half the width plus 20 is a hit as well.
  expect(doorItemAt(items, centerX, centerY - 20)?.id).toBe('plate');
  expect(doorItemAt(items, centerX, centerY - 30)).toBeUndefined();
  expect(doorItemAt(items, centerX - width / 2 - 20, centerY)?.id).toBe('plate');
  const light = itemOf('light').bounds;
  expect(doorItemAt(items, light.centerX + 20, light.centerY)?.id).toBe('light');
  // The handle stands upright: it is hit far above its middle, but not far beside it.
  const handle = itemOf('handle').bounds;
  // The width of the bounds runs along the element before it is turned, so half of it leads to the
  // upper end of an upright handle, not out to its side.
  expect(doorItemAt(items, handle.centerX, handle.centerY - handle.width / 2)?.id).toBe('handle');
  expect(items.map(({ id }) => id)).not.toContain('lost');
});

// Frames are in front and could be moved away, but a handle behind one could be neither moved nor removed.
test("behind a frame, a tap right beside a handle is the handle's", () => {
  const glazed = normalizeDoorAccessories({ ...record, internalFrames: [{ id: 'wide', widthCm: 80, heightCm: 180 }] });
  const behind = doorItems(glazed, leafBoxes, door);
  const { centerX, centerY } = itemOf('handle').bounds;
  // The handle is 8 wide.
  expect(doorItemAt(behind, centerX - 11, centerY)?.id).toBe('handle');
  // Half of the handle is 4, so the tap at 11 lies 7 beyond its side and this one 9. In between,
  // the handle gives the tap up to the frame.
  expect(doorItemAt(behind, centerX - 13, centerY)?.id).toBe('wide');
});

test('a frame is drawn as large as it is in the leaf', () => {
  const { bounds, leafBox } = itemOf('light');
  // 20 cm are 0.2 of a leaf 100 wide, and 0.1 of its height of 200.
  expect(bounds.width).toBeCloseTo(leafBox.width * 0.2);
  expect(bounds.height).toBeCloseTo(leafBox.height * 0.1);
  const [light] = record.internalFrames;
  const panel = { tipo: 'fijo_lateral_puerta', anchoTotal: 150, altoTotal: 200, anchoFijo: 50 } as const;
  // 50 of the 150 belong to the fixed panel. The leaf still measures 100, so the same frame must
  // get the same bounds; measured against the whole width it would shrink.
  const besidePanel = { ...door, ancho: 150, compositeConfig: panel };
  expect(light && resolveInternalFrameBounds(light, leafBox, besidePanel)).toEqual(bounds);
});

// Steps lie 45 apart and catch an angle up to 7 away: 50 is 5 from 45 and snaps, 53 is 8 away and
// stays. 176 snaps to 180, which is written as -180. 200 first becomes -160, 20 from the nearest
// step, and stays.
test.each([
  [50, 45],
  [53, 53],
  [-93, -90],
  [7.5, 7.5],
  [176, -180],
  [200, -160],
  [-190, 170],
])('%f degrees come to rest at %f', (turned, rests) => {
  expect(snapDoorDesignRotation(turned)).toBeCloseTo(rests);
});

test('one finger drags, two turn and stretch, and the finger that stays behind moves nothing', () => {
  const held = { item: itemOf('plate'), place: { xRatio: 0.5, yRatio: 0.2, lengthRatio: 0.4, rotationDeg: 0 } };
  const { width, height } = held.item.leafBox;
  let touch: DoorTouch = { kind: 'tap', since: 0, from: finger(100, 100) };
  // Hands the touch of one step to the next, so the order and the times of the calls below matter.
  // The held place stays as it was, and ratios count from 0.5, 0.2 and 0.4 throughout.
  const move = (fingers: Finger[], time: number) => {
    const step = followDoorTouch(touch, fingers, time, held);
    touch = step.touch;
    return step.change;
  };
  expect(move([finger(110, 100)], 100)).toBeUndefined();
  expect(isTap(touch, finger(110, 100), 200)).toBe(true);
  expect(isTap(touch, finger(110, 100), 400)).toBe(false);
  // Slowly, a small way is enough.
  expect(move([finger(110, 100)], 400)).toBeUndefined();
  // The step before made the tap a drag that starts at 110, so the plate doesn't jump by the 10
  // units already covered. From there 0.1 of the width turns 0.5 into 0.6, and 0.3 of the height
  // turns 0.2 into 0.5.
  expect(move([finger(110 + width * 0.1, 100 + height * 0.3)], 420)).toEqual({
    xRatio: expect.closeTo(0.6),
    yRatio: expect.closeTo(0.5),
  });
  expect(move([finger(900, 100)], 440)?.xRatio).toBe(0.96);

  // A second finger ends the drag and sets a new starting pair, with nothing to compare it to yet.
  expect(move([finger(100, 100), finger(200, 100, 'two')], 460)).toBeUndefined();
  // The second finger swings from the right of the first to below it, 90 degrees clockwise, and
  // the distance grows from 100 to 200, which doubles the length of 0.4.
  expect(move([finger(100, 100), finger(100, 300, 'two')], 480)).toEqual({
    rotationDeg: 90,
    lengthRatio: expect.closeTo(0.8),
  });
  // Lifting one of two fingers makes the touch idle, and no drag starts from there. Otherwise the
  // plate could slip when the fingers leave one after the other.
  expect(move([finger(100, 300, 'two')], 500)).toBeUndefined();
  expect(move([finger(300, 300, 'two')], 520)).toBeUndefined();
});

test('a frame can be dragged until its turned corners touch the glass, and two fingers only turn it', () => {
  const item = itemOf('light');
  const held = { item, place: { xRatio: 0.5, yRatio: 0.5, lengthRatio: 1, rotationDeg: 0 } };
  const drag = followDoorTouch({ kind: 'drag', from: finger(0, 0), held }, [finger(999, 0)], 0, held);
  // The light is 20 of 100 cm wide and not turned, so it reaches 0.1 to each side of its middle
  // and stops at 0.9, where a handle or plate would go on to 0.96.
  expect(drag.change?.xRatio).toBeCloseTo(0.9);
  const from = [finger(0, 0), finger(100, 0, 'two')] as const;
  const turn = followDoorTouch({ kind: 'turn', from, held }, [finger(0, 0), finger(200, 200, 'two')], 0, held);
  expect(turn.change).toEqual({ rotationDeg: 45 });
});

test('copies stand beside their originals, handles at the same height', () => {
  const handles = withElementCopied(record, { kind: 'handle', id: 'handle' }, 'copy').handles;
  // 0.9 + 0.06 would be 0.96, but copies stop at 0.92.
  expect(handles.map(({ id, xRatio, yRatio }) => [id, xRatio, yRatio])).toEqual([
    ['handle', 0.9, 0.5],
    ['copy', 0.92, 0.5],
  ]);
  const plates = withElementCopied(record, { kind: 'solera', id: 'plate' }, 'copy').solera.placements;
  expect(plates[1]).toMatchObject({ xRatio: 0.56, yRatio: 0.26, lengthRatio: 0.6 });
  expect(withElementPlaced(record, { kind: 'frame', id: 'light' }, { lengthRatio: 0.5 })).toEqual(record);
});

test('a door opens with its own accessories, all on leaves that it has, and else with the last prices', () => {
  const prices = { solera_lisa: { aluminio_brillante: 350 }, adaptador_sombrilla: {}, jaladera_h: {} };
  expect(doorAccessoriesToEdit(createEmptyDoorAccessories(), 1, prices).solera.unitPricePerBar).toBe(350);
  const edited = doorAccessoriesToEdit(record, 2, prices);
  // The record has plates of its own, so their price of 0 stays although 350 is known: opening a
  // door must not change what it costs.
  expect(edited.solera.unitPricePerBar).toBe(0);
  expect(edited.internalFrames.map(({ leafIndex }) => leafIndex)).toEqual([0, 1]);
});

test('the last price of a finish is remembered, and no price that was never entered', () => {
  const known = {
    solera_lisa: { aluminio_brillante: 350 },
    adaptador_sombrilla: { blanco: 420, nogal: 500 },
    jaladera_h: { negro: 90, oro: 200 },
  };
  const handle = (finishId: string, unitPrice: number) => ({ id: finishId + unitPrice, finishId, unitPrice });
  const sold = normalizeDoorAccessories({
    adaptador: { enabled: true, finishId: 'blanco' },
    handles: [handle('negro', 100), handle('negro', 120), handle('oro', 0)],
  });
  // An adapter switched on at 0 replaces the known 420, while a handle at 0 leaves the 200 alone.
  // Of two handles in one finish the later price, 120, wins.
  expect(doorPricesToRemember(sold, known)).toEqual({
    solera_lisa: { aluminio_brillante: 350 },
    adaptador_sombrilla: { blanco: 0, nogal: 500 },
    jaladera_h: { negro: 120, oro: 200 },
  });

  // Opened again, a door has the prices of its day: only what is typed there counts for the next one.
  expect(doorPricesToRemember(sold, known, sold)).toEqual(known);
  const corrected = withNewHandle(withHandlePrice(sold, 'negro', 130), 'new', 'oro', 100);
  expect(doorPricesToRemember(corrected, known, sold)).toEqual({ ...known, jaladera_h: { negro: 130, oro: 100 } });
  // Corrected to the price of its day, a typing error leaves the next door the price that was known before.
  const mistyped = withHandlePrice(withBarNumber(sold, 'adaptador', 'unitPricePerBar', 4200), 'oro', 2000);
  const wrong = doorPricesToRemember(mistyped, known, sold);
  expect(wrong).toMatchObject({ adaptador_sombrilla: { blanco: 4200 }, jaladera_h: { oro: 2000 } });
  // The last argument holds the prices from before the door was edited. The typing errors are
  // already in the third-last one, so 420 and 200 can come back from there alone.
  expect(doorPricesToRemember(sold, wrong, sold, known)).toEqual(known);
  // A door without accessories opened with the known price, so that this one was emptied.
  const free = withBarNumber(doorAccessoriesToEdit(createEmptyDoorAccessories(), 1, known), 'solera', 'barQuantity', 1);
  const given = withBarNumber(free, 'solera', 'unitPricePerBar', 0);
  const remembered = doorPricesToRemember(given, known, createEmptyDoorAccessories());
  expect(remembered.solera_lisa).toEqual({ aluminio_brillante: 0 });
});

test('a number field that was only visited puts no bars on the door', () => {
  const empty = createEmptyDoorAccessories();
  expect(withBarNumber(empty, 'solera', 'barQuantity', 0).solera.enabled).toBe(false);
  expect(withBarNumber(empty, 'solera', 'barQuantity', 2).solera).toMatchObject({ enabled: true, barQuantity: 2 });
});

test('the first plate that is drawn takes a bar, which goes with the last one unless the number was typed', () => {
  const first = withNewPlacement(createEmptyDoorAccessories(), 'solera', 'first');
  expect(first.solera.barQuantity).toBe(1);
  const two = withNewPlacement(first, 'solera', 'second');
  // The quantity counts bars, not plates: a second plate adds none, and removing one of two takes
  // none away.
  expect(two.solera.barQuantity).toBe(1);
  const one = withoutElement(two, { kind: 'solera', id: 'first' });
  expect(one.solera.barQuantity).toBe(1);
  expect(withoutElement(one, { kind: 'solera', id: 'second' }).solera.barQuantity).toBe(0);
  const none = withBarNumber(first, 'solera', 'barQuantity', 0);
  // The 0 was typed while a plate was drawn already, so the next plate isn't the first and must
  // not bring the bar back.
  expect(withNewPlacement(none, 'solera', 'second').solera.barQuantity).toBe(0);
  const three = withBarNumber(createEmptyDoorAccessories(), 'adaptador', 'barQuantity', 3);
  const drawn = withNewPlacement(three, 'adaptador', 'first');
  expect(drawn.adaptador.barQuantity).toBe(3);
  expect(withoutElement(drawn, { kind: 'adaptador', id: 'first' }).adaptador.barQuantity).toBe(3);
});

test('a typed price counts in a finish without one, and for the handles that hang already', () => {
  const prices = { solera_lisa: { negro: 0, oro: 500 }, adaptador_sombrilla: {}, jaladera_h: { oro: 90 } };
  const typed = withBarNumber(createEmptyDoorAccessories(), 'solera', 'unitPricePerBar', 300);
  // A known price of 0 counts as none, so the typed 300 goes along to 'negro', while the 500 of
  // 'oro' replaces it.
  expect(withBarFinish(typed, 'solera', 'negro', prices).solera.unitPricePerBar).toBe(300);
  expect(withBarFinish(typed, 'solera', 'oro', prices).solera.unitPricePerBar).toBe(500);

  const hung = withNewHandle(withNewHandle(typed, 'a', 'negro', 25), 'b', 'oro', 80);
  const corrected = withHandlePrice(hung, 'negro', 250);
  expect(corrected.handles.map(({ unitPrice }) => unitPrice)).toEqual([250, 80]);
  // A handle that hangs in the finish comes first with its 80, then the known price of 90, then
  // the 250 passed in. A hanging handle counts even at 0, as the last case shows.
  expect(handlePriceOn(corrected, 'oro', prices, 250)).toBe(80);
  expect(handlePriceOn(typed, 'oro', prices, 250)).toBe(90);
  expect(handlePriceOn(corrected, 'satinado', prices, 250)).toBe(250);
  const given = withNewHandle(typed, 'free', 'satinado', 0);
  expect(handlePriceOn(given, 'satinado', prices, 250)).toBe(0);
});

test.each<[string, Partial<QuotePiece>, [number, number]]>([
  ['a light door', {}, [52.4, 195.2]],
  ['an older one of planks', { puertaModulacion: 'pura_duela' }, [52.4, 195.2]],
  ['series 1400', { producto: 'puerta_1hoja_1400', linea: 'serie_1400', ancho: 90 }, [71.2, 187.7]],
])(
  'a framed light is at most as large as the glass of its leaf, upright or lying: %s',
  (_case, piece, [width, height]) => {
    const glass = leafGlassOf({ ...door, ancho: 65, alto: 210, ...piece });
    expect(glass).toMatchObject({ ancho: width, alto: height });
    const fits = (widthCm: number, heightCm: number) => glass && fitsLeaf({ widthCm, heightCm }, glass);
    // The last size is a square, 112.4 cm for the first two doors. Each side is shorter than the
    // glass is high but longer than it is wide, so turning doesn't help.
    expect([fits(width, height), fits(height, width), fits(width + 0.1, height), fits(60 + width, 60 + width)]).toEqual(
      [true, true, false, false],
    );
  },
);
