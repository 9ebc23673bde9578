/*
 * Builds complete records with fixed values, so that a test names just the fields it is about.
 * Each function spreads `changes` last, which replaces whole top-level fields: a partial client or
 * list isn't merged with the default one. `sampleUnit` passes its first argument on to
 * `samplePiece`, but its sums don't follow the quantity; with `cantidad: 4` the costs are still 60
 * + 40 = 100.
 */
import type { OpeningReference } from '@/lib/projects/types';
import type { Quotation } from './quotation';
import type { QuotePiece, SavedPieceData } from './types';

/** Records for tests. */

export const samplePiece = (changes: Partial<QuotePiece> = {}): QuotePiece => ({
  id: '1',
  producto: 'ventana_corrediza',
  linea: 'linea_nacional',
  pulgadas: '3_pulgadas',
  hojas: 2,
  banoConfig: 'fijo_corredizo',
  ancho: 150,
  alto: 120,
  cantidad: 1,
  tipoVidrio: 'claro',
  esmerilado: false,
  templado: false,
  laminado: false,
  insulado: false,
  ...changes,
});

/** One unit that costs 100 and sells for 200. */
export const sampleUnit = (piece: Partial<QuotePiece> = {}, changes: Partial<SavedPieceData> = {}): SavedPieceData => ({
  pieza: samplePiece(piece),
  cortes: [{ perfil: 'Riel', medida: 150, cantidad: 2 }],
  herrajes: [{ nombre: 'Carretilla', cantidad: 4, precio: 10 }],
  costoAluminio: 60,
  costoVidrio: 0,
  costoHerrajes: 40,
  costoColorExtra: 0,
  costoMosquitero: 0,
  costoTotal: 100,
  precioRecomendado: 200,
  precioMinimo: 150,
  precioConIva: 232,
  ...changes,
});

/**
 * Without `calculationSnapshot`, `precioBase` and `preciosPorPieza`, `savedLinePrices` gives null
 * for it. A test that wants saved prices kept must set all three, with one entry per piece.
 */
export const sampleQuotation = (changes: Partial<Quotation> = {}): Quotation => ({
  id: '1700000000000',
  fecha: '14/11/2023',
  cliente: { nombre: 'Ana Torres', telefono: '', direccion: '', proyecto: '', notas: '' },
  piezas: [],
  cortesPorPieza: [],
  herrajesPorPieza: [],
  costoAluminio: 0,
  costoVidrio: 0,
  costoHerrajes: 0,
  costosAdicionales: 0,
  costoTotal: 0,
  precioRecomendado: 0,
  precioMinimo: 0,
  precioConIva: 0,
  ivaActivo: false,
  ...changes,
});

/**
 * Its 150 by 120 is also the default size of `samplePiece`.
 */
export const sampleOpening = (openingId: string, changes: Partial<OpeningReference> = {}): OpeningReference => ({
  schemaVersion: 1,
  capturedAt: '2026-03-09T10:00:00.000Z',
  projectId: 'PRJ-1',
  projectTitle: 'Casa Torres',
  openingId,
  client: { nombre: 'Ana Torres', telefono: '', direccion: '', proyecto: 'Casa Torres', notas: '' },
  visitDate: '2026-03-09',
  technician: '',
  generalNotes: '',
  label: 'Hueco 1',
  location: '',
  widthCm: 150,
  heightCm: 120,
  quantity: 1,
  productHint: '',
  openingHint: '',
  finishNotes: '',
  glassNotes: '',
  gridNotes: '',
  installationNotes: '',
  photoUris: [],
  ...changes,
});
