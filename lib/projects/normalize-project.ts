import { isRecord } from '@/lib/records/is-record';
import { PROJECT_STATUS_LABELS } from './status-labels';
import { PROJECT_SCHEMA_VERSION, type Project, type ProjectOpening, type ProjectStatus } from './types';

const MOST_EQUAL_OPENINGS = 1000;

/**
 * Whatever was stored or received, as a complete project; null without an id. The order of the fields is part of the
 * stored form.
 */
export function normalizeProject(value: unknown): Project | null {
  if (!isRecord(value) || typeof value.id !== 'string' || value.id === '') return null;
  const { id, status } = value;
  const client = isRecord(value.client) ? value.client : {};
  const survey = isRecord(value.survey) ? value.survey : {};
  const createdAt = textOf(value.createdAt) || '1970-01-01T00:00:00.000Z';
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    id,
    createdAt,
    updatedAt: textOf(value.updatedAt) || createdAt,
    title: textOf(value.title) || textOf(client.proyecto) || 'Proyecto sin nombre',
    status: isProjectStatus(status) ? status : 'levantamiento',
    client: {
      nombre: textOf(client.nombre),
      telefono: textOf(client.telefono),
      direccion: textOf(client.direccion),
      proyecto: textOf(client.proyecto) || textOf(value.title),
      notas: textOf(client.notas),
    },
    survey: {
      visitDate: textOf(survey.visitDate) || createdAt.slice(0, 10),
      technician: textOf(survey.technician),
      generalNotes: textOf(survey.generalNotes),
      photoUris: addressesOf(survey.photoUris),
      openings: listOf(survey.openings).map((opening, position) => normalizeProjectOpening(opening, id, position)),
    },
  };
}

/** The opening at a place of its survey, counted from 0. */
export function normalizeProjectOpening(value: unknown, projectId: string, position: number): ProjectOpening {
  const opening = isRecord(value) ? value : {};
  return {
    id: textOf(opening.id) || `${projectId}-opening-${position + 1}`,
    label: textOf(opening.label) || `Hueco ${position + 1}`,
    location: textOf(opening.location),
    widthCm: measureOf(opening.widthCm),
    heightCm: measureOf(opening.heightCm),
    quantity: quantityOf(opening.quantity),
    productHint: textOf(opening.productHint),
    openingHint: textOf(opening.openingHint),
    finishNotes: textOf(opening.finishNotes),
    glassNotes: textOf(opening.glassNotes),
    gridNotes: textOf(opening.gridNotes),
    installationNotes: textOf(opening.installationNotes),
    photoUris: addressesOf(opening.photoUris),
  };
}

const isProjectStatus = (value: unknown): value is ProjectStatus =>
  typeof value === 'string' && Object.hasOwn(PROJECT_STATUS_LABELS, value);

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const addressesOf = (value: unknown): string[] => listOf(value).map(textOf).filter(Boolean);

/** A measure that isn't taken yet is null, never 0. */
function measureOf(value: unknown): number | null {
  const length = typeof value === 'number' ? value : parseFloat(textOf(value));
  return Number.isFinite(length) && length > 0 ? length : null;
}

/** A text counts up to its decimal sign; a number with a fraction counts nothing. */
function quantityOf(value: unknown): number {
  const count = typeof value === 'number' ? value : parseInt(textOf(value), 10);
  return Number.isInteger(count) && count > 0 ? Math.min(count, MOST_EQUAL_OPENINGS) : 1;
}
