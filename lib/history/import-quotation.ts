import { QUOTE_STATUS_LABELS } from '@/lib/history/status';
import type { Quotation } from '@/lib/quote/quotation';
import { isAmount, numberInText } from '@/lib/records/amount';
import { isRecord } from '@/lib/records/is-record';
import { NO_CLIENT, type Client } from '@/lib/quote/client';
import { readRecord } from '@/lib/records/stored-values';
import { possibleCount, withPossibleQuantities } from './possible-counts';

type Check = (value: unknown) => boolean;

const isText: Check = (value) => typeof value === 'string';
const isNumber: Check = (value) => Number.isFinite(value);
const isListOf =
  (check: Check): Check =>
  (value) =>
    Array.isArray(value) && value.every(check);
const isOneOf =
  (...texts: string[]): Check =>
  (value) =>
    texts.some((text) => text === value);

/** One without its lists would leave the summary blank. Without any the quotation still knows its cuts and prices. */
function isCalculation(value: unknown): boolean {
  return isRecord(value) && isRecord(value.pieza) && [value.cortes, value.herrajes].every(isListOf(isRecord));
}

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
  calculationSnapshot: isListOf(isCalculation),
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
  anticipoPorcentaje: isAmount,
  anticipoMonto: isAmount,
  colorAluminio: isText,
  regionalConfig: isRecord,
  presentationSnapshot: isRecord,
  status: isOneOf(...Object.keys(QUOTE_STATUS_LABELS)),
} satisfies Record<keyof Quotation, Check>;

/** Numbers at any depth of a quotation: amounts, and what a piece, a cut or a hardware line counts and measures. */
const NUMBER_FIELD =
  /^(costo|precio|descuento(Valor|Monto)|anticipo|porcentajeIva|panelFill\w+Cost|monto|medida|cantidad|ancho|alto|hojas|intermedios|hPerSection)/;

/** For `JSON.parse`. Files made by hand or by a spreadsheet hold numbers as text: no price may get lost for that. */
export function readNumberField(field: string, value: unknown): unknown {
  if (!NUMBER_FIELD.test(field)) return value;
  const read = (entry: unknown) => possibleCount(field, numberInText(entry));
  return Array.isArray(value) ? value.map(read) : read(value);
}

const CHECK_BY_FIELD = new Map<string, Check>(Object.entries(CHECKS));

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
 * The quotation in an entry of a file, which may be damaged or made by hand; none in an entry without id, or without both
 * pieces and client: those of the first versions have no pieces. Fields that nothing is known of stay: a later version may
 * have written them.
 */
export function cleanImportedQuotation(entry: unknown): Quotation[] {
  if (!isRecord(entry)) return [];
  const id = typeof entry.id === 'number' ? String(entry.id) : entry.id;
  const pieces = entry.piezas ?? (isRecord(entry.cliente) ? [] : null);
  if (!id || !CHECKS.id(id) || !isListOfRecords(pieces)) return [];
  const usable = Object.entries(entry).filter(([field, value]) => CHECK_BY_FIELD.get(field)?.(value) ?? true);
  const cliente = cleanClient(entry.cliente);
  // A piece is opened, counted and removed by its id.
  const piezas = pieces.map((piece, index) => ({ ...piece, id: piece.id ?? String(index + 1) }));
  const quotation = { ...REQUIRED, ...Object.fromEntries(usable), id, cliente, piezas } as Quotation;
  return [withPossibleQuantities(quotation)];
}

/** Whether every reader of the history can take the entry as it stands. */
function isWhole(entry: unknown): entry is Quotation {
  if (!isRecord(entry) || !isRecord(entry.cliente)) return false;
  return (
    Object.keys({ id: '', piezas: [], ...REQUIRED }).every((field) => field in entry) &&
    Object.entries(entry).every(([field, value]) => CHECK_BY_FIELD.get(field)?.(value) ?? true) &&
    Object.values(entry.cliente).every(isText) &&
    hasCountedCuts(entry as unknown as Quotation)
  );
}

/** Earlier versions imported cuts without their number as they were, and the papers would print NaN for them. */
const hasCountedCuts = ({ cortesPorPieza, calculationSnapshot = [] }: Quotation): boolean =>
  [...cortesPorPieza, ...calculationSnapshot.map(({ cortes }) => cortes)]
    .flat()
    .every(({ cantidad }) => isNumber(cantidad));

/** A damaged entry of the stored history as it can be shown, if at all. The others are the very same records. */
export function readableQuotation(entry: unknown): Quotation[] {
  if (isWhole(entry)) return [entry];
  if (!isRecord(entry)) return [];
  // The first versions stored quotations without pieces.
  return cleanImportedQuotation(JSON.parse(JSON.stringify({ piezas: [], ...entry }), readNumberField));
}

const isListOfRecords = (value: unknown): value is Record<string, unknown>[] => CHECKS.piezas(value);

function cleanClient(value: unknown): Client {
  const fields = Object.entries(readRecord(value));
  // A telephone may stand as a number.
  const texts = fields.map(([field, text]) => [field, isNumber(text) ? String(text) : text]);
  return { ...NO_CLIENT, ...Object.fromEntries(texts.filter(([, text]) => isText(text))) };
}
