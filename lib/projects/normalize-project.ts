import type { Client } from '@/lib/quote/client';
import type { EveryField } from '@/lib/records/every-field';
import { isRecord } from '@/lib/records/is-record';
import { readList, readRecord, readText } from '@/lib/records/stored-values';
import { PROJECT_STATUS_LABELS } from './status-labels';
import {
  PROJECT_SCHEMA_VERSION,
  type OpeningReference,
  type Project,
  type ProjectOpening,
  type ProjectStatus,
  type ProjectSurvey,
} from './types';

const MOST_EQUAL_OPENINGS = 1000;

/**
 * Whatever was stored or received, as a complete project; null without an id. The order of the fields is part of the
 * stored form.
 */
export function normalizeProject(value: unknown): EveryField<Project> | null {
  if (!isRecord(value) || typeof value.id !== 'string' || value.id === '') return null;
  const { id, status } = value;
  const client = readRecord(value.client);
  const survey = readRecord(value.survey);
  const createdAt = readText(value.createdAt) || '1970-01-01T00:00:00.000Z';
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    id,
    createdAt,
    updatedAt: readText(value.updatedAt) || createdAt,
    title: readText(value.title) || readText(client.proyecto) || 'Proyecto sin nombre',
    status: isProjectStatus(status) ? status : 'levantamiento',
    client: clientOf(client, value.title),
    survey: {
      visitDate: readText(survey.visitDate) || createdAt.slice(0, 10),
      technician: readText(survey.technician),
      generalNotes: readText(survey.generalNotes),
      photoUris: addressesOf(survey.photoUris),
      openings: readList(survey.openings).map((opening, position) => normalizeProjectOpening(opening, id, position)),
    } satisfies EveryField<ProjectSurvey>,
  };
}

/** The opening at a place of its survey, counted from 0. */
export function normalizeProjectOpening(
  value: unknown,
  projectId: string,
  position: number,
): EveryField<ProjectOpening> {
  const opening = readRecord(value);
  return {
    id: readText(opening.id) || `${projectId}-opening-${position + 1}`,
    label: readText(opening.label) || `Hueco ${position + 1}`,
    ...notedOf(opening),
  };
}

/** What a saved quotation took along of an opening. A file made by hand may lack any of it. */
export function normalizeOpeningReference(value: unknown): EveryField<OpeningReference> | null {
  if (!isRecord(value)) return null;
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    capturedAt: readText(value.capturedAt),
    projectId: readText(value.projectId),
    projectTitle: readText(value.projectTitle),
    openingId: readText(value.openingId),
    label: readText(value.label),
    ...notedOf(value),
    visitDate: readText(value.visitDate),
    technician: readText(value.technician),
    generalNotes: readText(value.generalNotes),
    client: clientOf(readRecord(value.client), value.projectTitle),
  };
}

/** What was measured and noted of an opening on site. */
function notedOf(opening: Record<string, unknown>): EveryField<Omit<ProjectOpening, 'id' | 'label'>> {
  return {
    location: readText(opening.location),
    widthCm: finitePositive(opening.widthCm),
    heightCm: finitePositive(opening.heightCm),
    quantity: safeQuantity(opening.quantity),
    productHint: readText(opening.productHint),
    openingHint: readText(opening.openingHint),
    finishNotes: readText(opening.finishNotes),
    glassNotes: readText(opening.glassNotes),
    gridNotes: readText(opening.gridNotes),
    installationNotes: readText(opening.installationNotes),
    photoUris: addressesOf(opening.photoUris),
  };
}

const clientOf = (client: Record<string, unknown>, projectTitle: unknown): EveryField<Client> => ({
  nombre: readText(client.nombre),
  telefono: readText(client.telefono),
  direccion: readText(client.direccion),
  proyecto: readText(client.proyecto) || readText(projectTitle),
  notas: readText(client.notas),
});

const isProjectStatus = (value: unknown): value is ProjectStatus =>
  typeof value === 'string' && Object.hasOwn(PROJECT_STATUS_LABELS, value);

const addressesOf = (value: unknown): string[] => readList(value).map(readText).filter(Boolean);

/** A measure that isn't taken yet is null, never 0. */
function finitePositive(value: unknown): number | null {
  const length = typeof value === 'number' ? value : parseFloat(readText(value));
  return Number.isFinite(length) && length > 0 ? length : null;
}

/** A text counts up to its decimal sign; a number with a fraction counts nothing. */
function safeQuantity(value: unknown): number {
  const count = typeof value === 'number' ? value : parseInt(readText(value), 10);
  return Number.isInteger(count) && count > 0 ? Math.min(count, MOST_EQUAL_OPENINGS) : 1;
}
