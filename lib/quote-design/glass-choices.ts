import type { InsulatedGlassConfig, TemperedSupplyMode } from '@/lib/engine/piece-choices';
import type { GlassType } from '@/lib/engine/types';
import type { QuoteState } from '@/lib/quote/types';

export type InsulatedSupplyMode = NonNullable<InsulatedGlassConfig['supplyMode']>;

/** The glass as the fill step holds it until it is confirmed. Thicknesses are millimetres. */
export interface GlassChoices {
  /** Of insulated glass: the exterior pane. */
  tone: GlassType;
  thickness: number;
  frosted: boolean;
  /** Of insulated glass: whether one of its panes is. */
  tempered: boolean;
  temperedSupply: TemperedSupplyMode | null;
  laminated: boolean;
  insulated: boolean;
  insulatedSupply: InsulatedSupplyMode | null;
  exteriorTempered: boolean;
  interiorTone: GlassType;
  interiorThickness: number;
  interiorTempered: boolean;
  /** Until the interior pane is chosen itself, it follows the exterior one. */
  interiorDiffers: boolean;
}

export function glassChoicesOf(quote: QuoteState): GlassChoices {
  const { exterior, interior, supplyMode } = quote.insulatedGlassConfig ?? {};
  const thickness = quote.espesorVidrio || 6;
  const exteriorTempered = exterior?.templado ?? quote.templado;
  const interiorTempered = interior?.templado ?? quote.templado;
  return {
    tone: quote.tipoVidrio,
    thickness,
    frosted: quote.esmerilado,
    // Laminated glass is stored as not tempered, also around a tempered pane.
    tempered: quote.templado || exteriorTempered || interiorTempered,
    temperedSupply: quote.templadoSupplyMode,
    laminated: quote.laminado,
    insulated: quote.insulado,
    insulatedSupply: supplyMode ?? null,
    exteriorTempered,
    interiorTone: interior?.glassType ?? quote.tipoVidrio,
    interiorThickness: interior?.thicknessMm ?? thickness,
    interiorTempered,
    interiorDiffers: interior?.glassType !== exterior?.glassType || interior?.thicknessMm !== exterior?.thicknessMm,
  };
}

export function chooseTone(glass: GlassChoices, tone: GlassType): GlassChoices {
  return { ...glass, tone, interiorTone: glass.interiorDiffers ? glass.interiorTone : tone };
}

export function chooseThickness(glass: GlassChoices, thickness: number): GlassChoices {
  return { ...glass, thickness, interiorThickness: glass.interiorDiffers ? glass.interiorThickness : thickness };
}

export function chooseInterior(
  glass: GlassChoices,
  pane: Partial<Pick<GlassChoices, 'interiorTone' | 'interiorThickness'>>,
): GlassChoices {
  return { ...glass, ...pane, interiorDiffers: true };
}

/** How it is supplied is asked anew each time: it decides what the inventory reserves. */
export function switchTempered(glass: GlassChoices, tempered: boolean): GlassChoices {
  return { ...glass, tempered, temperedSupply: tempered ? glass.temperedSupply : null };
}

/**
 * Tempering moves from the piece to both panes, and back when one of them has it. Who switched insulation off by mistake
 * finds the panes as they were.
 */
export function switchInsulated(glass: GlassChoices, insulated: boolean): GlassChoices {
  const { tempered, exteriorTempered, interiorTempered } = glass;
  const isOnePaneTempered = exteriorTempered || interiorTempered;
  if (!insulated) return { ...glass, insulated, insulatedSupply: null, tempered: isOnePaneTempered };
  const panes = tempered === isOnePaneTempered ? {} : { exteriorTempered: tempered, interiorTempered: tempered };
  return { ...glass, insulated, temperedSupply: null, ...panes };
}

export function temperPanes(
  glass: GlassChoices,
  panes: Partial<Pick<GlassChoices, 'exteriorTempered' | 'interiorTempered'>>,
): GlassChoices {
  const next = { ...glass, ...panes };
  return { ...next, tempered: next.exteriorTempered || next.interiorTempered };
}

/** The process whose supply is still to be chosen. Laminated glass is bought with its layers tempered. */
export function missingSupply(glass: GlassChoices): 'templado' | 'insulado' | null {
  if (glass.insulated) return glass.insulatedSupply ? null : 'insulado';
  return glass.tempered && !glass.laminated && !glass.temperedSupply ? 'templado' : null;
}

/** The two panes as the quotation holds them: also for who goes back before it is known how they are supplied. */
export function insulatedPanes(glass: GlassChoices): InsulatedGlassConfig | null {
  if (!glass.insulated) return null;
  return {
    supplyMode: glass.insulatedSupply,
    exterior: { glassType: glass.tone, thicknessMm: glass.thickness, templado: glass.exteriorTempered },
    interior: {
      glassType: glass.interiorTone,
      thicknessMm: glass.interiorThickness,
      templado: glass.interiorTempered,
    },
  };
}
