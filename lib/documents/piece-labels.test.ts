/*
 * Checks the Spanish labels that documents print for a piece: product, line, fill, glass and
 * finishes. Small shared samples of bundles, grids and glass are merged into a fixture piece, one
 * label function is run on it, and the whole text is compared, so a change in wording, order or
 * separator fails. A separate test covers the finishes of a whole quotation.
 */
import { expect, test } from 'vitest';
import { fixtureBundle } from '@/lib/custom-lines/piece/bundle-fixture';
import type { CustomPieceBundle } from '@/lib/custom-lines/piece-types';
import type { InsulatedGlassConfig } from '@/lib/engine/piece-choices';
import type { QuotePiece } from '@/lib/quote/types';
import { fixturePiece } from './document-fixture';
import {
  customMaterialLabel,
  glassDescription,
  pieceLineLabel,
  pieceMaterialLabel,
  pieceProductLabel,
  quotationAluminumLabel,
} from './piece-labels';

/**
 * Holds just the fields these labels read, hence the cast. Its empty glass and fills give "Sin
 * vidrio" and "Sin relleno", while its one finish is used by the quotation test.
 */
const customBundle = {
  glass: [],
  fills: [],
  snapshot: { selectedProfileFinishes: [{ profileName: 'Marco', finishName: 'Anodizado' }] },
} as unknown as CustomPieceBundle;
/**
 * Builds one section for each material under distinct keys: gridOf('vidrio', 'duela') gives
 * "0-0-0" and "0-0-1". The same key twice would lose a section.
 */
const gridOf = (...materials: ('vidrio' | 'duela')[]) => ({
  gridSections: Object.fromEntries(materials.map((tipo, index) => [`0-0-${index}`, { tipo }])),
});
/**
 * Only the first layer is tempered, so the label has to keep the processes in layer order: "Vidrio
 * 1: Templado; Vidrio 2: Sin proceso".
 */
const layers = [
  { espesor: 3, esmerilado: false, templado: true },
  { espesor: 3, esmerilado: false, templado: false },
];
/**
 * The panes differ in type, thickness and tempering, so swapping them would change the expected
 * text.
 */
const insulated: InsulatedGlassConfig = {
  supplyMode: 'assembled_in_shop',
  exterior: { glassType: 'claro', thicknessMm: 6, templado: false },
  interior: { glassType: 'reflecta', thicknessMm: 4, templado: true },
};
/**
 * The label is built from this type and thickness, not from the bundle's stored label, which holds
 * the raw "crista_azul". Although the glass is tempered, "Templado" isn't expected on its own,
 * because the panes of the insulated glass state it.
 */
const blueInsulated = { type: 'crista_azul', thicknessMm: 6, templado: true, insulado: true };

// Each row holds the expected label, which is also the test's title, the function to call and the
// fields that set the piece apart. Thickness 6 is left out of the text and 9 is written as "9 mm",
// unless the glass is laminated, where only the layers are given. With laminated and insulated
// glass together, the exterior pane is dropped, since the laminated glass takes its place.
test.each<[string, (piece: QuotePiece) => string | null, Partial<QuotePiece>]>([
  ['Ventana Proyección 1 Hoja', pieceProductLabel, { producto: 'ventana_abatible_1400', windowOpening: 'proyeccion' }],
  ['Ventana Vasista 1 Hoja', pieceProductLabel, { producto: 'ventana_1hoja_4000', windowOpening: 'basista' }],
  ['Ventana Abatible 1 Hoja', pieceProductLabel, { producto: 'ventana_abatible_1400', windowOpening: 'abatible' }],
  ['Cancel de Baño', pieceLineLabel, { producto: 'cancel_bano' }],
  ['Pieza personalizada', pieceProductLabel, { producto: 'custom_line' }],
  [
    'Duela sencilla Nogal',
    customMaterialLabel,
    { producto: 'cancel_bano', panelFillType: 'duela_sencilla', panelFillColor: 'nogal' },
  ],
  ['Sin relleno', customMaterialLabel, { customLineBundle: customBundle }],
  [
    'Duela sencilla Nogal',
    customMaterialLabel,
    {
      customLineBundle: fixtureBundle({
        panelSelection: { type: 'duela_sencilla', color: 'nogal', chargeMethod: 'linear' },
      }),
      panelFillType: 'duela_sencilla',
      panelFillColor: 'nogal',
    },
  ],
  [
    'Vidrio Claro + Duela sencilla Cerezo',
    pieceMaterialLabel,
    { ...gridOf('vidrio', 'duela'), panelFillType: 'duela_sencilla', panelFillColor: 'cerezo' },
  ],
  // The planks were chosen before the grid.
  ['Vidrio Claro', pieceMaterialLabel, { ...gridOf('vidrio'), panelFillType: 'duela_sencilla' }],
  ['Sin vidrio', glassDescription, { customLineBundle: customBundle }],
  ['Claro + Esmerilado + Templado', glassDescription, { esmerilado: true, templado: true, espesorVidrio: 6 }],
  ['Claro 9 mm + Templado', glassDescription, { templado: true, espesorVidrio: 9 }],
  [
    'Claro + Laminado 3+3 mm (Vidrio 1: Templado; Vidrio 2: Sin proceso) + Insulado',
    glassDescription,
    { laminado: true, insulado: true, espesorVidrio: 9, laminadoConfig: { comboId: '', precioM2: 1, capas: layers } },
  ],
  [
    'Claro + Insulado (exterior Claro 6 mm; interior Reflecta 4 mm templado)',
    glassDescription,
    { templado: true, insulado: true, insulatedGlassConfig: insulated },
  ],
  [
    'Claro + Laminado 3+3 mm (Vidrio 1: Templado; Vidrio 2: Sin proceso) + Insulado (interior Reflecta 4 mm templado)',
    glassDescription,
    {
      laminado: true,
      insulado: true,
      laminadoConfig: { comboId: '', precioM2: 1, capas: layers },
      insulatedGlassConfig: insulated,
    },
  ],
  [
    'Vidrio Crista Azul 6 mm + Insulado (exterior Claro 6 mm; interior Reflecta 4 mm templado) + Tela',
    customMaterialLabel,
    {
      customLineBundle: {
        ...customBundle,
        glass: [{ label: 'crista_azul 6 mm', reference: blueInsulated }],
        fills: [{ fillId: 'tela', name: 'Tela' }],
      } as unknown as CustomPieceBundle,
      insulatedGlassConfig: insulated,
    },
  ],
])('%s', (label, labelOf, piece) => expect(labelOf(fixturePiece(piece))).toBe(label));

test('a quotation names each of its finishes once, those of custom lines first', () => {
  // The custom piece comes second, yet its finish must be named first. The piece without a colour
  // falls back to the quotation's "nogal", and the repeated "blanco" must appear once.
  const piezas = [
    fixturePiece({ colorAluminio: 'blanco' }),
    fixturePiece({ customLineBundle: customBundle }),
    fixturePiece({ colorAluminio: undefined }),
    fixturePiece({ colorAluminio: 'blanco' }),
  ];
  expect(quotationAluminumLabel({ piezas, colorAluminio: 'nogal' })).toBe('Anodizado / Blanco / Nogal');
});
