import { normalizeDoorAccessories } from '@/lib/engine/door-accessories';
import { clampEqualPieces } from '@/lib/engine/equal-pieces';
import type { DoorAccessories, HardwareLine, HorizontalProfiles } from '@/lib/engine/types';
import type { OpeningReference } from '@/lib/projects/types';
import { sameJson } from '@/lib/records/same-json';
import { withProduct, type ProductChoice } from './choose-product';
import type { ContractExtras } from './contract';
import { createDefaultQuoteState } from './default-state';
import { beginEditingSavedPieceState } from './edit-piece';
import { takeUpPiece, takeUpVariant } from './left-pieces';
import { beginCustomLineQuoteState, prepareNextPieceState } from './next-piece';
import { beginProjectOpeningQuoteState, continueProjectOpeningQuoteState } from './opening-quote';
import { NO_PANELS_AND_GRID } from './panels-and-grid';
import { duplicateSavedPieceState, removeSavedPieceFromState } from './pieces';
import type { Quotation } from './quotation';
import { beginAddingQuotationPieceState, beginEditingQuotationPieceState } from './reopen-quotation';
import { withPriceOfToday } from './sold-form';
import type { CommercialTerms, LastSaved, LeftPiece, QuoteState, SavedPieceData } from './types';

/** Takes the latest state to the next. Where nothing changes it answers the very same record. */
export type QuoteStep = (state: QuoteState) => QuoteState;

/**
 * Everything that may change the quotation under construction. `apply` runs the steps one after another, each on the
 * state that the one before it left.
 */
export function createQuoteActions(apply: (step: QuoteStep) => void) {
  const set = (changes: Partial<QuoteState>) => apply((state) => withChanges(state, changes));
  /** Computed before it is queued: a damaged record fails its caller, not the screens. */
  const replace = (next: QuoteState) => apply(() => next);

  /** A setter of one choice. */
  const setterOf =
    <Field extends keyof QuoteState>(field: Field) =>
    (value: QuoteState[Field]) =>
      set({ [field]: value });

  return {
    /** Starts a new quotation. */
    reset: () => replace(createDefaultQuoteState()),
    /**
     * Goes on with a quotation that was stored unfinished. In memory stands an empty one, or the same one with the photos
     * of its contract, which no record holds. It keeps that one's identity, and its record with it.
     */
    continueUnfinished: (unfinished: QuoteState) =>
      apply(({ identity, contract: { projectPhotos } }) => ({
        ...unfinished,
        identity,
        contract: { ...unfinished.contract, projectPhotos },
      })),
    setCliente: setterOf('cliente'),
    setProjectId: setterOf('projectId'),

    // The line and product of the piece. The rails that were confirmed belong to the earlier choice.
    takeUpPiece: (isWanted: (piece: LeftPiece) => boolean) => apply((state) => takeUpPiece(state, isWanted)),
    chooseProduct: (choice: ProductChoice) => apply((state) => withProduct(state, choice)),
    beginCustomLineQuote: (customLineId: string) => apply((state) => beginCustomLineQuoteState(state, customLineId)),
    setLineCategory: setterOf('lineCategory'),
    setLinea: (linea: QuoteState['linea']) => set({ linea, horizontalProfilesConfirmed: false }),
    setProducto: (producto: QuoteState['producto']) =>
      set({ producto, windowOpening: 'abatible', horizontalProfilesConfirmed: false }),
    setPulgadas: (pulgadas: QuoteState['pulgadas']) => set({ pulgadas, horizontalProfilesConfirmed: false }),

    // Measures.
    setHojas: setterOf('hojas'),
    setBanoConfig: setterOf('banoConfig'),
    setMedidas: (ancho: number, alto: number) => set({ ancho, alto }),
    setCantidad: (cantidad: number) => set({ cantidad: clampEqualPieces(cantidad) }),
    setDosHojasConfig: setterOf('dosHojasConfig'),
    setWindowOpening: setterOf('windowOpening'),
    setHorizontalProfiles: (horizontalProfiles: HorizontalProfiles) =>
      set({ horizontalProfiles, horizontalProfilesConfirmed: true }),
    setCompositeConfig: setterOf('compositeConfig'),
    setPuertaModulacion: setterOf('puertaModulacion'),
    setCantidadDuelas: setterOf('cantidadDuelas'),

    // A custom line. Variants, finishes and grids are those of one line, and most of them of one variant.
    setCustomLineId: (customLineId: string | null) =>
      apply((state) =>
        customLineId === state.customLineId
          ? state
          : { ...state, ...NO_VARIANT_CHOICES, customLineId, customVariantId: null },
      ),
    setCustomVariantId: (customVariantId: string | null) =>
      apply((state) =>
        customVariantId === state.customVariantId ? state : { ...state, ...NO_VARIANT_CHOICES, customVariantId },
      ),
    takeUpVariant: (customVariantId: string | null) => apply((state) => takeUpVariant(state, customVariantId)),
    setCustomFinishId: setterOf('customFinishId'),
    setCustomProfileFinishSelections: setterOf('customProfileFinishSelections'),
    setCustomGridEnabled: setterOf('customGridEnabled'),
    setCustomGridTemplateId: setterOf('customGridTemplateId'),
    setCustomGridSelection: (customGridEnabled: boolean, customGridTemplateId: string | null) =>
      set({ customGridEnabled, customGridTemplateId }),

    // Finish, grid, glass and accessories.
    setColorAluminio: setterOf('colorAluminio'),
    setGridProfileColor: setterOf('gridProfileColor'),
    setGridConfig: setterOf('gridConfig'),
    setGridSystem1400: setterOf('gridSystem1400'),
    setGridSections: setterOf('gridSections'),
    setGridPerSheet: setterOf('gridPerSheet'),
    dropPanelsAndGrid: () => set(NO_PANELS_AND_GRID),
    setVidrio: (
      tipoVidrio: QuoteState['tipoVidrio'],
      espesorVidrio: number,
      esmerilado: boolean,
      templado: boolean,
      laminado: boolean,
      insulado: boolean,
      laminadoConfig?: QuoteState['laminadoConfig'],
      templadoSupplyMode?: QuoteState['templadoSupplyMode'],
      insulatedGlassConfig?: QuoteState['insulatedGlassConfig'],
    ) =>
      set({
        tipoVidrio,
        espesorVidrio,
        esmerilado,
        templado,
        laminado,
        insulado,
        laminadoConfig: (laminado && laminadoConfig) || null,
        templadoSupplyMode: (templado && templadoSupplyMode) || null,
        insulatedGlassConfig: (insulado && insulatedGlassConfig) || null,
      }),
    setPanelFill: (panelFillType: QuoteState['panelFillType'], panelFillColor: string) =>
      set({ panelFillType, panelFillColor }),
    setDoorAccessories: (doorAccessories: DoorAccessories) =>
      set({ doorAccessories: normalizeDoorAccessories(doorAccessories) }),

    // The summary's choices.
    /** For whatever is made for the opening: a product that is chosen again has as many. */
    setMosquiteroCantidad: (count: number) => {
      const mosquiteroCantidad = Number.isFinite(count) ? Math.max(0, Math.floor(count)) : 0;
      apply((state) => {
        const leftPieces = state.leftPieces.map((left) => ({ ...left, mosquiteroCantidad }));
        return withChanges(state, { mosquiteroCantidad, leftPieces });
      });
    },
    setLastSaved: (saved: LastSaved) => set(saved),
    changeTerms: (changes: Partial<CommercialTerms>) =>
      apply((state) => ({ ...state, terms: { ...state.terms, ...changes } })),
    /** Photos arrive when the contract has changed already, or even when another client's quotation has begun. */
    changeContract: (identity: QuoteState['identity'], change: (held: ContractExtras) => ContractExtras) =>
      apply((state) => (state.identity === identity ? { ...state, contract: change(state.contract) } : state)),
    setPanelFillChargeMethod: setterOf('panelFillChargeMethod'),
    setIva: setterOf('ivaActivo'),
    /** The list and the configuration that it belongs to, always together. */
    setHerrajesEditados: (herrajesEditados: HardwareLine[], herrajesEditadosScope: string) =>
      set({ herrajesEditados, herrajesEditadosScope }),

    // The pieces of the quotation.
    savePieceData: (piece: SavedPieceData) =>
      apply((state) => ({ ...state, savedPieces: [...state.savedPieces, piece] })),
    removeSavedPiece: (pieceId: string) => apply((state) => removeSavedPieceFromState(state, pieceId)),
    beginEditingSavedPiece: (pieceId: string, current: SavedPieceData) =>
      apply((state) => beginEditingSavedPieceState(state, pieceId, current)),
    takePriceOfToday: () => apply(withPriceOfToday),
    duplicateSavedPiece: (pieceId: string, current: SavedPieceData) =>
      apply((state) => duplicateSavedPieceState(state, pieceId, current)),
    commitPieceAndReset: (current: SavedPieceData) => apply((state) => prepareNextPieceState(state, current)),

    // Quotations of the history and openings of the projects.
    beginEditingQuotationPiece: (quotation: Quotation, mode: string, pieceId: string) =>
      replace(beginEditingQuotationPieceState(quotation, mode, pieceId)),
    beginAddingQuotationPiece: (quotation: Quotation) => replace(beginAddingQuotationPieceState(quotation)),
    beginProjectOpeningQuote: (reference: OpeningReference) => replace(beginProjectOpeningQuoteState(reference)),
    continueProjectOpeningQuote: (reference: OpeningReference) =>
      apply((state) => continueProjectOpeningQuoteState(state, reference)),
  };
}

export type QuoteActions = ReturnType<typeof createQuoteActions>;

const NO_VARIANT_CHOICES = {
  customFinishId: null,
  customGridTemplateId: null,
  customGridEnabled: true,
  customProfileFinishSelections: {},
} satisfies Partial<QuoteState>;

/** The same record where nothing changes: an effect that sets what it reads comes to rest. */
function withChanges(state: QuoteState, changes: Partial<QuoteState>): QuoteState {
  const next = { ...state, ...changes };
  const isChanged = (field: keyof QuoteState) => !sameJson(state[field], next[field]);
  return (Object.keys(changes) as (keyof QuoteState)[]).some(isChanged) ? next : state;
}
