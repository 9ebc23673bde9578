import { useRouter } from 'expo-router';
import { useState } from 'react';
import { useQuote } from '@/components/providers/quote-provider';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { nextQuoteRoute } from '@/lib/quote/edit-route';
import { lineConfigurations, startingConfiguration } from './line-configurations';
import { useEditing } from './use-editing';
import { useLineToMeasure } from './use-line-to-measure';
import { useOpeningSize } from './use-opening-size';

/** What the measures step of a custom line holds; the quotation gets it when the user leaves it. */
export function useCustomMeasures() {
  const router = useRouter();
  const quote = useQuote();
  const { state } = quote;
  const { loading, line } = useLineToMeasure(state.customLineId);
  const [editing, reportEditing] = useEditing();
  const size = useOpeningSize();
  const [chosen, choose] = useState<string | null>(null);

  const configurations = lineConfigurations(line);
  const configuration =
    configurations.find(({ key }) => key === chosen) ?? startingConfiguration(configurations, state);

  const width = size.width ?? 0;
  const height = size.height ?? 0;
  const leaves = configuration?.leaves ?? state.hojas;
  const variantId = configuration?.variantId ?? null;
  // A piece that is only measured anew keeps its finish and its grid. A new one has no variant yet.
  const keepsDesign = variantId === state.customVariantId;

  /** An earlier line may offer none at all. */
  const lacksConfiguration = !configuration && (line.customLine !== null || configurations.length > 0);

  /** On both ways out. */
  const keep = () => {
    if (!(width > 0 && height > 0)) return;
    quote.setMedidas(width, height);
    if (lacksConfiguration) return;
    // The number that a line starts with nobody chose.
    if (chosen !== null) quote.setHojas(leaves);
    quote.takeUpVariant(variantId);
  };

  const handleContinue = () => {
    if (!(width > 0 && height > 0)) {
      alerts.show(uiText('Medidas incompletas'), uiText('Ingresa base y altura mayores a cero.'));
      return;
    }
    if (lacksConfiguration) {
      const message = uiText('Selecciona una apertura y modulación para esta pieza.');
      alerts.show(uiText('Configuración incompleta'), message);
      return;
    }
    keep();
    quote.setHojas(leaves);
    router.push(nextQuoteRoute('customMeasures', state));
  };

  return {
    loading,
    line,
    editing,
    reportEditing,
    size,
    configurations,
    configuration,
    choose,
    draft: { ancho: width, alto: height, hojas: leaves },
    draftCustomVariantId: variantId ?? '',
    draftCustomGridEnabled: keepsDesign ? undefined : false,
    keep,
    handleContinue,
  };
}
