/*
 * Keeps the choice, the measures and the tax switch of a quick estimate and derives the prices
 * from them while rendering. The estimate exists only once both measures are given; until then the
 * prices are 0 and sharing does nothing. The inputs, the result card and the shared message all
 * read from this one object, so they show the same figures.
 */
import { useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useFormats } from '@/components/ui/use-formats';
import { calcPrecioConIva } from '@/lib/engine/final-price';
import { calcCotizacionRapida } from '@/lib/engine/quick-price';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { sharing } from '@/lib/platform/share';
import { FIRST_CHOICE, withChanges, type QuickChoice } from './quick-choices';
import { quickQuoteText } from './quick-quote-text';

/** The estimate of one piece. Nothing of it is stored, and the quotation under construction doesn't hear of it. */
export function useQuickQuote() {
  const { settings } = useApp();
  const { t } = useLocalization();
  const { money, measure } = useFormats();
  const [choice, setChoice] = useState(FIRST_CHOICE);
  const [width, setWidth] = useState<number | null>(null);
  const [height, setHeight] = useState<number | null>(null);
  const [taxed, setTaxed] = useState(false);

  const estimate = useMemo(() => {
    // Null and 0 both count as not yet measured.
    if (!width || !height) return null;
    const { product, line, inches, leaves, bathConfig, glass } = choice;
    // A bath is reckoned with two leaves whatever the choice holds: a national window of 4 that is
    // switched to a bath keeps 4 in the choice, but 2 goes into the calculation.
    const counted = product === 'cancel_bano' ? 2 : leaves;
    return calcCotizacionRapida(width, height, counted, product, line, inches, glass, bathConfig, settings);
  }, [width, height, choice, settings]);
  const taxedPrice = estimate ? calcPrecioConIva(estimate.precioRecomendado, settings.porcentajeIva) : 0;
  // The final price rests on the recommended one, never on the minimum.
  const price = taxed ? taxedPrice : (estimate?.precioRecomendado ?? 0);

  const share = async () => {
    if (!width || !height) return;
    const text = quickQuoteText({ choice, width: measure(width), height: measure(height), price: money(price), taxed });
    try {
      await sharing.shareText(text, { title: uiText('Compartir cotización rápida') });
    } catch {
      alerts.show(t('common.error'), uiText('No se pudo abrir el menú para compartir.'));
    }
  };

  return {
    choice,
    // Builds on the held choice, so two changes in a row don't undo each other.
    change: (changes: Partial<QuickChoice>) => setChoice((held) => withChanges(held, changes)),
    size: { width, height, setWidth, setHeight },
    estimate,
    taxed,
    setTaxed,
    taxedPrice,
    price,
    share,
  };
}

export type QuickQuote = ReturnType<typeof useQuickQuote>;
