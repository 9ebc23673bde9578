/*
 * Holds the designs a document can have and repaints a finished page with one of them. Pages are
 * written in one base look; a single pattern made from its values finds them, and each is swapped
 * for the matching value of the theme. A match counts only inside a tag or a style element, so
 * addresses and notes keep their characters. A design with a top bar gets it inserted afterwards.
 */
import type { PdfDesignId, PdfTheme } from './types';

export const DEFAULT_PDF_DESIGN: PdfDesignId = 'profesional';

/**
 * The id inside each entry must repeat its key: the check of stored values reads the id, the
 * lookup uses the key. The bar's colour may be empty where topBar is false, as it is read only
 * when the bar is drawn.
 */
export const PDF_THEMES: Record<PdfDesignId, PdfTheme> = {
  profesional: {
    id: 'profesional',
    label: 'Profesional',
    description: 'Azul y gris. Ideal para cotizaciones corporativas y residenciales.',
    accent: '#1B3A5C',
    accentDark: '#0F2440',
    headerBg: '#FFFFFF',
    headerText: '#1B3A5C',
    tableThead: '#1B3A5C',
    tableTheadText: '#FFFFFF',
    tableAlt: '#F5F7FA',
    tableBorder: '#D1D5DB',
    titleColor: '#1B3A5C',
    subtitleColor: '#1B3A5C',
    bodyText: '#333333',
    mutedText: '#6B7280',
    cardBg: '#F8FAFC',
    cardBorder: '#E2E8F0',
    footerColor: '#9CA3AF',
    footerAccent: '#1B3A5C',
    totalBorder: '#1B3A5C',
    logoPosition: 'left',
    headerBorderWidth: '3px',
    borderRadius: '8px',
    fontWeight: '800',
    topBar: false,
    topBarColor: '',
  },
  industrial: {
    id: 'industrial',
    label: 'Industrial',
    description: 'Naranja y grafito. Inspirado en la identidad de TOLVARINESCA.',
    accent: '#D4740A',
    accentDark: '#2D2D2D',
    headerBg: '#FFFFFF',
    headerText: '#2D2D2D',
    tableThead: '#D4740A',
    tableTheadText: '#FFFFFF',
    tableAlt: '#FFF8F0',
    tableBorder: '#E5E7EB',
    titleColor: '#D4740A',
    subtitleColor: '#D4740A',
    bodyText: '#333333',
    mutedText: '#666666',
    cardBg: '#F8F8F8',
    cardBorder: '#E0E0E0',
    footerColor: '#777777',
    footerAccent: '#D4740A',
    totalBorder: '#D4740A',
    logoPosition: 'center',
    headerBorderWidth: '3px',
    borderRadius: '8px',
    fontWeight: '800',
    topBar: true,
    topBarColor: '#D4740A',
  },
  ejecutivo: {
    id: 'ejecutivo',
    label: 'Ejecutivo',
    description: 'Negro y gris. Estilo elegante y minimalista.',
    accent: '#1A1A1A',
    accentDark: '#000000',
    headerBg: '#FFFFFF',
    headerText: '#1A1A1A',
    tableThead: '#2C2C2C',
    tableTheadText: '#FFFFFF',
    tableAlt: '#FAFAFA',
    tableBorder: '#E8E8E8',
    titleColor: '#1A1A1A',
    subtitleColor: '#4A4A4A',
    bodyText: '#2C2C2C',
    mutedText: '#7A7A7A',
    cardBg: '#FAFAFA',
    cardBorder: '#EBEBEB',
    footerColor: '#AAAAAA',
    footerAccent: '#1A1A1A',
    totalBorder: '#1A1A1A',
    logoPosition: 'right',
    headerBorderWidth: '1px',
    borderRadius: '4px',
    fontWeight: '700',
    topBar: false,
    topBarColor: '',
  },
};

export const PDF_DESIGN_OPTIONS: readonly PdfTheme[] = [
  PDF_THEMES.profesional,
  PDF_THEMES.industrial,
  PDF_THEMES.ejecutivo,
];

/**
 * Accepts just the ids in the list above, so a new design has to be added there too. Comparing ids
 * also turns down names that every object inherits, such as "toString".
 */
export function isPdfDesignId(value: unknown): value is PdfDesignId {
  return PDF_DESIGN_OPTIONS.some((theme) => theme.id === value);
}

/** The look that documents are written with, and what the theme puts in its place. */
const BASE_LOOK: Record<string, (theme: PdfTheme) => string> = {
  '#d4740a': (theme) => theme.accent,
  '#2d2d2d': (theme) => theme.accentDark,
  '#f9f9f9': (theme) => theme.tableAlt,
  '#f8f8f8': (theme) => theme.cardBg,
  '#e0e0e0': (theme) => theme.cardBorder,
  '#eee': (theme) => theme.tableBorder,
  '#333': (theme) => theme.bodyText,
  '#555': (theme) => theme.subtitleColor,
  '#666': (theme) => theme.mutedText,
  '#888': (theme) => theme.mutedText,
  '#999': (theme) => theme.footerColor,
  'border-radius:8px': (theme) => `border-radius:${theme.borderRadius}`,
  'font-weight:900': (theme) => `font-weight:${theme.fontWeight}`,
  'border-bottom:3px solid #d4740a': (theme) => `border-bottom:${theme.headerBorderWidth} solid ${theme.accent}`,
};

/** The formatter of the source puts a blank behind the colon, the one of attributes doesn't. */
const ANY_BASE_VALUE = new RegExp(`(?:${Object.keys(BASE_LOOK).join('|').replaceAll(':', ': ?')})(?![0-9a-f])`, 'gi');

/**
 * Gives a finished page the look of a design, in one pass: a quotation of fifty pieces is megabytes of drawings. Only
 * markup changes, never text: "Calle Juárez #555" is an address.
 */
export function applyPdfTheme(page: string, design: PdfDesignId = DEFAULT_PDF_DESIGN): string {
  // An unknown id finds no theme and would throw further down, so values from outside need
  // isPdfDesignId first.
  const theme = PDF_THEMES[design];
  // The match is lower-cased and loses the blank after its colon to become a key: "border-radius:
  // 8px" is looked up as "border-radius:8px". A border in the accent colour matches as a whole,
  // since it starts before its colour does, so width and colour change together.
  const themed = page.replace(ANY_BASE_VALUE, (value, position: number) =>
    isMarkup(page, position) ? (BASE_LOOK[value.toLowerCase().replace(': ', ':')]?.(theme) ?? value) : value,
  );
  // The bar goes right behind the opening body tag, whose attributes are kept.
  return theme.topBar ? themed.replace(/<body[^>]*>/i, (body) => body + topBar(theme)) : themed;
}

/** Whether a place lies inside a tag or a style element. */
function isMarkup(page: string, position: number): boolean {
  // Looks back to the nearest "<". In "<i>#333" its ">" comes before the colour, so that is text;
  // in a tag it comes after. Inside a style element the nearest "<" is that of the element itself.
  // This relies on text and CSS having no bare angle brackets.
  const tag = page.lastIndexOf('<', position);
  return page.indexOf('>', tag) > position || page.startsWith('<style', tag);
}

/** Runs over the body's inner margin of 20 px. */
const topBar = ({ topBarColor }: PdfTheme) =>
  `<div style="height:4px;margin:-20px -20px 16px;background:${topBarColor}"></div>`;
