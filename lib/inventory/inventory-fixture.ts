import { calculateCurrentPiece, defaultPieceHardware } from '@/lib/engine/current-piece';
import { createDefaultQuoteState } from '@/lib/quote/default-state';
import type { Quotation } from '@/lib/quote/quotation';
import { samplePiece, sampleQuotation } from '@/lib/quote/quotation-fixture';
import type { QuoteState } from '@/lib/quote/types';
import { DEFAULT_SETTINGS as settings } from '@/lib/settings/defaults';
import { buildCurrentPieceData } from '@/lib/summary/current-piece-data';
import { buildStandardMaterialCatalog } from './catalog';
import { createEmptyInventoryState } from './empty-state';
import { addInventoryLot } from './lots';
import type { InventoryLot, InventorySource, InventoryState } from './types';

/** Records for tests and the bench. */

/** An hour of a day on which everything in tests happens. */
export const at = (hour: number): string => `2027-01-04T${String(hour).padStart(2, '0')}:00:00.000Z`;

/** A saved quotation of these pieces, calculated as the summary does it. */
export function calculatedQuotation(pieces: Partial<QuoteState>[], changes: Partial<Quotation> = {}): Quotation {
  const lines = pieces.map((piece, index) => {
    const state = { ...createDefaultQuoteState(), ancho: 150, alto: 120, ...piece };
    const hardware = defaultPieceHardware(state, settings, null);
    const input = { state, settings, hardware, pieceId: String(index + 1), capturedAt: '' };
    const calculation = calculateCurrentPiece({ ...input, customLine: null, earlierLine: null });
    const data = buildCurrentPieceData(state, calculation, hardware);
    return { ...data, pieza: { ...data.pieza, id: String(index + 1) } };
  });
  return sampleQuotation({
    piezas: lines.map(({ pieza }) => pieza),
    cortesPorPieza: lines.map(({ cortes }) => cortes),
    herrajesPorPieza: lines.map(({ pieza, herrajes }) =>
      herrajes.map((line) => ({ ...line, cantidad: line.cantidad * pieza.cantidad })),
    ),
    ...changes,
  });
}

type Stocked = Pick<InventoryLot, 'id' | 'materialId'> & Partial<InventoryLot>;

/** The catalog of the default settings, and these lots. A lot is one whole bar of 610 unless it says otherwise. */
export const stockOf = (...lots: Stocked[]): InventoryState =>
  lots.reduce(
    (state, lot) =>
      addInventoryLot(state, {
        lot: { ...ONE_BAR, ...(lot.kind ? {} : { lengthCm: 610 }), ...lot },
        movementId: `movement:${lot.id}`,
      }),
    { ...createEmptyInventoryState(at(0)), items: buildStandardMaterialCatalog(settings) },
  );

const ONE_BAR = {
  kind: 'full_bar',
  quantity: 1,
  location: 'Almacén',
  note: '',
  createdAt: at(1),
  updatedAt: at(1),
} as const;

export const RAIL = 'material:standard-profile:aluminio_2pulg:Riel:natural';

/** An approved quotation that takes nothing but these cuts of the rail. */
export const railQuotation = (id: string, ...cuts: number[]): Quotation =>
  sampleQuotation({
    id,
    piezas: [samplePiece({ pulgadas: '2_pulgadas', colorAluminio: 'natural', panelFillType: 'plastico' })],
    cortesPorPieza: [cuts.map((medida) => ({ perfil: 'Riel', medida, cantidad: 1 }))],
  });

/** The rail of a line that the workshop defined itself: it takes the bars of the material that it is linked to. */
export const OWN_RAIL = {
  kind: 'custom_profile',
  lineId: 'own',
  profileId: 'Marco: Riel',
  finishId: 'natural',
} as const satisfies InventorySource;

/** One that takes nothing but these cuts of it. */
export const ownRailQuotation = (id: string, ...cuts: number[]): Quotation =>
  sampleQuotation({
    id,
    piezas: [
      samplePiece({
        producto: 'custom_line',
        linea: 'linea_personalizada',
        customLineId: OWN_RAIL.lineId,
        colorAluminio: OWN_RAIL.finishId,
        panelFillType: 'plastico',
      }),
    ],
    cortesPorPieza: [cuts.map((medida) => ({ perfil: OWN_RAIL.profileId, medida, cantidad: 1 }))],
  });

export const RIVETS = 'material:standard-hardware:universal:Remaches';

/** One that takes nothing but so many rivets. */
export const rivetQuotation = (id: string, cantidad: number): Quotation =>
  sampleQuotation({
    id,
    piezas: [samplePiece({ panelFillType: 'plastico' })],
    herrajesPorPieza: [[{ nombre: 'Remaches', cantidad, precio: 1 }]],
  });

export const CLEAR_GLASS = 'material:glass:claro:6';

/** One that takes nothing but these panes of clear glass. */
export const paneQuotation = (id: string, ...panes: { ancho: number; alto: number; cantidad?: number }[]): Quotation =>
  sampleQuotation({
    id,
    piezas: [samplePiece({ panelFillAreas: panes.map((pane) => ({ ...pane, material: 'vidrio' })) })],
  });
