/*
 * Runs pieces of workshop-defined lines through calculateCurrentPiece and checks cuts, hardware,
 * costs and messages. The tests share one window state and a helper that fills in the rest of the
 * input, so each test states only what differs. Both kinds of line definition are covered, and for
 * each the case in which no price can be given.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fixtureLine, fixtureMuntins } from '@/lib/custom-lines/line-fixture';
import type { CustomLineV1 } from '@/lib/custom-lines/v1/types';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { calculateCurrentPiece, defaultPieceHardware } from './current-piece';
import { profileOptimizationInsights } from './bars/piece-insights';
import type { CurrentPieceInput } from './piece-types';

// Gives console.error back after the test that silences it, so that errors in later tests show
// again.
afterEach(() => vi.restoreAllMocks());

/**
 * Three units, so that figures for one unit and figures for all of them can be told apart.
 */
const state: CurrentPieceInput['state'] = {
  ...createDefaultQuoteState(),
  producto: 'custom_line',
  customLineId: 'line',
  customVariantId: 'window',
  customProfileFinishSelections: { marco: 'natural', hoja: 'natural', muntin: 'natural' },
  ancho: 150,
  alto: 120,
  cantidad: 3,
};

/**
 * Without overrides neither definition is there, which is the loading case of the table below.
 */
const calculate = (input: Partial<CurrentPieceInput>) =>
  calculateCurrentPiece({
    state,
    settings: DEFAULT_SETTINGS,
    customLine: null,
    earlierLine: null,
    hardware: [],
    pieceId: '4',
    capturedAt: '2026-01-01T00:00:00.000Z',
    ...input,
  });

test('a piece of a line of the builder takes cuts, hardware and costs from it, and bars for all its units', () => {
  // The hardware passed in must have no effect: the expected list holds only what the line brings,
  // not the "Chapa" at 999.
  const piece = calculate({ customLine: fixtureLine(), hardware: [{ nombre: 'Chapa', cantidad: 1, precio: 999 }] });
  expect(piece.cortes[0]).toEqual({
    perfil: 'Perfil marco · Natural',
    medida: 150,
    cantidad: 2,
    angulo: 'No especificado',
  });
  expect(piece.customHardware).toEqual([{ nombre: 'Carretilla', cantidad: 4, precio: 12.5 }]);
  // 4 pieces at 12.5 each, for one unit although the state asks for three.
  expect(piece.costoHerr).toBe(50);
  expect(piece.panelFillAreas).toMatchObject([{ ancho: 75, alto: 110, cantidad: 2, material: 'vidrio', piezaId: '4' }]);
  expect(piece.costoTotal).toBeCloseTo(piece.costoAluminio + piece.costoVidrioPlastico + 50, 2);
  // Six cuts of 150 cm take two bars.
  expect(piece.optimizer.porPerfil[0]).toMatchObject({
    perfil: 'Perfil marco · Natural',
    optimizer: { totalBarras: 2 },
  });
  // The first row is that of the frame profile. Its two bars of 600 cm make 12 m, and 1800 for
  // them is 150 per metre. The loss of 0.1 m is a trim of 5 cm on each bar, which is also why a
  // fourth cut of 150 cm doesn't fit in the first one.
  const [row] = profileOptimizationInsights(piece, state, DEFAULT_SETTINGS);
  expect(row).toMatchObject({
    barLengthCm: 600,
    insights: { totalPurchased: 12, headTrimLoss: 0.1, totalPurchasedCost: 1800 },
  });
});

// Each row holds a name, the overrides and the expected message. A string only has to occur
// somewhere in the message. The pattern for the long cuts is stricter: it allows no line break, so
// it fails if the same message is listed twice.
test.each<[string, Partial<CurrentPieceInput>, string | RegExp]>([
  ['its line is loading', {}, 'Cargando la definición de la Línea Personalizada…'],
  ['it has no line', { state: { ...state, customLineId: null } }, 'Elige la Línea Personalizada de esta pieza.'],
  [
    'profiles lack their finish',
    { customLine: fixtureLine(), state: { ...state, customProfileFinishSelections: {} } },
    'Selecciona',
  ],
  [
    'two cuts are too long for their bar',
    { customLine: fixtureLine(), state: { ...state, ancho: 700 } },
    /^Perfil marco: el corte de 700[^\n]*$/,
  ],
  [
    'the chosen grid is gone from its line, which has another',
    { customLine: fixtureLine(fixtureMuntins), state: { ...state, customGridTemplateId: 'gone' } },
    'La cuadrícula de esta pieza ya no existe.',
  ],
])('a piece has no price while %s', (_name, input, message) => {
  const piece = calculate(input);
  expect(piece.customError).toMatch(message);
  // An empty cut list and zero prices go together with the message, so a partly calculated piece
  // would fail here.
  expect(piece).toMatchObject({ cortes: [], costoTotal: 0, precioConIva: 0, customBundle: null });
});

/**
 * A formula without operations gives the variable itself, hence the expected cut of 120, the
 * height of the piece.
 */
const height = { variable: 'A', operations: [] } as const;
/**
 * The cast lets the fixture hold only some of the fields of a line. The second hardware entry has
 * a blank name on purpose: it must not appear in the defaults.
 */
const earlierLine = {
  id: 'line',
  modulaciones: [
    {
      hojas: 2,
      activa: true,
      horizontales: [],
      vidrioFija: { descuentoAltura: 10, descuentoBase: 5 },
      vidrioCorrediza: { descuentoAltura: 10, descuentoBase: 5 },
    },
  ],
  perfilesMarco: [{ id: 'm', nombre: 'Marco', formula: height, cantidad: 2, posicion: 'vertical' }],
  perfilesHojaVertical: [],
  perfilesAdicionales: [],
  herrajes: [
    { id: 'h', nombre: 'Carretilla', cantidadBase: 2, precio: 10, aplicaPorHoja: true },
    { id: 'i', nombre: ' ', cantidadBase: 2, precio: 10, aplicaPorHoja: true },
  ],
} as unknown as CustomLineV1;

test('a piece of an earlier line is priced like a small national window', () => {
  const hardware = defaultPieceHardware(state, DEFAULT_SETTINGS, earlierLine);
  // A base of 2 for each of the 2 leaves gives 4, and at 10 each the 40 expected below as hardware
  // cost.
  expect(hardware).toEqual([{ nombre: 'Carretilla', cantidad: 4, precio: 10 }]);
  const piece = calculate({ earlierLine, hardware });
  expect(piece.cortes).toMatchObject([{ medida: 120, cantidad: 2 }]);
  expect(piece).toMatchObject({ costoAluminio: 192, costoVidrioPlastico: 540, costoHerr: 40, customError: null });
  expect(piece.panelFillAreas.every(({ piezaId, material }) => piezaId === '4' && material === 'vidrio')).toBe(true);
});

test('a damaged earlier line says so in place of a price', () => {
  // Keeps the expected error out of the test output and counts it.
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // The null profile makes the calculation fail. The caller must get a message and one log entry,
  // not an exception.
  const piece = calculate({ earlierLine: { ...earlierLine, perfilesMarco: [null] } as unknown as CustomLineV1 });
  expect(piece).toMatchObject({ costoTotal: 0, customError: 'No se pudo calcular la Línea Personalizada.' });
  expect(log).toHaveBeenCalledOnce();
});
