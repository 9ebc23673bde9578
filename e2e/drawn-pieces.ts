/*
 * Holds the standard pieces to be drawn, in groups for kinds, finishes, glasses and data that
 * breaks the types. A sample is written as the few fields in which it differs from WINDOW, often
 * through small builders such as door and sliding, and samples lays those fields over WINDOW to
 * get a complete piece. Everything is built once, from top to bottom, when the module is loaded,
 * so a const must stand above the tables that use it. Within a sample the later spread or field
 * wins.
 */
import type { GridConfig, RegionalBar } from '@/lib/engine/types';
import type { QuotePiece } from '@/lib/quote/types';

/**
 * The complete piece under every sample here, and under those of the custom lines as well. A
 * changed value shows in each sample that does not set that field itself, so the drawings of many
 * pieces depend on it.
 */
export const WINDOW: QuotePiece = {
  id: '1',
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '2_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  dosHojasConfig: 'dos_corredizas',
  ancho: 150,
  alto: 120,
  cantidad: 1,
  tipoVidrio: 'claro',
  espesorVidrio: 6,
  esmerilado: false,
  templado: false,
  laminado: false,
  insulado: false,
  colorAluminio: 'natural',
};

/**
 * The width grows by 75 cm a leaf, so 3 leaves make 225 cm and 6 make 450. The height is left out
 * and stays at the 120 cm of WINDOW.
 */
const sliding = (linea: QuotePiece['linea'], producto: QuotePiece['producto'], hojas: number): Partial<QuotePiece> => ({
  linea,
  producto,
  hojas,
  ancho: 75 * hojas,
  pulgadas: '3_pulgadas',
});

/**
 * Gives 90 cm to each leaf, so two leaves are 180 cm wide. Callers spread it first and then
 * replace what differs, as the monumental door does with 120 × 260 cm.
 */
const door = (linea: QuotePiece['linea'], producto: QuotePiece['producto'], hojas = 1): Partial<QuotePiece> => ({
  linea,
  producto,
  hojas,
  ancho: 90 * hojas,
  alto: 210,
});

/**
 * The same counts serve a whole piece as gridConfig or one leaf in gridPerSheet. With regional
 * bars they have to match the list: bars(1, 2) goes with one H and two V.
 */
const bars = (intermediosH: number, intermediosV: number): GridConfig => ({
  intermediosH,
  intermediosV,
  firstType: 'H',
});

/**
 * The id is made of type and order, so bar('V', 0.5, 2, 'root/1') is V2, halfway across the region
 * root/1. Two bars of one type need different orders, or they would share an id. Without a parent
 * the bar lies in the root region, as the one at 0.35 does.
 */
const bar = (
  type: RegionalBar['type'],
  positionRatio: number,
  order: number,
  parentRegionId = 'root',
): RegionalBar => ({
  id: `${type}${order}`,
  type,
  positionRatio,
  order,
  parentRegionId,
});

/**
 * Writes the overall size twice, on the piece and in compositeConfig, so that the two cannot
 * differ. The sizes of the fixed parts are filled in for every tipo. Spread after door, it
 * replaces 90 × 210 with 200 × 250 cm.
 */
const composite = (tipo: NonNullable<QuotePiece['compositeConfig']>['tipo'], ancho: number, alto: number) => ({
  ancho,
  alto,
  compositeConfig: {
    tipo,
    anchoTotal: ancho,
    altoTotal: alto,
    altoFijo: 40,
    altoFijoInferior: 35,
    anchoFijo: 45,
    anchoFijoDer: 45,
  },
});

/** Every kind of standard piece, as a workshop quotes them. */
const PIECES: Record<string, Partial<QuotePiece>> = {
  'Nacional 2 corredizas': {},
  'Nacional fija y corrediza': { dosHojasConfig: 'fija_corrediza' },
  'Nacional guillotina': { dosHojasConfig: 'guillotina', ancho: 80, alto: 140 },
  'Nacional 3 hojas': sliding('linea_nacional', 'ventana_corrediza', 3),
  'Nacional 4 hojas': sliding('linea_nacional', 'ventana_corrediza', 4),
  'Ventana fija': { producto: 'ventana_fija', hojas: 1, ancho: 100 },
  'Serie 4600, 2 hojas': sliding('serie_4600', 'ventana_corrediza', 2),
  'Serie 4600, 3 hojas': sliding('serie_4600', 'ventana_corrediza', 3),
  'Serie 4600, 4 hojas': sliding('serie_4600', 'ventana_corrediza', 4),
  'Serie 4600, 6 hojas': sliding('serie_4600', 'ventana_corrediza', 6),
  'Serie 3500 corrediza': sliding('serie_3500', 'corrediza_3500', 2),
  'Serie 3500 fijo': { linea: 'serie_3500', producto: 'fijo_tubular_3500', hojas: 1 },
  'Serie 8500 corrediza': sliding('serie_8500', 'corrediza_8500', 2),
  'Serie 80 corrediza': sliding('serie_80', 'corrediza_serie80', 2),
  'Serie 1400 abatible': { linea: 'serie_1400', producto: 'ventana_abatible_1400', hojas: 1, ancho: 70 },
  'Serie 1400 basista': {
    linea: 'serie_1400',
    producto: 'ventana_abatible_1400',
    hojas: 1,
    ancho: 90,
    alto: 60,
    windowOpening: 'basista',
  },
  'Serie 1400 dos hojas': { linea: 'serie_1400', producto: 'ventana_2hojas_1400', ancho: 140 },
  'Serie 1400 proyectante': { linea: 'serie_1400', producto: 'proyectante_1400', hojas: 1, ancho: 90, alto: 60 },
  'Serie 4000 dos hojas': { linea: 'serie_4000', producto: 'ventana_2hojas_4000', ancho: 140 },
  'Puerta ligera': door('linea_nacional', 'puerta_abatible'),
  'Puerta ligera de duela': {
    ...door('linea_nacional', 'puerta_abatible'),
    panelFillType: 'duela_sencilla',
    panelFillColor: 'nogal',
  },
  'Puerta 1400 dos hojas': door('serie_1400', 'puerta_2hojas_1400', 2),
  'Puerta monumental': {
    ...door('serie_1400', 'puerta_monumental_1400'),
    ancho: 120,
    alto: 260,
    gridSystem1400: 'pilastra_monumental',
    gridConfig: bars(1, 0),
  },
  'Puerta 4000': door('serie_4000', 'puerta_1hoja_4000'),
  'Puerta oscilobatiente': door('serie_4000', 'puerta_oscilobatiente_4000'),
  'Puerta serie 50': door('serie_50', 'puerta_2hojas_serie50', 2),
  'Puerta con accesorios': {
    ...door('linea_nacional', 'puerta_abatible'),
    doorAccessories: {
      solera: {
        enabled: true,
        finishId: 'oro',
        barQuantity: 1,
        unitPricePerBar: 0,
        placements: [placed('s', 0.5, 0.85)],
      },
      adaptador: {
        enabled: true,
        finishId: 'negro_brillante',
        barQuantity: 1,
        unitPricePerBar: 0,
        placements: [placed('a', 0.5, 0.12)],
      },
      handles: [
        {
          ...placed('j', 0.85, 0.5),
          orientation: 'vertical',
          lengthRatio: 0.3,
          rotationDeg: 90,
          finishId: 'satinado',
          unitPrice: 0,
        },
      ],
      internalFrames: [
        {
          id: 'm',
          leafIndex: 0,
          widthCm: 30,
          heightCm: 60,
          xRatio: 0.4,
          yRatio: 0.45,
          rotationDeg: 0,
          profile: 'pilastra_ventana',
          finishId: 'cerezo',
          glassType: 'reflecta',
        },
      ],
    },
  },
  'Cancel de baño': { producto: 'cancel_bano', panelFillType: 'plastico', ancho: 120, alto: 180 },
  'Fijo superior': composite('travesano_superior', 150, 180),
  'Fijo arriba y abajo': composite('fijo_ambos', 150, 200),
  'Puerta con dos laterales y antepecho': {
    ...door('linea_nacional', 'puerta_abatible'),
    ...composite('fijo_2laterales_antepecho_puerta', 200, 250),
  },
  'Cuadrícula de 5 × 5 en 4 hojas': { ...sliding('linea_nacional', 'ventana_corrediza', 4), gridConfig: bars(5, 5) },
  'Cuadrícula libre': {
    gridPerSheet: {
      0: { ...bars(1, 2), regionalBars: [bar('H', 0.35, 1), bar('V', 0.5, 2, 'root/1'), bar('V', 0.3, 3, 'root/0')] },
    },
    gridProfileColor: 'negro_brillante',
  },
  'Relleno mixto': {
    gridConfig: bars(1, 0),
    panelFillColor: 'pino',
    panelFillAreas: [0, 1].flatMap((hojaIndex) => [
      {
        ancho: 70,
        alto: 60,
        hojaIndex,
        material: 'vidrio' as const,
        layout: { left: 0, top: 0, width: 1, height: 0.5 },
      },
      {
        ancho: 70,
        alto: 60,
        hojaIndex,
        material: 'duela' as const,
        layout: { left: 0, top: 0.5, width: 1, height: 0.5 },
      },
    ]),
  },
};

/**
 * Has to remain a function declaration: PIECES calls it further up while the module is loading,
 * and a const at this place would not be initialized yet. The handle spreads the result first and
 * then sets its own orientation, length and rotation.
 */
function placed(id: string, xRatio: number, yRatio: number) {
  return { id, leafIndex: 0, orientation: 'horizontal' as const, lengthRatio: 1, xRatio, yRatio, rotationDeg: 0 };
}

/**
 * Every finish is drawn on a window and on a door, so these 8 make 16 samples. The finish is part
 * of the title, which keeps the titles apart as keys.
 */
const FINISHES = ['blanco', 'natural', 'champagne', 'duro_e', 'negro_brillante', 'nogal', 'pino', 'cerezo'];

/**
 * Only the glass differs, so these are all the 150 × 120 cm window of two leaves. The frosted and
 * the laminated one keep the clear glass of WINDOW.
 */
const GLASSES: Record<string, Partial<QuotePiece>> = {
  'Vidrio filtrasol': { tipoVidrio: 'filtrasol' },
  'Vidrio tintex': { tipoVidrio: 'tintex' },
  'Vidrio sol lite': { tipoVidrio: 'sol_lite' },
  'Vidrio reflecta': { tipoVidrio: 'reflecta' },
  'Vidrio crista azul': { tipoVidrio: 'crista_azul' },
  'Vidrio pavía': { tipoVidrio: 'pavia' },
  'Vidrio esmerilado': { esmerilado: true },
  'Vidrio laminado': { laminado: true },
};

/** As an imported quotation may hold them. */
const FOREIGN = {
  'Cuadrícula desconocida': {
    ...door('serie_1400', 'puerta_1hoja_1400'),
    gridSystem1400: 'constructor',
    gridConfig: bars(2, 0),
  },
  'Relleno roto': { panelFillAreas: [null] },
} as unknown as Record<string, Partial<QuotePiece>>;

/**
 * The title has to tell samples apart, since the pieces all carry the id of WINDOW.
 */
export interface DrawnPieceSample {
  title: string;
  piece: QuotePiece;
}

/**
 * The merge is shallow: a nested object such as compositeConfig or doorAccessories is taken whole
 * from the sample. The samples come out in the order in which the table lists them.
 */
const samples = (pieces: Record<string, Partial<QuotePiece>>): DrawnPieceSample[] =>
  Object.entries(pieces).map(([title, piece]) => ({ title, piece: { ...WINDOW, ...piece } }));

/**
 * The keys name the groups. A title may occur once in a group, as a second entry under the same
 * key would replace the first.
 */
export const drawnPieces: Record<string, DrawnPieceSample[]> = {
  Piezas: samples(PIECES),
  Acabados: samples(
    Object.fromEntries(
      FINISHES.flatMap((colorAluminio) => [
        [`Ventana, ${colorAluminio}`, { ...sliding('serie_4600', 'ventana_corrediza', 2), colorAluminio }],
        [`Puerta, ${colorAluminio}`, { ...door('serie_50', 'puerta_1hoja_serie50'), colorAluminio }],
      ]),
    ),
  ),
  Vidrios: samples(GLASSES),
  Ajenas: samples(FOREIGN),
};
