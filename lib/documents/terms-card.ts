import { formatMoney } from '@/lib/localization/region';
import { agreedDeposit } from '@/lib/quote/deposit';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { html, type Html } from './html';
import type { PdfData } from './types';

type Terms = Pick<PdfData, 'pdfCondiciones' | 'anticipoPorcentaje' | 'anticipoMonto' | 'regionalConfig'>;

/** The workshop's terms, or the app's own, with the deposit that was agreed; `more` stays on their page. */
export function termsCard(terms: Terms, more?: Html): Html {
  const written = terms.pdfCondiciones || DEFAULT_SETTINGS.pdfCondiciones;
  return html`<section class="card terms">
    <h2>Terminos y Condiciones</h2>
    <div class="as-typed">${written.replace(USUAL_DEPOSIT, () => depositSentence(terms))}</div>
    ${more}
  </section>`;
}

/** As the app's own terms say it. What a workshop wrote in other words is its own matter. */
const USUAL_DEPOSIT = 'Anticipo del 70% antes de la produccion';

function depositSentence({ regionalConfig, ...deposit }: Terms): string {
  const { anticipoMonto, anticipoPorcentaje } = agreedDeposit(deposit);
  if (!anticipoMonto && !anticipoPorcentaje) return 'Sin anticipo';
  const agreed = anticipoMonto ? `de ${formatMoney(anticipoMonto, regionalConfig)}` : `del ${anticipoPorcentaje}%`;
  return `Anticipo ${agreed} antes de la produccion`;
}
