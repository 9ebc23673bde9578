/*
 * Turns one entry of an imported file into a list of one quotation, or an empty list when the
 * entry can't be used. A table holds one check for each quotation field, and its type makes a
 * field without a check a compile error. Values that fail are dropped rather than repaired, after
 * which defaults fill the required fields. The checks go only as deep as the table says: of a
 * piece, only that it is a record.
 */
import { QUOTE_STATUS_LABELS } from '@/lib/history/status';
import type { Quotation } from '@/lib/history/types';
import { isRecord } from '@/lib/records/is-record';
import type { Client } from '@/lib/quote/client';

type Check = (value: unknown) => boolean;

const isText: Check = (value) => typeof value === 'string';
/**
 * Converts nothing: the text "120" fails, as do NaN and the infinities.
 */
const isNumber: Check = (value) => Number.isFinite(value);
const isListOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(check);
const isOneOf =
  (...texts: string[]): Check =>
  (value) =>
    texts.some((text) => text === value);

/** What a field must be to be taken over. */
const CHECKS = {
  id: isText,
  projectId: isText,
  openingId: isText,
  openingReference: isRecord,
  openingIds: isListOf(isText),
  openingReferences: isListOf(isRecord),
  fecha: isText,
  cliente: isRecord,
  piezas: isListOf(isRecord),
  cortesPorPieza: isListOf(isListOf(isRecord)),
  herrajesPorPieza: isListOf(isListOf(isRecord)),
  calculationSnapshot: isListOf((snapshot) => isRecord(snapshot) && isRecord(snapshot.pieza)),
  costoAluminio: isNumber,
  costoVidrio: isNumber,
  costoPanelRelleno: isNumber,
  panelFillUsedCost: isNumber,
  panelFillBarsCost: isNumber,
  panelFillChargeMethod: isOneOf('linear', 'bars'),
  panelFillAreas: isListOf(isRecord),
  costoHerrajes: isNumber,
  costoAccesoriosPuerta: isNumber,
  costosAdicionales: isNumber,
  costoTotal: isNumber,
  precioBase: isNumber,
  preciosPorPieza: isListOf(isNumber),
  precioRecomendado: isNumber,
  precioMinimo: isNumber,
  precioConIva: isNumber,
  ivaActivo: (value) => typeof value === 'boolean',
  porcentajeIva: isNumber,
  conceptosAdicionales: isListOf((concept) => isRecord(concept) && isText(concept.concepto) && isNumber(concept.monto)),
  descuentoTipo: isOneOf('porcentaje', 'monto'),
  descuentoValor: isNumber,
  descuentoMonto: isNumber,
  notasCliente: isText,
  colorAluminio: isText,
  regionalConfig: isRecord,
  presentationSnapshot: isRecord,
  status: isOneOf(...Object.keys(QUOTE_STATUS_LABELS)),
} satisfies Record<keyof Quotation, Check>;

/**
 * A map, because looking up a field named "constructor" in a plain object would find an inherited
 * function instead of nothing.
 */
const CHECK_BY_FIELD = new Map<string, Check>(Object.entries(CHECKS));

const NO_CLIENT: Client = { nombre: '', telefono: '', direccion: '', proyecto: '', notas: '' };

/** Stands in where a file lacks what every reader of the history counts on. */
const REQUIRED: Omit<Quotation, 'id' | 'piezas'> = {
  fecha: '',
  cliente: NO_CLIENT,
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
};

/**
 * The quotation in an entry of a file, which may be damaged or made by hand; none in an entry without id or pieces.
 * Fields that nothing is known of stay: a later version may have written them.
 */
export function cleanImportedQuotation(entry: unknown): Quotation[] {
  if (!isRecord(entry)) return [];
  // The number 0 becomes "0" and passes the next line, while an empty text is turned away there.
  const id = typeof entry.id === 'number' ? String(entry.id) : entry.id;
  if (!id || !CHECKS.id(id) || !CHECKS.piezas(entry.piezas)) return [];
  // A field without a check yields undefined, which `??` turns into true; a failed check yields
  // false, which stays false. A `costoTotal` of "120" is thus dropped and ends up as the 0 of
  // `REQUIRED`.
  const usable = Object.entries(entry).filter(([field, value]) => CHECK_BY_FIELD.get(field)?.(value) ?? true);
  // `id` and `cliente` come last so that they win over the entry's raw values.
  return [{ ...REQUIRED, ...Object.fromEntries(usable), id, cliente: cleanClient(entry.cliente) } as Quotation];
}

function cleanClient(value: unknown): Client {
  const fields = Object.entries(isRecord(value) ? value : {});
  // A `telefono` given as a number is dropped, which leaves the empty text of `NO_CLIENT`.
  return { ...NO_CLIENT, ...Object.fromEntries(fields.filter(([, text]) => isText(text))) };
}
