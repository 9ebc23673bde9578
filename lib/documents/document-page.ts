/*
 * Puts a document together as one HTML string. The cards and the footer return finished markup,
 * which a caller places in the content of documentPage; that adds the head, the styles and the
 * workshop's brand around it. Values pass through the html template, which escapes text on the
 * way.
 */
import type { Client } from '@/lib/quote/client';
import { DOCUMENT_STYLES } from './document-styles';
import { pdfLanguage, type DocumentPreferences } from './document-texts';
import { html, type Html } from './html';
import { quotationAluminumLabel } from './piece-labels';
import type { PdfData } from './types';

type Brand = Pick<PdfData, 'brandName' | 'brandSubtitle'>;

interface DocumentPageProps extends Brand, DocumentPreferences {
  title: string;
  /** As it is printed. */
  date: string;
  /** The workshop's picture as a data address. */
  logo?: string;
  /** What the document looks like beside the common look. */
  styles?: Html;
  /**
   * Must be Html: a plain string would be escaped and its tags printed as text.
   */
  content: Html;
}

export const BRAND_NAME = 'TOLVARINESCA ORBE';
const BRAND_SUBTITLE = 'Aluminio Residencial';

/** A whole document under the workshop's head. */
export function documentPage(props: DocumentPageProps): string {
  const { title, date, brandName, brandSubtitle, logo, styles, content } = props;
  // The document's own styles follow the common ones, so a rule of equal specificity wins there.
  const page = html`<!doctype html>
    <html lang="${pdfLanguage(props)}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <title>${title}</title>
        ${DOCUMENT_STYLES} ${styles}
      </head>
      <body>
        <header>
          ${logo ? html`<img class="logo" src="${logo}" alt="" />` : html`<div class="logo monogram">TV</div>`}
          <div class="brand">
            <div class="brand-name">${brandName || BRAND_NAME}</div>
            <div>${brandSubtitle || BRAND_SUBTITLE}</div>
          </div>
          <div class="date"><b>Fecha:</b><br />${date}</div>
        </header>
        <h1>${title}</h1>
        ${content}
      </body>
    </html>`;
  // From here on it is a plain string; put into another html template, its markup would be
  // escaped.
  return String(page);
}

/** For whom the document is. */
export function clientCard({ nombre, telefono, direccion, proyecto }: Client, more?: Html | null): Html {
  // An empty field prints a dash, and a null more adds nothing. The headings and labels are also
  // keys of FIXED_LABELS, matched as the whole text of an element, so one reworded only here would
  // no longer be translated.
  return html`<section class="card client">
    <h2>Datos del Cliente</h2>
    <div><b>Nombre:</b> ${nombre || '-'}</div>
    <div><b>Telefono:</b> ${telefono || '-'}</div>
    <div><b>Direccion:</b> ${direccion || '-'}</div>
    <div><b>Proyecto:</b> ${proyecto || '-'}</div>
    ${more}
  </section>`;
}

/** The finishes of all pieces. */
export const aluminumCard = (data: Pick<PdfData, 'piezas' | 'colorAluminio'>): Html =>
  html`<section class="card aluminum">
    <h2>Color Aluminio</h2>
    <b>${quotationAluminumLabel(data)}</b>
  </section>`;

/**
 * A blank brand falls back to the default name and line.
 */
export function documentFooter(generatedBy: string, { brandName, brandSubtitle }: Brand): Html {
  return html`<footer>
    ${generatedBy} <b>${brandName || 'Tolvarinesca ORBE'}</b> - ${brandSubtitle || BRAND_SUBTITLE}
  </footer>`;
}
