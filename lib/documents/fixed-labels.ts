import { pdfUnitSymbol, pdfT, type DocumentPreferences } from './document-texts';
import { esc } from './html';

/** The texts that the quotations are written with, and what they say in the document's language. */
const FIXED_LABELS: Record<string, (data: DocumentPreferences) => string> = {
  'Fecha:': (data) => `${pdfT(data, 'common.date')}:`,
  COTIZACION: (data) => pdfT(data, 'document.quote').toUpperCase(),
  'Datos del Cliente': (data) => pdfT(data, 'document.clientData'),
  'Nombre:': (data) => `${pdfT(data, 'common.name')}:`,
  'Telefono:': (data) => `${pdfT(data, 'document.phone')}:`,
  'Direccion:': (data) => `${pdfT(data, 'document.address')}:`,
  'Proyecto:': (data) => `${pdfT(data, 'document.project')}:`,
  'Color Aluminio': (data) => pdfT(data, 'document.aluminumColor'),
  Perfil: (data) => pdfT(data, 'document.profile'),
  'Medida (cm)': (data) => `${pdfT(data, 'document.measure')} (${pdfUnitSymbol(data)})`,
  Cantidad: (data) => pdfT(data, 'common.quantity'),
  Herraje: (data) => pdfT(data, 'document.hardware'),
  Precio: (data) => pdfT(data, 'common.price'),
  Total: (data) => pdfT(data, 'common.total'),
  Descripcion: (data) => pdfT(data, 'common.description'),
  'Subtotal:': (data) => `${pdfT(data, 'common.subtotal')}:`,
  'TOTAL:': (data) => `${pdfT(data, 'common.total').toUpperCase()}:`,
  'Resumen de Costos': (data) => pdfT(data, 'document.costSummary'),
  'Terminos y Condiciones': (data) => pdfT(data, 'document.terms'),
};

const inPattern = (label: string) => label.replace(/[()]/g, '\\$&');

/** A label where it is the whole text of an element. */
const ANY_FIXED_LABEL = new RegExp(`>\\s*(${Object.keys(FIXED_LABELS).map(inPattern).join('|')})\\s*<`, 'g');

/** Translates the fixed labels of a finished quotation, all in one pass. */
export function localizeDocumentHtml(page: string, data: DocumentPreferences): string {
  return page.replace(ANY_FIXED_LABEL, (found, label: string) => `>${esc(FIXED_LABELS[label]?.(data) ?? found)}<`);
}
