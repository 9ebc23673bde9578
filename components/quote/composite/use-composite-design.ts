/*
 * Holds the choices of the composite design step and derives from them the piece to draw, the
 * rails to confirm and the message that blocks the way on. Type, measures and sliding choices are
 * local state, and the piece is worked out anew from them on each render. Nothing reaches the
 * quotation until `handleContinue` copies the derived piece into it and opens the next route.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { useEditing } from '@/components/quote/measures/use-editing';
import { RAILS, useRailChoice, type RailChoice } from '@/components/quote/measures/use-rail-choice';
import { missingLine } from '@/components/ui/missing-line';
import type { CompositeKind } from '@/lib/engine/composite';
import { uiText } from '@/lib/localization/ui-text';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import {
  COMPOSITE_DESIGN_TYPES,
  compositePiece,
  filledSide,
  missingSize,
  type CompositeMeasures,
  type SlidingChoices,
} from '@/lib/quote-design/composite-design';
import { panelsFillOpening, sizeLabels } from './fixed-panel-texts';

const NO_MEASURES: CompositeMeasures = {
  width: null,
  height: null,
  altoFijo: null,
  altoFijoInferior: null,
  anchoFijo: null,
};

/**
 * The sliding choices before the user touches anything; with 2 leaves on this line,
 * `twoLeafConfig` counts from the start.
 */
const FIRST_SLIDING: SlidingChoices = {
  line: 'linea_nacional',
  inches: '3_pulgadas',
  leaves: 2,
  twoLeafConfig: 'fija_corrediza',
};

/** What the composite design step holds; the quotation gets it when the user goes on. */
export function useCompositeDesign() {
  const router = useRouter();
  const quote = useQuote();
  const [editing, reportEditing] = useEditing();
  const [type, setType] = useState<CompositeKind | null>(null);
  const [measures, setMeasures] = useState(NO_MEASURES);
  const [sliding, setSliding] = useState(FIRST_SLIDING);
  const heldRails = useRailChoice(quote.state.pulgadas, quote.state.producto);

  // Undefined until a type is chosen. The piece is derived even then, so `draft` exists from the
  // first render.
  const design = COMPOSITE_DESIGN_TYPES.find((option) => option.type === type);
  const piece = compositePiece(design, measures, sliding, heldRails.profiles);
  // Confirmations and actions come from the held rails, but inches, product and profiles from the
  // derived piece, because the quotation still has its earlier values while this step is open.
  const rails: RailChoice = {
    ...heldRails,
    inches: piece.pulgadas,
    product: piece.producto,
    profiles: piece.horizontalProfiles,
  };
  // Other lines have no rails to confirm: `rails` is then null, the blocker counts each rail as
  // answered, and no profiles are written to the quotation.
  const asksForRails = piece.linea === 'linea_nacional';
  const fullSide = piece.compositeConfig && filledSide(piece.compositeConfig);

  const missing = design && missingSize(design, measures);
  // One message at a time: first the missing type, then the missing size together with unconfirmed
  // rails, and last the panels that leave no room. The panels are looked at only once
  // `missingLine` has nothing to report.
  const blocker = design
    ? (missingLine([
        ...(missing ? [[sizeLabels(design)[missing], false] as const] : []),
        ...RAILS.map(({ position, label }) => [label, !asksForRails || rails.confirmed[position]] as const),
      ]) ??
      (fullSide && panelsFillOpening(design, fullSide)))
    : uiText('Selecciona el tipo de diseño compuesto');

  // Doesn't look at `blocker` itself, so the caller has to hold it back while there is one.
  const handleContinue = () => {
    quote.setProducto(piece.producto);
    quote.setLinea(piece.linea);
    quote.setPulgadas(piece.pulgadas);
    quote.setHojas(piece.hojas);
    if (design?.isWindow) quote.setDosHojasConfig(piece.dosHojasConfig);
    quote.setMedidas(piece.ancho, piece.alto);
    // After product and line, which take the confirmation of the rails away.
    if (asksForRails) quote.setHorizontalProfiles(piece.horizontalProfiles);
    quote.setCompositeConfig(piece.compositeConfig);
    router.push(nextQuoteRoute('composite', quote.state));
  };

  return {
    design,
    // Another type keeps the measures and the sliding choices but takes back the confirmation of
    // the rails.
    chooseType: (chosen: CompositeKind) => {
      setType(chosen);
      heldRails.askAgain();
    },
    measures,
    setMeasure: (name: keyof CompositeMeasures, length: number | null) =>
      setMeasures((held) => ({ ...held, [name]: length })),
    /** The side of the opening that the fixed panels fill. */
    fullSide,
    editing,
    reportEditing,
    sliding: { ...sliding, leaves: piece.hojas },
    // A new line or width needs the rails confirmed again; a change of leaves or arrangement alone
    // leaves the confirmation standing.
    changeSliding: (change: Partial<SlidingChoices>) => {
      setSliding((held) => ({ ...held, ...change }));
      if (change.line || change.inches) heldRails.askAgain();
    },
    rails: asksForRails ? rails : null,
    draft: piece,
    /** What keeps the step from going on. */
    blocker,
    handleContinue,
  };
}
