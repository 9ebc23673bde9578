import { optionsOfPiece } from '@/lib/quote/edit-piece';
import { sanitizeHardwarePreferences } from '@/lib/quote/edited-hardware';
import { hungAccessories } from '@/lib/quote/hung-accessories';
import type { Quotation } from '@/lib/quote/quotation';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';

/**
 * Whether two records say the same. A quotation from a file has its fields in another order, and what follows from the
 * settings isn't compared: new prices of material change the costs of a quotation that was only looked at.
 */
export const isSameQuotation = (one: Quotation, other: Quotation): boolean =>
  sameJson(contentOf(one), contentOf(other));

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

function contentOf(quotation: Quotation): unknown {
  const { piezas = [], herrajesPorPieza = [], calculationSnapshot = [], colorAluminio = 'natural' } = quotation;
  return asStored({
    ...quotation,
    ...recordOf([...CALCULATED, ...OF_PIECES], () => undefined),
    // Where it counts, the total shows it.
    porcentajeIva: undefined,
    piezas: piezas.map((piece, index) => ({
      id: piece.id,
      // An older piece leaves out what a newer one says, and only its cost tells of an insect screen.
      ...optionsOfPiece(
        { pieza: piece, costoMosquitero: calculationSnapshot[index]?.costoMosquitero ?? 0 },
        { lineCategory: 'nacional', colorAluminio },
      ),
      // The cuts name them, and here may also be those of a grid that was only tapped.
      customProfileFinishSelections: undefined,
      doorAccessories: hungAccessories(piece.doorAccessories),
    })),
    // Those of a workshop's own line have the prices of the day. The editor's list says in full what others leave out.
    herrajesPorPieza: herrajesPorPieza
      .filter((_, index) => !piezas[index]?.customLineBundle)
      .map(sanitizeHardwarePreferences),
  });
}

const asStored = (record: object): unknown => JSON.parse(JSON.stringify(record));
