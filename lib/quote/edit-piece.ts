/*
 * Turns a stored piece back into the choices of the wizard, so that it can be edited as the
 * current piece. Choices are first read from the piece, with fallbacks for fields that it lacks,
 * then laid over the quotation together with its hardware, and last the piece is taken out of the
 * saved ones. Client, project and other data of the quotation pass through untouched.
 */
import { normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import { getDefaultHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { leavesOf } from '@/lib/engine/cuts/product-cuts';
import { isDuelaFill } from '@/lib/engine/fill/panel-fill';
import { normalizeOpeningReference } from '@/lib/projects/normalize-project';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import { hardwareConfigurationKey } from './hardware-configuration';
import { logicalPiecesWithCurrent } from './pieces';
import type { PieceChoices, QuotePiece, QuoteState, SavedPieceData } from './types';

/** Makes a saved piece the current one; the piece that was current returns to its own place. */
export function beginEditingSavedPieceState(state: QuoteState, pieceId: string, current: SavedPieceData): QuoteState {
  // The current piece has to join the list before the search, or it would be lost when another
  // takes its place, and the position found would not count it.
  const pieces = logicalPiecesWithCurrent(state, current);
  const position = pieces.findIndex(({ pieza }) => pieza.id === pieceId);
  const chosen = pieces[position];
  // An unknown id gives position -1 and so no piece. The same state object comes back, with the
  // current piece still in front.
  if (!chosen) return state;
  // With A, B and C in the joined list and B chosen, the saved pieces become A and C and the
  // position is 1, the place B came from. These two fields are set here because withPieceInFront
  // leaves them alone.
  return {
    ...withPieceInFront(state, chosen),
    savedPieces: pieces.filter((piece) => piece !== chosen),
    activePiecePosition: position,
  };
}

/** The quotation with the choices of a saved piece, and the hardware that it was made with. */
export function withPieceInFront(state: QuoteState, piece: SavedPieceData): QuoteState {
  const options = optionsOfPiece(piece, state);
  // The scope is computed from the options of this piece, not from the state, which still
  // describes the one before; otherwise the piece's hardware would be filed under a foreign
  // configuration. Pieces left behind while switching products belong to the former piece and are
  // dropped.
  return {
    ...state,
    ...options,
    horizontalProfilesConfirmed: true,
    activePieceId: piece.pieza.id,
    activePieceBefore: piece,
    herrajesEditados: piece.herrajes,
    herrajesEditadosScope: hardwareConfigurationKey(options),
    leftPieces: [],
  };
}

/**
 * A piece's own id wins, then the line named by its bundle, then the source of a snapshot, where
 * the bundle's snapshot goes before the loose one.
 */
type OwnLine = Pick<QuotePiece, 'customLineBundle' | 'customLineSnapshot'> & { customLineId?: string | null };

/** Older pieces name their line only in what was calculated by it. */
export const customLineIdOf = ({ customLineId, customLineBundle, customLineSnapshot }: OwnLine): string | null =>
  customLineId ?? customLineBundle?.lineId ?? (customLineBundle?.snapshot ?? customLineSnapshot)?.sourceId ?? null;

/** The lines of all pieces. */
export const customLineIdsOf = ({ customLineId, savedPieces }: QuoteState): string[] =>
  [customLineId, ...savedPieces.map(({ pieza }) => customLineIdOf(pieza))].filter((id) => id !== null);

/**
 * All choices of a stored piece. Where an older one is silent, what the app did when it was stored holds. How planks are
 * charged nobody chose for a piece without any: the next one of the quotation would be charged so.
 */
export function optionsOfPiece(
  { pieza, costoMosquitero }: Pick<SavedPieceData, 'pieza' | 'costoMosquitero'>,
  state: Pick<QuoteState, 'lineCategory' | 'colorAluminio' | 'panelFillChargeMethod'>,
): PieceChoices {
  const bundle = pieza.customLineBundle;
  const line = bundle?.snapshot ?? pieza.customLineSnapshot;
  // The finishes recorded with the line stand in for two missing fields: the first gives the
  // general finish, and the whole list becomes a record by profile, so p1 with finish f2 turns
  // into { p1: 'f2' }.
  const finishes = line?.selectedProfileFinishes ?? [];
  // Choices without a value are written as null rather than left out, because the result is spread
  // over the quotation and an omitted field would keep the value of the previous piece. An older
  // piece without a screen count gets 1 if its screens cost anything, else 0.
  return {
    producto: pieza.producto,
    linea: pieza.linea,
    lineCategory: pieza.lineCategory ?? state.lineCategory,
    pulgadas: pieza.pulgadas,
    hojas: leavesOf(pieza),
    banoConfig: pieza.banoConfig,
    ancho: pieza.ancho,
    alto: pieza.alto,
    cantidad: clampEqualPieces(pieza.cantidad),
    openingId: pieza.openingId ?? null,
    openingReference: normalizeOpeningReference(pieza.openingReference),

    customLineId: customLineIdOf(pieza),
    customVariantId: pieza.customVariantId ?? bundle?.variantId ?? line?.selectedVariantId ?? null,
    customFinishId: pieza.customFinishId ?? finishes[0]?.finishId ?? null,
    customGridEnabled: pieza.customGridEnabled ?? Boolean(pieza.gridPerSheet),
    customGridTemplateId: pieza.customGridTemplateId ?? line?.selectedGridTemplateId ?? null,
    customProfileFinishSelections:
      pieza.customProfileFinishSelections ??
      Object.fromEntries(finishes.map(({ profileId, finishId }) => [profileId, finishId])),

    tipoVidrio: pieza.tipoVidrio,
    espesorVidrio: pieza.espesorVidrio ?? 6,
    esmerilado: pieza.esmerilado,
    templado: pieza.templado,
    templadoSupplyMode: pieza.templadoSupplyMode ?? null,
    laminado: pieza.laminado,
    laminadoConfig: pieza.laminadoConfig ?? null,
    insulado: pieza.insulado,
    insulatedGlassConfig: pieza.insulatedGlassConfig ?? null,
    panelFillType: pieza.panelFillType ?? (pieza.producto === 'cancel_bano' ? 'plastico' : 'vidrio'),
    panelFillColor: pieza.panelFillColor ?? 'blanco',
    panelFillChargeMethod: isDuelaFill(pieza.panelFillType)
      ? (pieza.panelFillChargeMethod ?? 'linear')
      : state.panelFillChargeMethod,

    colorAluminio: pieza.colorAluminio ?? state.colorAluminio,
    gridProfileColor: pieza.gridProfileColor ?? null,
    mosquiteroCantidad: pieza.mosquiteroCantidad ?? (costoMosquitero > 0 ? 1 : 0),
    doorAccessories: normalizeDoorAccessories(pieza.doorAccessories),
    puertaModulacion: pieza.puertaModulacion ?? 'puro_vidrio',
    cantidadDuelas: pieza.cantidadDuelas ?? 0,
    dosHojasConfig: pieza.dosHojasConfig ?? 'fija_corrediza',
    windowOpening: pieza.windowOpening ?? 'abatible',
    horizontalProfiles: pieza.horizontalProfiles ?? getDefaultHorizontalProfiles(pieza.pulgadas, pieza.producto),
    compositeConfig: pieza.compositeConfig ?? null,
    gridConfig: pieza.gridConfig ?? null,
    gridSystem1400: pieza.gridSystem1400 ?? null,
    gridSections: pieza.gridSections ?? null,
    gridPerSheet: pieza.gridPerSheet ?? null,
  };
}
