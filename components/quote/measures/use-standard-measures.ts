import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useQuote } from '@/components/providers/quote-provider';
import { missingLine } from '@/components/ui/missing-line';
import { normalizeHorizontalProfiles } from '@/lib/engine/cuts/horizontal-profiles';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { fixedLeafCount, needsSheetSelection } from '@/lib/quote/leaf-counts';
import {
  hasOpeningChoice,
  isNationalSlidingWindow,
  takesFixedPanels,
  twoLeafConfigOf,
} from '@/lib/quote/product-choices';
import { leavesNoWindow, panelsAreEntered, windowPanelsConfig, windowPanelsOf } from '@/lib/quote/window-panels';
import { panelsFillWindow, windowPanelLabels } from './panel-texts';
import { useEditing } from './use-editing';
import { useOpeningSize } from './use-opening-size';
import { RAILS, useRailChoice } from './use-rail-choice';

/** What the measures step of the standard lines holds; the quotation gets it when the user leaves it. */
export function useStandardMeasures() {
  const router = useRouter();
  const quote = useQuote();
  const { t } = useLocalization();
  const { state } = quote;
  const [editing, reportEditing] = useEditing();
  const size = useOpeningSize();
  const rails = useRailChoice(state.pulgadas, state.producto);
  const [chosenLeaves, setLeaves] = useState(state.hojas || 2);
  const [chosenTwoLeafConfig, setTwoLeafConfig] = useState(state.dosHojasConfig);
  const [chosenOpening, setOpening] = useState(state.windowOpening);
  const [panels, setPanels] = useState(() => windowPanelsOf(state.compositeConfig));

  const width = size.width ?? 0;
  const height = size.height ?? 0;
  const leaves = needsSheetSelection(state.producto) ? chosenLeaves : fixedLeafCount(state.producto);
  const twoLeafConfig = twoLeafConfigOf(state, leaves, chosenTwoLeafConfig);
  const offersPanels = takesFixedPanels(state, twoLeafConfig);
  const hasPanels = offersPanels && panels.on;
  const compositeConfig = hasPanels ? windowPanelsConfig(panels, width, height) : null;

  const railsReady = !isNationalSlidingWindow(state) || rails.ready;
  const panelLabels = windowPanelLabels(panels.kind);
  const blocker =
    missingLine([
      [t('quote.width'), width > 0],
      [t('quote.height'), height > 0],
      ...RAILS.map(({ position, label }) => [label, railsReady || rails.confirmed[position]] as const),
      [panelLabels.height, !hasPanels || panels.height],
      [panelLabels.lowerHeight, !hasPanels || panelsAreEntered(panels)],
    ]) ?? (hasPanels && leavesNoWindow(panels, height) ? panelsFillWindow() : null);

  /**
   * On both ways out, with what this product can't have: who goes back takes other inches for the same window, or leaves a
   * product that was tapped by mistake. The size stands there filled in then, and nobody looks at the rest.
   */
  const keep = () => {
    if (!(width > 0 && height > 0)) return;
    quote.setMedidas(width, height);
    quote.setHojas(chosenLeaves);
    quote.setDosHojasConfig(chosenTwoLeafConfig);
    quote.setWindowOpening(chosenOpening);
    if (!panels.on) quote.setCompositeConfig(null);
    else if (panelsAreEntered(panels)) quote.setCompositeConfig(windowPanelsConfig(panels, width, height));
  };

  const handleContinue = () => {
    // A last keystroke can arrive together with the press.
    if (blocker) {
      const missing = railsReady
        ? 'Ingresa medidas válidas.'
        : 'Selecciona el perfil inferior y el perfil superior de las hojas.';
      alerts.show(uiText('Configuración incompleta'), missing);
      return;
    }
    keep();
    quote.setHojas(leaves);
    quote.setDosHojasConfig(twoLeafConfig);
    quote.setWindowOpening(hasOpeningChoice(state) ? chosenOpening : 'abatible');
    quote.setCompositeConfig(compositeConfig);
    if (isNationalSlidingWindow(state)) {
      quote.setHorizontalProfiles(normalizeHorizontalProfiles(rails.profiles, state.pulgadas, state.producto));
    }
    // A new piece is given its grid later; an older saved one may hold it nowhere else.
    if (state.activePieceId === null) quote.setGridConfig(null);
    router.push(nextQuoteRoute('measures', state));
  };

  return {
    product: state,
    size,
    editing,
    reportEditing,
    leaves,
    setLeaves,
    twoLeafConfig,
    setTwoLeafConfig,
    chosenOpening,
    setOpening,
    rails,
    panels,
    offersPanels,
    changePanels: (changes: Partial<typeof panels>) => setPanels((held) => ({ ...held, ...changes })),
    draft: {
      ancho: width,
      alto: height,
      hojas: leaves,
      dosHojasConfig: twoLeafConfig,
      windowOpening: chosenOpening,
      horizontalProfiles: rails.profiles,
      compositeConfig,
    },
    /** What keeps the step from going on. */
    blocker,
    keep,
    handleContinue,
  };
}
