import { clock } from '@/lib/platform/clock';

/** Before ".pdf". */
const MAX_LENGTH = 110;
/** File systems take 255 bytes, and a suffix may follow. A Hindi or Chinese letter takes three. */
const MAX_BYTES = 200;

/** A name that every file system takes, ending in ".pdf". */
export function normalizePdfFileName(requested: string): string {
  const name = requested
    .replace(/\.pdf$/i, '')
    .normalize('NFKC')
    .replace(/[\\/:*?"<>|]/g, '-')
    .replace(/\s+/g, '_')
    .replace(/_+/g, '_')
    .replace(/^[-_.]+|[-_.]+$/g, '')
    .slice(0, MAX_LENGTH);
  return `${wholeCharacters(name) || 'Cotizacion'}.pdf`;
}

function wholeCharacters(name: string): string {
  const encoder = new TextEncoder();
  let kept = '';
  let bytes = 0;
  for (const character of name) {
    bytes += encoder.encode(character).length;
    // The cut by length can leave half an emoji at the end.
    if (bytes > MAX_BYTES || /^[\uD800-\uDFFF]$/.test(character)) break;
    kept += character;
  }
  return kept;
}

/** Another name for a file whose own is taken. */
export const withTimeSuffix = (fileName: string): string => fileName.replace(/\.pdf$/, `_${clock.now().getTime()}.pdf`);

/** What a document is called: "Contrato_Ana Ruiz_2026-03-01.pdf". The date is that of UTC. */
export function pdfFileName(prefix: string, clientName: string): string {
  return `${prefix}_${clientName || 'Cliente'}_${clock.now().toISOString().slice(0, 10)}.pdf`;
}
