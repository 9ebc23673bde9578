import { formatMoney } from '@/lib/localization/region';
import { runtimeTextIn } from '@/lib/localization/runtime';
import { SUPPORTED_LANGUAGES } from '@/lib/localization/translator';
import type { AppLanguage } from '@/lib/localization/types';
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
    <div class="as-typed">${withAgreedDeposit(written, terms)}</div>
    ${more}
  </section>`;
}

/**
 * The app's own words on the deposit, in whichever language the workshop took them over. What it wrote otherwise is its
 * own matter.
 */
function withAgreedDeposit(written: string, terms: Terms): string {
  for (const language of SUPPORTED_LANGUAGES) {
    const usual = sentenceIn(language, '2.- Anticipo del 70% antes de la produccion');
    if (written.includes(usual)) return written.replace(usual, () => depositSentence(usual, language, terms));
  }
  return written;
}

/** The terms are translated line by line; a workshop may have numbered its own otherwise. */
const sentenceIn = (language: AppLanguage, line: string) => runtimeTextIn(language, line).replace('2.- ', '');

function depositSentence(usual: string, language: AppLanguage, { regionalConfig, ...deposit }: Terms): string {
  const { anticipoMonto, anticipoPorcentaje } = agreedDeposit(deposit);
  if (!anticipoMonto && !anticipoPorcentaje) return sentenceIn(language, '2.- Sin anticipo');
  if (!anticipoMonto) return usual.replace('70%', `${anticipoPorcentaje}%`);
  // In Spanish a percentage takes an article, an amount none.
  return usual.replace('del 70%', 'de 70%').replace('70%', () => formatMoney(anticipoMonto, regionalConfig));
}
