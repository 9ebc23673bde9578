/*
 * Checks the layout of custom-line pieces by exact numbers, in the default viewport of 360 × 240.
 * A small model builder supplies the piece, and the tests read the hardware slots, the profile
 * widths and the flat list of shapes that come back. The expected values follow from the margins
 * and clamps of the layout, so a change to those moves them.
 */
import { expect, test } from 'vitest';
import type { CustomRenderModel } from '@/lib/custom-lines/piece-types';
import type { CustomLeafRole, CustomSlidingPattern } from '@/lib/custom-lines/types';
import { buildCustomRenderLayoutV2 } from './custom-layout';

function model(
  [widthCm, heightCm]: [number, number],
  roles: CustomLeafRole[],
  slidingPattern: CustomSlidingPattern | null = null,
): CustomRenderModel {
  // The leaf ids run leaf-0, leaf-1 and so on; the grid test refers to its leaf by such an id.
  return {
    widthCm,
    heightCm,
    apertureType: roles[0] ?? 'fija',
    slidingPattern,
    selectedGridTemplate: null,
    leaves: roles.map((role, index) => ({ id: `leaf-${index}`, index, role, label: `Hoja ${index + 1}` })),
    grids: [],
    materials: [],
    profileFinishes: [],
  };
}

test('a tall piece takes the height, its profiles keep their width', () => {
  const { hardwareSlots, visualMetrics } = buildCustomRenderLayoutV2(model([100, 200], ['fija']));
  // Height decides: (240 - 45) / 200 = 0.975 is less than (360 - 34) / 100 = 3.26. The frame is
  // then 97.5 wide and starts at (360 - 97.5) / 2 = 131.25.
  expect(hardwareSlots[0]).toMatchObject({ x: 131.25, y: 8, width: 97.5, height: 195 });
  expect(visualMetrics.pixelsPerCm).toBeCloseTo(0.975);
  expect(visualMetrics.frameProfileWidth).toBeCloseTo(3.4125);
  expect(visualMetrics.leafProfileWidth).toBeCloseTo(4.9725);
});

test('sliding leaves overlap, and those on the front track are drawn last', () => {
  const { hardwareSlots, primitives } = buildCustomRenderLayoutV2(model([200, 120], ['corrediza', 'corrediza'], 'XX'));
  const [first, second] = hardwareSlots;
  // The scale is 195 / 120 = 1.625, so the frame is 325 wide and a leaf's profile 8.2875. The
  // overlap is 0.82 of that, 6.79575, which makes a leaf (325 + 6.79575) / 2 wide.
  expect(first?.x).toBeCloseTo(17.5);
  expect(first?.width).toBeCloseTo(165.897875);
  expect(second?.x).toBeCloseTo(176.602125);
  const labels = primitives.flatMap((shape) => (shape.kind === 'text' ? shape.text : []));
  expect(labels).toEqual(['Hoja 1', 'Hoja 2', '200 × 120 cm']);
});

test("a leaf's profile reaches from its edge to the pane", () => {
  const { hardwareSlots, primitives } = buildCustomRenderLayoutV2(model([100, 200], ['fija']));
  const left = (part: string) => {
    const shape = primitives.find(({ leaf }) => leaf?.part === part);
    // A rect's stroke straddles its edge, so x is the middle of the profile. NaN is close to
    // nothing, so a missing shape fails the test.
    return shape?.kind === 'rect' ? { middle: shape.x, width: shape.strokeWidth } : { middle: NaN, width: NaN };
  };
  const profile = left('profile');
  expect(profile.middle - profile.width / 2).toBeCloseTo(hardwareSlots[0]?.x ?? NaN);
  expect(profile.middle + profile.width / 2).toBeCloseTo(left('pane').middle);
});

test.each<[string, CustomLeafRole[], CustomSlidingPattern | null, (string | null)[]]>([
  ['a fixed leaf has none', ['fija', 'corrediza'], 'OX', [null, 'right']],
  ['a middle leaf goes by its place', ['corrediza', 'corrediza', 'corrediza'], 'XXX', ['left', 'left', 'right']],
  ['two hinged leaves meet', ['abatible', 'abatible'], null, ['right', 'left']],
  ['a single one', ['abatible'], null, ['right']],
  ['below and above', ['proyectable', 'oscilobatiente'], null, ['bottom_center', 'top_center']],
])('handles: %s', (_, roles, pattern, handles) => {
  const { hardwareSlots } = buildCustomRenderLayoutV2(model([200, 120], roles, pattern));
  // Hinged placement comes first; a sliding leaf has none and shows its handleSide instead.
  expect(hardwareSlots.map((slot) => slot.hingedHandlePlacement ?? slot.handleSide)).toEqual(handles);
});

test('a grid is drawn in the leaves that exist; an opening without a size is not drawn at all', () => {
  const grids: CustomRenderModel['grids'] = [
    {
      id: 'grid',
      orientation: 'horizontal',
      leafSlotIds: ['leaf-0', 'gone'],
      visualElementCount: 2,
      profileName: 'Intermedio',
      finishId: 'natural',
      renderHex: '#BFC2C3',
    },
  ];
  const drawn = buildCustomRenderLayoutV2({ ...model([100, 200], ['fija']), grids });
  // A fixed leaf has no motion mark, so the lines are the two dividers of leaf-0. The unknown id
  // adds none.
  expect(drawn.primitives.filter(({ kind }) => kind === 'line')).toHaveLength(2);
  expect(buildCustomRenderLayoutV2({ ...model([0, 0], ['fija']), grids }).primitives).toEqual([]);
});
