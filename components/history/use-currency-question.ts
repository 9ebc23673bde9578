import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { paidForQuotation, quotationCurrency } from '@/lib/finance/ledger';
import { normalizeRegionalConfig } from '@/lib/localization/region';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import type { Quotation } from '@/lib/quote/quotation';
import { readOperations } from './read-operations';

/**
 * The wizard counts in the currency of the settings, so a quotation that it saves again is in that one. Asks before a
 * reopened quotation changes its own, and refuses once the client has paid: pesos would be taken off a sum in dollars.
 */
export function useCurrencyQuestion() {
  const { settings } = useApp();
  const { t } = useLocalization();
  const askFirst = useAskFirst();
  const { currencyCode } = normalizeRegionalConfig(settings.regionalConfig);

  return async (quotation: Quotation, onAgree: () => void): Promise<void> => {
    const saved = quotationCurrency(quotation, currencyCode);
    if (saved === currencyCode) return onAgree();
    const operations = await readOperations(settings);
    if (!operations || paidForQuotation(operations, quotation.id) > 0) {
      const advice = uiText(
        'Sus abonos están en otra moneda que la configuración. Para editarla, elige en Configuración la moneda ',
      );
      alerts.show(uiText('Cotización con abonos'), `${advice}${saved}.`);
      return;
    }
    askFirst({
      title: uiText('La cotización cambiará de moneda'),
      message: [
        `${uiText('Moneda de la cotización: ')}${saved}`,
        `${uiText('Moneda de la configuración: ')}${currencyCode}`,
        uiText('Al guardarla quedará en la moneda de la configuración, con los mismos números: nada se convierte.'),
      ].join('\n'),
      button: t('common.continue'),
      harmless: true,
      onAgree,
    });
  };
}
