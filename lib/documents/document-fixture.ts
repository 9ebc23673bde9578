/*
 * Sample quotation data for tests and the bench, and a reader for the resulting pages. The caller
 * makes the pieces, fixtureData repeats the same cuts, hardware and prices for each and derives
 * the sums from their number, and textsOf reduces a finished page to its visible texts, parted by
 * bars.
 */
import type { CutLine, HardwareLine } from '@/lib/engine/types';
import { DEFAULT_REGIONAL_CONFIG } from '@/lib/localization/region';
import { samplePiece } from '@/lib/quote/quotation-fixture';
import type { QuotePiece } from '@/lib/quote/types';
import type { PdfData } from './types';

/** One piece for tests and the bench, a sliding window unless told otherwise. */
export const fixturePiece = (piece: Partial<QuotePiece> = {}): QuotePiece =>
  samplePiece({ pulgadas: '2_pulgadas', colorAluminio: 'natural', ...piece });

/**
 * Lengths with no, one and two decimals show how a document rounds; the last two lines carry a
 * presentacion of their own.
 */
const CUTS: CutLine[] = [
  { perfil: 'Riel', medida: 150, cantidad: 1 },
  { perfil: 'Jamba', medida: 118.4, cantidad: 2 },
  { perfil: 'Cerco chapa', medida: 115.25, cantidad: 2 },
  { perfil: 'Felpa', medida: 0, cantidad: 8, presentacion: 'solo_cantidad' },
  { perfil: 'Junquillo', medida: 70, cantidad: 4, presentacion: 'solo_costo' },
];
const HARDWARE: HardwareLine[] = [
  { nombre: 'Carretilla', cantidad: 4, precio: 18.5 },
  { nombre: 'Jaladera embutida', cantidad: 1, precio: 42 },
  { nombre: 'Escuadra', cantidad: 8, precio: 3, incluido: false },
];

/** A quotation whose pieces cost 1,000 each and have the same lists. */
export function fixtureData(piezas: QuotePiece[], data: Partial<PdfData> = {}): PdfData {
  // Every piece gets the same array, not a copy, so a test that changed one list in place would
  // change it for all pieces and later calls.
  const each = <T>(value: T): T[] => piezas.map(() => value);
  // Two pieces give a price of 2000, a cost of 1100 and so a profit of 900, the 45 percent stated
  // below.
  const price = 1000 * piezas.length;
  // Overrides come last and replace whole fields. Sums aren't worked out again, so a test that
  // sets a discount or a price must pass the sums that go with it.
  return {
    cliente: {
      nombre: 'Ana Ruiz',
      telefono: '55 1234 5678',
      direccion: 'Calle Juárez #555',
      proyecto: 'Casa',
      notas: '',
    },
    piezas,
    cortesPorPieza: each(CUTS),
    herrajesPorPieza: each(HARDWARE),
    preciosPorPieza: each(1000),
    preciosConIvaPorPieza: each(1160),
    costoAluminio: 0.35 * price,
    costoVidrio: 0.1 * price,
    panelFillUsedCost: 0,
    panelFillBarsCost: 0,
    panelFillChargeMethod: 'linear',
    panelFillAreas: [],
    costoHerrajes: 0.1 * price,
    costoColorExtra: 0,
    costoMosquitero: 0,
    costoTotal: 0.55 * price,
    precioRecomendado: price,
    precioMinimo: 0.8 * price,
    precioConIva: 1.16 * price,
    ivaActivo: false,
    porcentajeUtilidad: 45,
    porcentajeIva: 16,
    colorAluminio: 'natural',
    regionalConfig: DEFAULT_REGIONAL_CONFIG,
    brandName: 'TOLVARINESCA ORBE',
    brandSubtitle: 'Aluminio Residencial',
    otrosGastos: 0,
    otrosGastosConcepto: 'Otros gastos y maniobras',
    conceptosAdicionales: [],
    descuentoTipo: 'porcentaje',
    descuentoValor: 0,
    notasCliente: '',
    pdfCondiciones: '',
    fotosProyecto: [],
    ...data,
  };
}

/** What a reader sees of a page, one element after another. */
export const textsOf = (page: string): string =>
  page
    .replace(/<(style|svg|title)[^]*?<\/\1>/g, '')
    .replace(/<[^>]*>/g, '|')
    .replace(/\s+/g, ' ')
    .replace(/( ?\| ?)+/g, '|');
