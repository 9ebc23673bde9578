/*
 * Turns a project's on-site survey into a printable page and then into a PDF. The photos are read
 * first, because the page is built synchronously and takes them as a finished map from file
 * address to image data. The builder puts together the project's facts, the general notes, one
 * block for each opening and the linked quotations, out of small html fragments. Labels are fixed
 * in Spanish; the measurement preferences reach only the sizes of the openings.
 */
import type { MeasurementPreferences } from '@/lib/localization/types';
import type { Quotation } from '@/lib/quote/quotation';
import { PROJECT_STATUS_LABELS } from '@/lib/projects/status-labels';
import type { Project, ProjectOpening } from '@/lib/projects/types';
import { pdfCutLength, withCutPrecision, type DocumentPreferences } from '../document-texts';
import { html, type Html } from '../html';
import { generatePdfFile } from '../pdf/pdf-file';
import { PROJECT_SHEET_STYLES } from './styles';
import { readSurveyPhotos, type SurveyPhotos } from './survey-photos';
import type { SavedPdf } from '../types';

/**
 * Prints what was measured on site, for workshop and installer, without any price. Rejects when it can't. Null when the
 * browser's own print dialog took the page.
 */
export async function generateProjectSheetPdf(
  project: Project,
  quotations: readonly Quotation[] = [],
  measurementPreferences?: MeasurementPreferences,
): Promise<SavedPdf | null> {
  // The photos of all openings go into one list, and the reader drops repeated addresses, so a
  // photo shown in two openings is read once and printed twice.
  const photos = await readSurveyPhotos(project.survey.openings.flatMap(({ photoUris }) => photoUris));
  const page = buildProjectSheetHtml(project, quotations, measurementPreferences, photos);
  return generatePdfFile(page, `Ficha_${project.id}.pdf`);
}

/**
 * Reads no files itself, so the page can also be built without the photo step; with the default
 * empty map each opening is printed without pictures.
 */
export function buildProjectSheetHtml(
  project: Project,
  quotations: readonly Quotation[] = [],
  measurementPreferences?: MeasurementPreferences,
  photos: SurveyPhotos = new Map(),
): string {
  const units = withCutPrecision({ measurementPreferences });
  const { title, survey } = project;
  const page = html`<!doctype html>
    <html lang="es">
      <head>
        <meta charset="utf-8" />
        <title>${title}</title>
        ${PROJECT_SHEET_STYLES}
      </head>
      <body>
        <header>
          <h1>FICHA DE PROYECTO</h1>
          <div>TOLVARINESCA ERP · Documento técnico sin costos</div>
        </header>
        ${projectFacts(project)}
        ${
          survey.generalNotes
            ? html`<h2>Notas generales</h2>
                <div class="as-typed">${survey.generalNotes}</div>`
            : null
        }
        <h2>Levantamiento (${survey.openings.length})</h2>
        ${
          survey.openings.length > 0
            ? survey.openings.map((opening, index) => openingBlock(units, opening, index, photos))
            : html`<div class="notice">Aún no se han agregado huecos al levantamiento.</div>`
        }
        ${quotations.length > 0 ? linkedQuotations(quotations) : null}
        <div class="notice">
          Esta ficha documenta medidas y especificaciones. No contiene costos, precios ni totales comerciales.
        </div>
      </body>
    </html>`;
  return String(page);
}

/**
 * The fallbacks use ||, so an empty string gets its placeholder too, not only a missing value.
 * Title and folio have none and are printed as they are.
 */
function projectFacts({ id, title, status, client, survey }: Project): Html {
  return html`<div class="facts">
    ${fact('Proyecto', title)} ${fact('Estado', PROJECT_STATUS_LABELS[status])}
    ${fact('Cliente', client.nombre || 'Sin nombre')} ${fact('Teléfono', client.telefono || '—')}
    ${fact('Dirección', client.direccion || '—')} ${fact('Visita', survey.visitDate || '—')}
    ${fact('Responsable', survey.technician || '—')} ${fact('Folio', id)}
  </div>`;
}

const fact = (label: string, value: string): Html => html`<div><b>${label}:</b> ${value}</div>`;

/**
 * Heading numbers start at 1, and an empty location brings no separator: index 0 with "Sala" and
 * "Planta baja" gives "1. Sala · Planta baja", without a location just "1. Sala".
 */
function openingBlock(units: DocumentPreferences, opening: ProjectOpening, index: number, photos: SurveyPhotos): Html {
  const { label, location, quantity, photoUris } = opening;
  const notes = [
    ['Producto previsto', opening.productHint],
    ['Apertura', opening.openingHint],
    ['Acabado', opening.finishNotes],
    ['Vidrio', opening.glassNotes],
    ['Cuadrícula', opening.gridNotes],
    ['Instalación', opening.installationNotes],
  ] as const;
  // An address that the map lacks adds nothing, so of three photos with one unreadable two are
  // printed, in the order of the survey. If none is left, the photo block is omitted.
  const pictures = photoUris.flatMap((uri) => photos.get(uri) ?? []);
  return html`<section>
    <h3>${index + 1}. ${label}${location && ` · ${location}`}</h3>
    <div><b>Medidas:</b> ${openingSize(units, opening)} · <b>Cantidad:</b> ${quantity}</div>
    ${notes.map(([name, note]) => (note ? fact(name, note) : null))}
    ${
      pictures.length > 0
        ? html`<div class="photos">${pictures.map((picture) => html`<img src="${picture}" alt="${label}" />`)}</div>`
        : null
    }
  </section>`;
}

/**
 * Both sides must be there and not zero: 120 × 0 is printed as pending, not as half a measurement.
 */
const openingSize = (units: DocumentPreferences, { widthCm, heightCm }: ProjectOpening): string =>
  widthCm && heightCm
    ? `${pdfCutLength(units, widthCm, 2, false)} × ${pdfCutLength(units, heightCm, 2)}`
    : 'Medidas pendientes';

/**
 * Called only for a list that isn't empty, or the heading would stand alone. The count is of
 * entries in piezas, whatever quantity each has, and a quotation without a status counts as
 * "pendiente".
 */
function linkedQuotations(quotations: readonly Quotation[]): Html {
  return html`<h2>Cotizaciones vinculadas</h2>
    <ul>
      ${quotations.map(
        ({ fecha, piezas, status = 'pendiente' }) => html`<li>${fecha} · ${piezas.length} partida(s) · ${status}</li>`,
      )}
    </ul>`;
}
