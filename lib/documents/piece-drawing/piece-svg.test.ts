/*
 * Tests the markup of buildPieceSvg as plain text: a base window is spread with overrides, drawn,
 * and read back with regular expressions. Nothing parses the SVG, so the patterns depend on
 * attribute names, their order and the white space between tags. The helpers that collect values
 * cut the text off at the open view, since that view repeats the closed drawing and would double
 * the results. Another helper turns coordinates back into centimetres, so that grids can be
 * compared with their configuration.
 */
import { expect, test } from 'vitest';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { CompositeKind } from '@/lib/engine/composite';
import type { DoorAccessories, GridConfig } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';
import { buildPieceSvg } from './piece-svg';

/**
 * Two sliding leaves, 200 × 100 cm. Overrides are spread over it one level deep, so a nested
 * object such as gridConfig is replaced whole.
 */
const window: QuotePiece = {
  id: '1',
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '3_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  dosHojasConfig: 'dos_corredizas',
  ancho: 200,
  alto: 100,
  cantidad: 1,
  tipoVidrio: 'claro',
  esmerilado: false,
  templado: false,
  laminado: false,
  insulado: false,
};
const fixedWindow: Partial<QuotePiece> = { producto: 'ventana_fija', hojas: 1 };
const door: Partial<QuotePiece> = { producto: 'puerta_abatible' };

/**
 * The optional rest argument is the finish of the quotation; left out, the default of
 * buildPieceSvg applies.
 */
const draw = (piece: Partial<QuotePiece>, ...rest: [string?]) =>
  String(buildPieceSvg({ ...window, ...piece }, ...rest));

/** The values of an attribute in the closed view, in the order of drawing. */
function closedValues(piece: Partial<QuotePiece>, attribute: string): string[] {
  // The text is cut inside the opening svg tag of the open view. A piece that cannot open lacks
  // this marker, so its whole text is searched. The space before the name keeps a longer attribute
  // with the same ending from matching, and values come back as they stand in the markup, still
  // escaped.
  const [closed = ''] = draw(piece).split('data-pdf-pose="open"');
  return [...closed.matchAll(new RegExp(` ${attribute}="([^"]*)"`, 'g'))].map(([, value = '']) => value);
}

test('a piece is shown open too when a leaf can move', () => {
  expect(draw(fixedWindow)).toContain('VISTA CERRADA');
  expect(draw(fixedWindow)).not.toContain('VISTA ABIERTA');
  expect(draw({})).toContain('VISTA ABIERTA · SENTIDO DE MOVIMIENTO');
});

// Drawings of one page share its ids: a second one with the same would take the colours of the first.
test.each<Partial<QuotePiece>>([
  {},
  { id: '', dosHojasConfig: 'guillotina', pulgadas: '2_pulgadas' },
  { id: 'Ñ 1"', linea: 'serie_1400', producto: 'puerta_2hojas_1400' },
])('every id of %j is there once, and every reference finds one', (piece) => {
  // Two drawings are joined as on one page, so this finds clashes between pieces as well as
  // between the closed and open view of one piece. The empty id and the one with a quotation mark
  // show that ids do not depend on what the piece is called.
  const page = draw(piece) + draw({ ...piece, id: 'other' });
  const ids = [...page.matchAll(/ id="([^"]*)"/g)].map(([, id]) => id);
  const references = [...page.matchAll(/(?:href="|url\()#([^")]*)/g)].map(([, id]) => id);
  expect(new Set(ids).size).toBe(ids.length);
  expect(references.filter((id) => !ids.includes(id))).toEqual([]);
});

// The square and the wide piece reach the greatest width, 268, and their height follows. The tall
// one reaches the greatest height, 328, and is narrowed to 190 to keep its proportions.
test.each([
  [100, 100, 268, 272],
  [100, 200, 190, 328],
  [200, 100, 268, 158],
])('%i × %i cm is printed %i × %i', (ancho, alto, width, height) => {
  // The first match is the closed view. Without a match size is undefined, which fails the
  // comparison.
  const size = draw({ ancho, alto }).match(/viewBox="[^"]*"\s+width="(\d+)"\s+height="(\d+)"/);
  expect(size?.slice(1).map(Number)).toEqual([width, height]);
});

// Leaf 1 comes first and so lies beneath 0 and 2, as SVG has no other stacking than the order of
// elements.
test('leaves in front are drawn last, over those behind', () => {
  expect(closedValues({ hojas: 3 }, 'data-pdf-leaf-visual')).toEqual(['1', '0', '2']);
});

// The colour stands for the finish nogal, so its absence shows that the piece's own colorAluminio
// wins over the argument.
test('a piece has its own finish or that of its quotation', () => {
  expect(draw({}, 'nogal')).toContain('#67422F');
  expect(draw({ colorAluminio: 'blanco' }, 'nogal')).not.toContain('#67422F');
});

test('fixed panels say where they are and how high', () => {
  // The height of 40.5 checks that the label keeps its decimal. Labels are collected from both
  // views, and the Set drops the repeats; the pattern ends at the next tag.
  const compositeConfig = { anchoTotal: 200, altoTotal: 260, altoFijo: 40.5, anchoFijo: 30, anchoFijoDer: 30 };
  const labels = (piece: Partial<QuotePiece>, tipo: CompositeKind) =>
    new Set(draw({ ...piece, alto: 260, compositeConfig: { ...compositeConfig, tipo } }).match(/FIJO [\w. ]+/g));
  const aroundDoor = new Set(['FIJO SUP 40.5cm', 'FIJO IZQ', 'FIJO DER']);
  expect(labels(door, 'fijo_2laterales_antepecho_puerta')).toEqual(aroundDoor);
  expect(labels({}, 'fijo_ambos')).toEqual(new Set(['FIJO SUP 40.5cm', 'FIJO INF']));
});

// A row lists attributes with the exact values expected in the closed view, in drawing order. An
// empty list demands that the attribute is absent.
test.each<[string, Partial<QuotePiece>, Record<string, string[]>]>([
  [
    'a door of two leaves has one lock',
    door,
    { 'data-pdf-door-hinge': ['left', 'right'], 'data-pdf-door-lockset': ['narrow-black-lever'] },
  ],
  [
    'a projecting window has its handle below',
    { producto: 'proyectante_1400', linea: 'serie_1400', hojas: 1 },
    { 'data-hinge-edge': ['top'], 'data-handle-position': ['bottom_center'], 'data-pdf-door-lockset': [] },
  ],
  [
    'a sliding leaf has its handle at its outer edge',
    { dosHojasConfig: 'fija_corrediza' },
    { 'data-pdf-sliding-handle': ['1'], 'data-pdf-window-handle': [] },
  ],
])('%s', (_, piece, marks) => {
  for (const [attribute, values] of Object.entries(marks)) expect(closedValues(piece, attribute)).toEqual(values);
});

/** The muntins of the closed view in centimetres of the leaf, as "H 40: 0-30". */
function muntins(piece: Partial<QuotePiece>): string[] {
  // Converts through the first leaf pane: a line at 40 in a pane that starts at 10 and is 60 wide
  // lies half-way, which is 60 cm on a leaf of 120 cm.
  const [closed = ''] = draw(piece).split('data-pdf-pose="open"');
  const pane = closed.match(
    /data-pdf-panel="leaf"[^<]*<rect\s+x="([\d.]+)" y="([\d.]+)" width="([\d.]+)" height="([\d.]+)"/,
  );
  // If no pane is found, the defaults of a unit box apply and the bars come out at odd places
  // instead of the helper throwing.
  const [x = 0, y = 0, width = 1, height = 1] = (pane ?? []).slice(1).map(Number);
  const { ancho, alto, hojas } = { ...window, ...piece };
  const across = (at: number) => Math.round(((at - x) / width) * (ancho / hojas));
  const down = (at: number) => Math.round(((at - y) / height) * alto);
  // Matches a bar only where its line follows directly on the tag that carries data-grid-finish.
  // Equal y values make it horizontal; anything else is reported as an upright.
  const lines = closed.matchAll(/data-grid-finish="[^"]*"\s*>\s*<line x1="(.+?)" y1="(.+?)" x2="(.+?)" y2="(.+?)"/g);
  return [...lines].map((line) => {
    const [x1 = 0, y1 = 0, x2 = 0, y2 = 0] = line.slice(1).map(Number);
    return y1 === y2 ? `H ${down(y1)}: ${across(x1)}-${across(x2)}` : `V ${across(x1)}: ${down(y1)}-${down(y2)}`;
  });
}

/**
 * Without overrides this grid has no bars, and horizontals take precedence over uprights.
 */
const grid = (config: Partial<GridConfig>): GridConfig => ({
  intermediosH: 0,
  intermediosV: 0,
  firstType: 'H',
  ...config,
});

// Bars are expected in drawing order. In the second row the places are sorted before the sections
// share them out: 10 goes to the first, none to the middle one, 40 and 70 to the third. In the
// third row, root/1 is the part below the first bar, so the upright starts at 60 and stands at a
// quarter of 120. Under the fixed panel the leaf is 80 cm high, but the helper scales by alto,
// 120, so a bar at 40 reads as 60.
test.each<[string, Partial<QuotePiece>, string[]]>([
  [
    'uprights are cut where horizontals run through',
    { gridConfig: grid({ intermediosH: 1, intermediosV: 1, posicionesH: [30] }) },
    ['H 30: 0-120', 'V 60: 0-30', 'V 60: 30-120'],
  ],
  [
    'sections between uprights have bars of their own',
    {
      gridConfig: grid({
        intermediosH: 3,
        intermediosV: 2,
        firstType: 'V',
        hPerSection: [1, 0, 2],
        posicionesH: [40, 10, 70],
      }),
    },
    ['V 40: 0-120', 'V 80: 0-120', 'H 10: 0-40', 'H 40: 80-120', 'H 70: 80-120'],
  ],
  [
    'free bars split the part that they stand in',
    {
      gridConfig: grid({
        intermediosH: 1,
        intermediosV: 1,
        regionalBars: [
          { id: 'a', type: 'H', positionRatio: 0.5, order: 0 },
          { id: 'b', type: 'V', positionRatio: 0.25, order: 1, parentRegionId: 'root/1' },
        ],
      }),
    },
    ['H 60: 0-120', 'V 30: 60-120'],
  ],
  [
    'under a fixed panel places count from the edge of the leaf',
    {
      producto: 'ventana_corrediza',
      compositeConfig: { tipo: 'travesano_superior', anchoTotal: 120, altoTotal: 120, altoFijo: 40 },
      gridConfig: grid({ intermediosH: 1, posicionesH: [40] }),
    },
    // In the middle.
    ['H 60: 0-120'],
  ],
  ['a leaf without a grid of its own is plain', { gridConfig: grid({ intermediosH: 1 }), gridPerSheet: {} }, []],
])('%s', (_, piece, bars) => {
  // The row is spread last and can therefore replace the product as well as the grid.
  expect(muntins({ ...fixedWindow, ancho: 120, alto: 120, ...piece })).toEqual(bars);
});

test('muntins of a guillotine window lie where its grid has them', () => {
  // The helper divides the width by two leaves, so 0-50 means the full width of the pane. Only
  // leaf 0 has a grid, hence a single bar.
  const piece = { pulgadas: '2_pulgadas', dosHojasConfig: 'guillotina', ancho: 100, alto: 160 } as const;
  expect(muntins({ ...piece, gridPerSheet: { 0: grid({ intermediosH: 1, posicionesH: [80] }) } })).toEqual([
    'H 80: 0-50',
  ]);
});

test('planks are drawn in their section, with a joint every 12.5 cm', () => {
  // The key reads leaf, row, column: the single bar makes two rows, and 0-1-0 is the lower one of
  // the first leaf.
  const piece: Partial<QuotePiece> = {
    ...fixedWindow,
    alto: 80,
    gridConfig: grid({ intermediosH: 1 }),
    gridSections: { '0-1-0': { tipo: 'duela' } },
  };
  expect(closedValues(piece, 'data-duela-section')).toEqual(['0-1-0']);
  expect(closedValues(piece, 'data-joint-offset-cm').slice(0, 2)).toEqual(['12.5', '25']);
});

// A bath enclosure says leaf by leaf what fills it, and has no grid.
test.each([
  ['duela', 'data-duela-section', ['bano-0', 'bano-1']],
  ['plastico', 'data-pdf-plastic-fill', ['true', 'true']],
  ['vidrio', 'data-duela-section', []],
] as const)('a bath enclosure of %s is no other', (material, attribute, values) => {
  // The layout is in shares, so each area covers its whole leaf. For glass the empty list shows
  // that no plank section is drawn.
  const layout = { left: 0, top: 0, width: 1, height: 1 };
  const panelFillAreas = [0, 1].map((hojaIndex) => {
    return { hojaIndex, sectionKey: `bano-${hojaIndex}`, material, layout, ancho: 98, alto: 96, cantidad: 1 };
  });
  expect(closedValues({ producto: 'cancel_bano', panelFillAreas }, attribute)).toEqual(values);
});

test('accessories of a door stay on their leaf, and their ids are no markup', () => {
  const placement = { leafIndex: 1, orientation: 'horizontal', lengthRatio: 1, xRatio: 0.25, yRatio: 0.5 } as const;
  const solera = { enabled: true, finishId: 'blanco', barQuantity: 1, unitPricePerBar: 0 };
  // The second accessory is disabled; its id, off, must not turn up in the last expectation. The
  // same accessories on a window draw nothing.
  const doorAccessories = {
    solera: { ...solera, placements: [{ ...placement, id: '"><script>', rotationDeg: 0 }] },
    adaptador: { ...solera, enabled: false, placements: [{ ...placement, id: 'off', rotationDeg: 0 }] },
    handles: [],
    internalFrames: [],
  } satisfies DoorAccessories;
  expect(closedValues({ ...door, doorAccessories }, 'data-pdf-door-design-accessories')).toEqual(['1']);
  expect(closedValues({ doorAccessories }, 'data-pdf-door-design-accessories')).toEqual([]);
  expect(closedValues({ ...door, doorAccessories }, 'data-door-accessory-id')).toEqual(['&quot;&gt;&lt;script&gt;']);
});

test("a custom line's piece is drawn from its bundle, in the finish of its profiles", () => {
  // The id and the label hold characters of markup, so the expectations below can tell whether
  // they are escaped.
  const leaf = { id: '"><script>', index: 0, role: 'abatible', label: 'Hoja <1>' };
  const muntin = { orientation: 'vertical', leafSlotIds: [leaf.id], visualElementCount: 1, renderHex: '' };
  const materials = [{ kind: 'fill', leafSlotIds: [leaf.id] }];
  const render = { widthCm: 90, heightCm: 200, leaves: [leaf], grids: [muntin], materials, profileFinishes: [] };
  const chosen = { finishId: 'custom_rojo', finishName: 'Rojo', swatchHex: '#AA2233', renderHex: '#AA2233' };
  // The cast hides that this bundle is partial. A drawing that starts to read further fields will
  // find them undefined here.
  const customLineBundle = { render, snapshot: { selectedProfileFinishes: [chosen] } } as unknown as CustomPieceBundle;
  const piece = { producto: 'custom_line', linea: 'linea_personalizada', hojas: 1, customLineBundle } as const;
  // The quotation says blanco, yet the finish chosen in the bundle has to win.
  const drawn = draw(piece, 'blanco');
  expect(drawn).toContain('stop-color="#AA2233"');
  expect(drawn).toContain('Hoja &lt;1&gt;');
  expect(drawn).toContain('90 cm × 200 cm');
  expect(drawn).not.toContain('<script>');
  // A gradient has no extent across an upright bar, which would print as nothing.
  expect(drawn).toMatch(/<line[^>]* stroke="#AA2233"/);

  // A height of 200 cm takes 16 planks of 12.5 cm, which meet at 15 joints.
  const planked = draw({ ...piece, panelFillType: 'duela_sencilla', panelFillColor: 'nogal' }, 'blanco');
  expect(planked).toMatch(/<rect[^>]* fill="#67422F"/);
  expect(planked.match(/data-duela-joint/g)).toHaveLength(15);
});
