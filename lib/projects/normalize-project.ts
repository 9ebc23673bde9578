import type { Client } from '@/lib/quote/client';
import { isRecord } from '@/lib/records/is-record';
import { PROJECT_STATUS_LABELS } from './status-labels';
import {
  PROJECT_SCHEMA_VERSION,
  type OpeningReference,
  type Project,
  type ProjectOpening,
  type ProjectStatus,
} from './types';

const MOST_EQUAL_OPENINGS = 1000;

/**
 * Whatever was stored or received, as a complete project; null without an id. The order of the fields is part of the
 * stored form.
 */
export function normalizeProject(value: unknown): Project | null {
  if (!isRecord(value) || typeof value.id !== 'string' || value.id === '') return null;
  const { id, status } = value;
  const client = recordOf(value.client);
  const survey = recordOf(value.survey);
  const createdAt = stringValue(value.createdAt) || '1970-01-01T00:00:00.000Z';
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    id,
    createdAt,
    updatedAt: stringValue(value.updatedAt) || createdAt,
    title: stringValue(value.title) || stringValue(client.proyecto) || 'Proyecto sin nombre',
    status: isProjectStatus(status) ? status : 'levantamiento',
    client: clientOf(client, value.title),
    survey: {
      visitDate: stringValue(survey.visitDate) || createdAt.slice(0, 10),
      technician: stringValue(survey.technician),
      generalNotes: stringValue(survey.generalNotes),
      photoUris: addressesOf(survey.photoUris),
      openings: listOf(survey.openings).map((opening, position) => normalizeProjectOpening(opening, id, position)),
    },
  };
}

/** The opening at a place of its survey, counted from 0. */
export function normalizeProjectOpening(value: unknown, projectId: string, position: number): ProjectOpening {
  const opening = recordOf(value);
  return {
    id: stringValue(opening.id) || `${projectId}-opening-${position + 1}`,
    label: stringValue(opening.label) || `Hueco ${position + 1}`,
    ...notedOf(opening),
  };
}

/** What a saved quotation took along of an opening. A file made by hand may lack any of it. */
export function normalizeOpeningReference(value: unknown): OpeningReference | null {
  if (!isRecord(value)) return null;
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    capturedAt: stringValue(value.capturedAt),
    projectId: stringValue(value.projectId),
    projectTitle: stringValue(value.projectTitle),
    openingId: stringValue(value.openingId),
    label: stringValue(value.label),
    ...notedOf(value),
    visitDate: stringValue(value.visitDate),
    technician: stringValue(value.technician),
    generalNotes: stringValue(value.generalNotes),
    client: clientOf(recordOf(value.client), value.projectTitle),
  };
}

/** What was measured and noted of an opening on site. */
function notedOf(opening: Record<string, unknown>): Omit<ProjectOpening, 'id' | 'label'> {
  return {
    location: stringValue(opening.location),
    widthCm: finitePositive(opening.widthCm),
    heightCm: finitePositive(opening.heightCm),
    quantity: safeQuantity(opening.quantity),
    productHint: stringValue(opening.productHint),
    openingHint: stringValue(opening.openingHint),
    finishNotes: stringValue(opening.finishNotes),
    glassNotes: stringValue(opening.glassNotes),
    gridNotes: stringValue(opening.gridNotes),
    installationNotes: stringValue(opening.installationNotes),
    photoUris: addressesOf(opening.photoUris),
  };
}

const clientOf = (client: Record<string, unknown>, projectTitle: unknown): Client => ({
  nombre: stringValue(client.nombre),
  telefono: stringValue(client.telefono),
  direccion: stringValue(client.direccion),
  proyecto: stringValue(client.proyecto) || stringValue(projectTitle),
  notas: stringValue(client.notas),
});

const isProjectStatus = (value: unknown): value is ProjectStatus =>
  typeof value === 'string' && Object.hasOwn(PROJECT_STATUS_LABELS, value);

const stringValue = (value: unknown): string => (typeof value === 'string' ? value : '');

const recordOf = (value: unknown): Record<string, unknown> => (isRecord(value) ? value : {});

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : []);

const addressesOf = (value: unknown): string[] => listOf(value).map(stringValue).filter(Boolean);

/** A measure that isn't taken yet is null, never 0. */
function finitePositive(value: unknown): number | null {
  const length = typeof value === 'number' ? value : parseFloat(stringValue(value));
  return Number.isFinite(length) && length > 0 ? length : null;
}

/** A text counts up to its decimal sign; a number with a fraction counts nothing. */
function safeQuantity(value: unknown): number {
  const count = typeof value === 'number' ? value : parseInt(stringValue(value), 10);
  return Number.isInteger(count) && count > 0 ? Math.min(count, MOST_EQUAL_OPENINGS) : 1;
}
