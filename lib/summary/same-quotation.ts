import { optionsOfPiece } from '@/lib/quote/edit-piece';
import type { Quotation } from '@/lib/quote/quotation';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';
import { isSamePiece } from './same-piece';

/**
 * Whether two records say the same. A quotation from a file has its fields in another order, and what follows from the
 * settings isn't compared: new prices of material change the costs of a quotation that was only looked at, another unit
 * or language the way in which it is written.
 */
export function isSameQuotation(one: Quotation, other: Quotation): boolean {
  const others = piecesOf(other);
  return (
    sameJson(contentOf(one), contentOf(other)) &&
    piecesOf(one).every((piece, index) => {
      const counterpart = others[index];
      return counterpart !== undefined && isSamePiece(piece, counterpart);
    })
  );
}

const CALCULATED = [
  'calculationSnapshot',
  'costoAluminio',
  'costoVidrio',
  'costoPanelRelleno',
  'panelFillUsedCost',
  'panelFillBarsCost',
  'costoHerrajes',
  'costoAccesoriosPuerta',
  'costoTotal',
  'precioMinimo',
  'precioBase',
] as const satisfies (keyof Quotation)[];

/** The pieces have their own, and the quotation takes them from the one that is in front. */
const OF_PIECES = ['colorAluminio', 'panelFillChargeMethod'] as const satisfies (keyof Quotation)[];

/** The date is always that of the first save, but each region writes it its own way. */
const AS_WRITTEN = ['presentationSnapshot', 'fecha'] as const satisfies (keyof Quotation)[];

function contentOf(quotation: Quotation): unknown {
  const { piezas = [], herrajesPorPieza = [], regionalConfig } = quotation;
  return asStored({
    ...quotation,
    ...recordOf([...CALCULATED, ...OF_PIECES, ...AS_WRITTEN], () => undefined),
    // Where it counts, the total shows it.
    porcentajeIva: undefined,
    regionalConfig: regionalConfig?.currencyCode,
    piezas: piezas.map(({ id }) => id),
    // Nobody types those of a workshop's own line: a corrected number comes from the line, a price is that of the day.
    herrajesPorPieza: herrajesPorPieza
      .filter((_, index) => piezas[index]?.customLineBundle)
      .map((lines) => lines.map(({ nombre, cantidad }) => ({ nombre, cantidad }))),
  });
}

const asStored = (record: object): unknown => JSON.parse(JSON.stringify(record));

/** An older piece leaves out what a newer one says, and only its cost tells of an insect screen. */
const piecesOf = ({
  piezas = [],
  herrajesPorPieza = [],
  calculationSnapshot = [],
  colorAluminio = 'natural',
}: Quotation) =>
  piezas.map((pieza, index) => ({
    choices: optionsOfPiece(
      { pieza, costoMosquitero: calculationSnapshot[index]?.costoMosquitero ?? 0 },
      { lineCategory: 'nacional', colorAluminio, panelFillChargeMethod: 'linear' },
    ),
    hardware: herrajesPorPieza[index] ?? [],
  }));
