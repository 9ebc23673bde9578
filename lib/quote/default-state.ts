/*
 * Builds the complete record that a new quotation begins with: a two-leaf sliding window without
 * measures, colour extras, grid or saved pieces. Nested records and lists are made anew during the
 * call, and the door accessories come from a helper that does the same.
 */
import type { DoorAccessories } from '@/lib/engine/types';
import { DEFAULT_HORIZONTAL_PROFILES_2PULG } from '@/lib/settings/profiles';
import type { QuoteState } from './types';

/** What a new quotation starts with. Every call gives a record of its own, so that no quotation changes another. */
export function createDefaultQuoteState(): QuoteState {
  // Product, line, inches, leaves and the bath, two-leaf and opening configurations are also parts
  // of the key that edited hardware is stored under, so another value here gives new quotations
  // another key. The default profiles are spread because the imported constant is one object for
  // the whole program.
  return {
    cliente: { nombre: '', telefono: '', direccion: '', proyecto: '', notas: '' },
    projectId: null,
    openingId: null,
    openingReference: null,
    producto: 'ventana_corrediza',
    linea: 'linea_nacional',
    lineCategory: 'nacional',
    customLineId: null,
    customVariantId: null,
    customFinishId: null,
    customGridEnabled: true,
    customGridTemplateId: null,
    customProfileFinishSelections: {},
    pulgadas: '2_pulgadas',
    hojas: 2,
    banoConfig: 'fijo_corredizo',
    ancho: 0,
    alto: 0,
    cantidad: 1,
    mosquiteroCantidad: 0,
    tipoVidrio: 'claro',
    panelFillType: 'vidrio',
    panelFillColor: 'blanco',
    panelFillChargeMethod: 'linear',
    espesorVidrio: 6,
    esmerilado: false,
    templado: false,
    laminado: false,
    laminadoConfig: null,
    insulado: false,
    templadoSupplyMode: null,
    insulatedGlassConfig: null,
    colorAluminio: 'natural',
    gridProfileColor: null,
    doorAccessories: noDoorAccessories(),
    ivaActivo: false,
    puertaModulacion: 'puro_vidrio',
    cantidadDuelas: 0,
    dosHojasConfig: 'fija_corrediza',
    windowOpening: 'abatible',
    horizontalProfiles: { ...DEFAULT_HORIZONTAL_PROFILES_2PULG },
    horizontalProfilesConfirmed: false,
    compositeConfig: null,
    gridConfig: null,
    gridSystem1400: null,
    gridSections: null,
    gridPerSheet: null,
    savedPieces: [],
    activePieceId: null,
    activePiecePosition: null,
    quoteEditing: null,
    herrajesEditados: [],
    herrajesEditadosScope: null,
  };
}

function noDoorAccessories(): DoorAccessories {
  // Spreading copies these plain values into a separate record for each kind of bar. A placements
  // list held here would be shared by both, so each kind writes its own.
  const noBars = { enabled: false, barQuantity: 0, unitPricePerBar: 0 };
  return {
    solera: { ...noBars, finishId: 'aluminio_brillante', placements: [] },
    adaptador: { ...noBars, finishId: 'blanco', placements: [] },
    handles: [],
    internalFrames: [],
  };
}
