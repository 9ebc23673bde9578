/*
 * Runs whole quotations through the requirement builder and checks what comes out: source keys,
 * links to materials, quantities, notes and planned bars. One shared catalog serves most cases,
 * and small helpers make a window or a custom bundle with just the fields that a case is about.
 * Several tests take results by position, so they also hold the order of the list: profiles,
 * glass, planks, hardware.
 */
import { describe, expect, test } from 'vitest';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import { createEmptyDoorAccessories } from '@/lib/engine/door-accessories';
import type { Quotation } from '@/lib/quote/quotation';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import type { QuotePiece, QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { buildStandardMaterialCatalog } from '../catalog';
import { calculatedQuotation, stockOf } from '../inventory-fixture';
import { LAMINATED_NOTE } from './glass-supply';
import { buildQuotationInventoryRequirements } from './requirements';

/**
 * Shared by all tests that go through needsOf, which must therefore leave it unchanged.
 */
const catalog = stockOf();
const needsOf = (quotation: Quotation) => buildQuotationInventoryRequirements(quotation, catalog);

// A need without a material can never be bought or taken from stock.
const PRODUCTS: Partial<QuoteState>[] = [
  { pulgadas: '2_pulgadas' },
  { pulgadas: '2_pulgadas', colorAluminio: 'nogal' },
  { pulgadas: '3_pulgadas', hojas: 4 },
  { producto: 'ventana_fija' },
  { producto: 'cancel_bano' },
  {
    producto: 'puerta_abatible',
    hojas: 1,
    ancho: 200,
    alto: 250,
    compositeConfig: { tipo: 'fijo_ambos_puerta', anchoTotal: 200, altoTotal: 250, altoFijo: 40, anchoFijo: 100 },
  },
  { linea: 'serie_4600', hojas: 4 },
  { linea: 'serie_3500', producto: 'corrediza_3500', hojas: 4 },
  { linea: 'serie_3500', producto: 'fijo_tubular_3500' },
  { linea: 'serie_1400', producto: 'ventana_2hojas_1400' },
  { linea: 'serie_1400', producto: 'puerta_monumental_1400' },
  { linea: 'serie_4000', producto: 'ventana_2hojas_4000' },
  { linea: 'serie_4000', producto: 'puerta_2hojas_4000' },
  { linea: 'serie_8500', producto: 'corrediza_8500', hojas: 4 },
  { linea: 'serie_50', producto: 'puerta_2hojas_serie50' },
  { linea: 'serie_80', producto: 'corrediza_serie80', hojas: 4 },
];
// Sizes, leaves and finish vary because they change which cuts and hardware a product brings, and
// with them the names that must be found in the catalog.
test.each(PRODUCTS)('the catalog has a material for every need of $linea $producto', (piece) => {
  // Natural is the default finish only: the case's own fields are spread after it, so the one in
  // nogal keeps its finish.
  const needs = needsOf(calculatedQuotation([{ colorAluminio: 'natural', ...piece }]));
  // Without this check a product that yields no needs at all would pass, as an empty list has no
  // missing links either.
  expect(new Set(needs.map(({ category }) => category))).toContain('profile');
  expect(needs.filter(({ status }) => status === 'requires_link')).toEqual([]);
});

// The four pieces belong to four hardware families, so their source keys differ and nothing is
// summed. Each key finds its material by the second name that materialOfSource tries, the family
// of fixed windows.
test('what only the list of fixed windows names is one material for all lines that have them', () => {
  const herrajesVentanaFija = [{ nombre: 'Calzas', cantidadBase: 4, precioDefault: 2 }];
  const items = buildStandardMaterialCatalog({ ...DEFAULT_SETTINGS, herrajesVentanaFija });
  const lines: Partial<QuotePiece>[] = [
    { pulgadas: '2_pulgadas', producto: 'ventana_fija' },
    { pulgadas: '3_pulgadas', producto: 'ventana_fija' },
    { linea: 'serie_4600' },
    { producto: 'puerta_abatible' },
  ];
  // The plastic fill keeps glass out of the result, so that the list below holds hardware alone.
  const quotation = sampleQuotation({
    piezas: lines.map((line, index) => samplePiece({ ...line, id: `${index}`, panelFillType: 'plastico' })),
    herrajesPorPieza: lines.map(() => [{ nombre: 'Calzas', cantidad: 4, precio: 2 }]),
  });
  // With no links set by hand, a match can come only from the items.
  const needs = buildQuotationInventoryRequirements(quotation, { items, links: [] });
  expect(needs.map(({ materialId }) => materialId)).toEqual(
    lines.map(() => 'material:standard-hardware:ventana_fija:Calzas'),
  );
});

/**
 * The changes are spread last, so a case can replace the line and the finish as well.
 */
const window = (changes: Partial<QuotePiece> = {}) =>
  samplePiece({ pulgadas: '2_pulgadas', colorAluminio: 'natural', ...changes });

// The four cuts take four ways: a plain one, a plastic one that is dropped, one with its own
// finish and one with its own price table.
test('the cuts of all units are planned on shared bars, those in a finish of their own on others', () => {
  const quotation = sampleQuotation({
    piezas: [window({ cantidad: 3 })],
    cortesPorPieza: [
      [
        { perfil: 'Riel', medida: 120, cantidad: 2 },
        { perfil: 'Plástico corredizo (alto)', medida: 100, cantidad: 1 },
        { perfil: 'Intermedio', medida: 50, cantidad: 1, colorAluminio: 'negro_brillante' },
        { perfil: 'Barrotillo', medida: 40, cantidad: 0, sourceProfileCategory: 'serie_1400' },
      ],
    ],
  });
  // Results keep the order in which their keys first appear. The plastic cut leaves no gap, so the
  // cut in black comes second.
  const [rail, muntin, frame] = needsOf(quotation);
  // Two cuts for each of 3 units make six of 120. The remainders agree with 5 cm of trim for a bar
  // and 0.3 cm for each saw cut: 610 − 5 − 5 × 120.3 = 3.5, too little for the sixth, which leaves
  // 610 − 5 − 120.3 = 484.7 on the second bar.
  expect(rail).toEqual({
    id: 'req:1700000000000:standard-profile:aluminio_2pulg:Riel:natural',
    quotationId: '1700000000000',
    materialId: 'material:standard-profile:aluminio_2pulg:Riel:natural',
    sourceKey: 'standard-profile:aluminio_2pulg:Riel:natural',
    label: 'Riel · natural',
    category: 'profile',
    status: 'linked',
    cutLengthsCm: Array(6).fill(120),
    plannedBars: [
      { index: 0, cutsCm: Array(5).fill(120), remainderCm: 3.5, barLengthCm: 610 },
      { index: 1, cutsCm: [120], remainderCm: 484.7, barLengthCm: 610 },
    ],
  });
  // One cut for each of 3 units, kept off the natural bars by its finish, which is part of the
  // key.
  expect(muntin).toMatchObject({ label: 'Intermedio · negro_brillante', cutLengthsCm: [50, 50, 50] });
  // A count of 0 gives a requirement without cuts rather than none. Its category is the cut's own,
  // not that of the 2-inch window, while the finish is still the window's.
  expect(frame).toMatchObject({
    sourceKey: 'standard-profile:serie_1400:Barrotillo:natural',
    cutLengthsCm: [],
    plannedBars: [],
  });
});

describe('glass', () => {
  // The faces differ only in tempering, so a note that mixes up exterior and interior shows.
  const face = { glassType: 'tintex', thicknessMm: 5, templado: false } as const;
  const insulated = { exterior: { ...face, templado: true }, interior: face };
  const bought = { supplyMode: 'purchased_to_size', ...insulated } as const;
  const assembled = { supplyMode: 'assembled_in_shop', ...insulated } as const;
  const bothFaces = 'Exterior tintex 5 mm templado; interior tintex 5 mm.';
  // Frosting is set on the second layer alone, so the note must tell the layers apart by number.
  const layer = { espesor: 6, esmerilado: false, templado: true };
  const laminadoConfig = { comboId: '6+6', capas: [layer, { ...layer, esmerilado: true }], precioM2: 0 };
  const layers = 'claro 6+6 mm (Vidrio 1: Templado; Vidrio 2: Esmerilado + Templado).';
  // Each row holds a name, the changes to a plain window and the glass needs expected of it, in
  // their order. A row can expect two needs, where laminated glass is bought and the other pane is
  // cut here.
  test.each<[string, Partial<QuotePiece>, string[]]>([
    ['plain', {}, ['linked glass:claro:6']],
    [
      'laminated by an early version',
      { laminado: true, templado: true },
      [`purchase_to_size purchase:1:Vidrio laminado a medida ${LAMINATED_NOTE}`],
    ],
    [
      'laminated and insulated by an early version',
      { laminado: true, insulado: true },
      [`purchase_to_size purchase:1:Vidrio laminado a medida ${LAMINATED_NOTE} Insulado.`],
    ],
    [
      'laminated',
      { laminado: true, laminadoConfig },
      [`purchase_to_size purchase:1:Vidrio laminado a medida ${LAMINATED_NOTE} ${layers}`],
    ],
    ['tempered', { templado: true }, ['requires_link unresolved-tempered:1']],
    [
      'tempered, bought',
      { templado: true, templadoSupplyMode: 'purchased_to_size' },
      ['purchase_to_size purchase:1:Vidrio templado a medida claro · 6 mm.'],
    ],
    [
      'tempered and frosted, bought',
      { templado: true, templadoSupplyMode: 'purchased_to_size', esmerilado: true },
      ['purchase_to_size purchase:1:Vidrio templado a medida claro · 6 mm. Esmerilado.'],
    ],
    [
      'tempered, cut here',
      { templado: true, templadoSupplyMode: 'cut_in_shop' },
      ['linked glass:claro:6 1 · vidrio: Enviar a templar después del corte.'],
    ],
    ['insulated', { insulado: true }, ['requires_link unresolved-insulated:1']],
    [
      'insulated and frosted, bought',
      { insulado: true, esmerilado: true, insulatedGlassConfig: bought },
      [`purchase_to_size purchase:1:Vidrio insulado a medida ${bothFaces} Esmerilado.`],
    ],
    [
      'insulated, assembled here',
      { insulado: true, insulatedGlassConfig: assembled },
      ['linked glass:tintex:5 1 · cara exterior: Enviar esta cara a templar.'],
    ],
    [
      'laminated and insulated, bought',
      { laminado: true, laminadoConfig, insulado: true, insulatedGlassConfig: bought },
      [
        `purchase_to_size purchase:1:Vidrio laminado a medida ${LAMINATED_NOTE} ${layers} Insulado con interior tintex 5 mm.`,
      ],
    ],
    [
      'laminated, insulated here',
      { laminado: true, laminadoConfig, insulado: true, insulatedGlassConfig: assembled },
      [`purchase_to_size purchase:1:Vidrio laminado a medida ${LAMINATED_NOTE} ${layers}`, 'linked glass:tintex:5'],
    ],
    ['plastic', { panelFillType: 'plastico', producto: 'cancel_bano' }, []],
  ])('%s', (_, changes, expected) => {
    const glass = needsOf(sampleQuotation({ piezas: [window(changes)] })).filter(
      ({ category }) => category === 'glass',
    );
    const written = glass.map((need) => {
      // A need that lacks a link is written without its note, so these rows check only its status
      // and key.
      const note = need.status !== 'requires_link' && 'note' in need ? ` ${need.note}` : '';
      return `${need.status} ${need.sourceKey}${note}`;
    });
    expect(written).toEqual(expected);
  });

  // The laminated pane of the second piece comes first although its piece does not, since glass to
  // buy precedes glass to cut. The first and third pieces share one need because both take clear
  // glass of 6 mm.
  test('panes of one kind are one need behind what must be bought, for all units', () => {
    const panes = { panelFillAreas: [{ ancho: 60, alto: 90, cantidad: 2, material: 'vidrio' as const }] };
    const piezas = [
      window({ ...panes, cantidad: 5 }),
      window({ ...panes, id: '2', laminado: true }),
      // An early piece: without measures only its stored areas are known.
      { ...window({ id: '3', panelFillAreas: [{ ancho: 30, alto: 40 }] }), ancho: undefined, alto: undefined } as never,
    ];
    // Counts are multiplied by units: 2 panes in each of 5 windows make 10. The early piece has
    // neither count nor material stored for its area, and gets one pane of glass.
    expect(needsOf(sampleQuotation({ piezas }))).toMatchObject([
      { label: 'Vidrio laminado a medida', materialId: null, rectangles: [{ id: '2:purchase:0', quantity: 2 }] },
      {
        label: 'claro · 6 mm',
        rectangles: [
          { id: '1:vidrio:0', widthCm: 60, heightCm: 90, quantity: 10 },
          { id: '3:vidrio:0', widthCm: 30, heightCm: 40, quantity: 1 },
        ],
      },
    ]);
  });
});

// Areas are sorted by their own material, not by the fill type of the piece, which names planks
// here.
test('a door with planks and a pane takes both, each only for its own areas', () => {
  const panelFillAreas = [
    { ancho: 80, alto: 50, material: 'duela' as const },
    { ancho: 80, alto: 120, material: 'vidrio' as const },
  ];
  const door = window({ panelFillType: 'duela_doble_vista', panelFillColor: 'nogal', panelFillAreas, cantidad: 2 });
  // The area of 80 by 50 takes four planks of 80, so two units need eight. The pane of 120 in
  // height is counted once for each unit and gives no planks.
  expect(needsOf(sampleQuotation({ piezas: [door] }))).toMatchObject([
    { sourceKey: 'glass:claro:6', rectangles: [{ heightCm: 120, quantity: 2 }] },
    { sourceKey: 'duela:double:nogal', label: 'Duela doble vista · nogal', cutLengthsCm: Array(8).fill(80) },
  ]);
});

// One door is varied in three ways: with a pane, with planks, and as a product that is no door.
// The lights stay in the record each time, so the results differ by those changes alone.
test('the lights in a door take plain glass as thick as its own, in one of planks the usual; a piece that is no door has none', () => {
  const light = { id: 'a', leafIndex: 0, xRatio: 0.5, yRatio: 0.5, rotationDeg: 0, profile: 'intermedio' } as const;
  const internalFrames = [{ ...light, widthCm: 30, heightCm: 60, finishId: 'natural', glassType: 'tintex' } as const];
  // Lamination and a thickness of 4 are set although planks fill the door. Neither may reach the
  // light: it is expected unlaminated and 6 mm thick.
  const door = window({
    producto: 'puerta_abatible',
    panelFillType: 'duela_sencilla',
    panelFillAreas: [{ ancho: 80, alto: 200, material: 'duela' }],
    laminado: true,
    espesorVidrio: 4,
    cantidad: 2,
    doorAccessories: { ...createEmptyDoorAccessories(), internalFrames },
  });
  const panes = (piece: QuotePiece) =>
    needsOf(sampleQuotation({ piezas: [piece] })).filter(({ category }) => category === 'glass');
  const panelFillAreas = [{ ancho: 80, alto: 200, material: 'vidrio' as const }];
  // With a pane in the door, its 4 mm go for the light as well, but the light keeps its own kind
  // of glass.
  expect(panes({ ...door, laminado: false, panelFillAreas })).toMatchObject([
    { sourceKey: 'glass:claro:4' },
    { sourceKey: 'glass:tintex:4' },
  ]);
  // The thickness is that of a glass which was chosen before the planks.
  expect(panes(door)).toMatchObject([
    { sourceKey: 'glass:tintex:6', status: 'linked', rectangles: [{ widthCm: 30, heightCm: 60, quantity: 2 }] },
  ]);
  // No glass is left here: the only area is of planks, and the lights don't count outside a door.
  expect(panes({ ...door, producto: 'ventana_corrediza' })).toEqual([]);
});

// The first piece has 4 units and still adds just 1.5 of silicone, which shows that units are not
// applied a second time.
test('hardware is counted for the whole line already; seals are taken by hand, concepts of a budget are no material', () => {
  const line = (nombre: string, cantidad: number, incluido = true) => ({ nombre, cantidad, precio: 1, incluido });
  const own = { ok: true, lineId: 'mía', hardware: [{ name: 'Jaladera', hardwareId: 'j' }] };
  // The first piece also brings a line that is not included and one with a count of 0; both must
  // vanish. The last piece stands for a concept of a budget: its labour line is dropped with the
  // whole piece, before hardware is read.
  const quotation = sampleQuotation({
    piezas: [
      window({ cantidad: 4 }),
      window({ id: '2', linea: 'serie_80', producto: 'corrediza_serie80' }),
      window({ id: '3', producto: 'custom_line', linea: 'linea_personalizada', customLineBundle: customBundle(own) }),
      window({ id: '4', ancho: 0, alto: 0 }),
    ],
    herrajesPorPieza: [
      [line('Silicón', 1.5), line('Vinil burbuja', 8), line('Escuadra', 8, false), line('Nada', 0)],
      [line('silicon ', 2)],
      [line('Jaladera', 2), line('Bisagra', 1)],
      [line('Mano de obra', 3)],
    ],
  });
  const hardware = needsOf(quotation).filter(({ category }) => category === 'hardware');
  // 1.5 and 2 add up to 3.5 although the second name lacks the accent and ends in a space: both
  // lead to one universal source. The handle is found in the bundle but has no material in the
  // catalog; the hinge is not in the bundle, so its key falls back to piece and name.
  expect(hardware).toMatchObject([
    { sourceKey: 'standard-hardware:universal:Silic%C3%B3n', quantity: 3.5, status: 'linked' },
    { label: 'Vinil burbuja', status: 'manual_only', note: 'Consumo manual confirmado para felpas y viniles.' },
    { sourceKey: 'custom-hardware:m%C3%ADa:j', status: 'requires_link' },
    { sourceKey: 'unresolved-hardware:3:Bisagra', materialId: null },
  ]);
});

// Plain objects inherit a property called "constructor". A bare lookup in a table of names would
// find that function, where the right answer is that the name is unknown.
test('a cut may be called anything in an imported quotation', () => {
  const cortesPorPieza = [[{ perfil: 'constructor', medida: 100, cantidad: 1 }]];
  expect(needsOf(sampleQuotation({ piezas: [window()], cortesPorPieza }))[0]).toMatchObject({ materialId: null });
});

test("a custom line's profiles come from its own bars, once for each unit", () => {
  const group = {
    profileId: 'marco',
    profileName: 'Marco',
    finishId: 'natural',
    finishName: 'Natural',
    barLengthCm: 500,
  };
  const optimization = { groups: [{ ...group, bars: [{ cutsCm: [200, 150] }, { cutsCm: [300] }] }] };
  const customLineBundle = customBundle({ ok: true, lineId: 'L', optimization });
  const piezas = [window({ cantidad: 2, producto: 'custom_line', linea: 'linea_personalizada', customLineBundle })];
  // Longest first, 300 goes on a bar of 500 with 150 beside it: with 200 the cuts alone would fill
  // the 500 and leave nothing for trim and saw cuts. The two empty objects only demand that there
  // are three bars in all.
  expect(needsOf(sampleQuotation({ piezas }))).toMatchObject([
    {
      sourceKey: 'custom-profile:L:marco:natural',
      label: 'Marco · Natural',
      cutLengthsCm: [200, 150, 300, 200, 150, 300],
      plannedBars: [{ barLengthCm: 500, cutsCm: [300, 150] }, {}, {}],
    },
  ]);
});

/**
 * Gives just the fields that the builders read, hence the cast. The empty lists let a case name
 * only what it tests.
 */
const customBundle = (fields: object): CustomPieceBundle =>
  ({
    units: 1,
    hardware: [],
    glass: [],
    panelAreas: [],
    optimization: { groups: [] },
    ...fields,
  }) as unknown as CustomPieceBundle;
