import { expect, test } from 'vitest';
import { hasRoomToPin } from './room-to-pin';

// The list of the settings never appeared under its links, and the glass couldn't be chosen under the drawing.
test.each([
  ['a low phone', 640, 1, true, false],
  ['a low phone with larger letters', 640, 1.3, false, false],
  ['a phone whose bars leave the links no room', 740, 1, true, false],
  ['a usual phone', 800, 1, true, true],
  ['a usual phone with larger letters', 800, 1.3, true, false],
  ['a usual phone with the largest letters', 800, 2, false, false],
])('%s has room for the drawing and for the links of the settings', (_phone, height, fontScale, drawing, links) => {
  const room = { height, fontScale, top: 24, bottom: 48 };
  expect([hasRoomToPin(room, 550), hasRoomToPin(room, 700)]).toEqual([drawing, links]);
});
