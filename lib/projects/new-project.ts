import { clock } from '@/lib/platform/clock';
import type { Client } from '@/lib/quote/client';
import { fnv1a32 } from '@/lib/records/fnv1a32';
import { PROJECT_SCHEMA_VERSION, type Project, type ProjectOpening } from './types';

/** What is typed when a project begins. */
export interface NewProject {
  title: string;
  client: Omit<Client, 'proyecto'> & Partial<Pick<Client, 'proyecto'>>;
}

/** A project without openings, not yet stored. */
export function createProject(input: NewProject, now = clock.now()): Project {
  const createdAt = now.toISOString();
  const { nombre, telefono, direccion, notas, proyecto = '' } = input.client;
  const name = input.title.trim() || proyecto.trim();
  return {
    schemaVersion: PROJECT_SCHEMA_VERSION,
    id: createProjectId(input, now),
    createdAt,
    updatedAt: createdAt,
    title: name || 'Proyecto sin nombre',
    status: 'levantamiento',
    client: {
      nombre: nombre.trim(),
      telefono: telefono.trim(),
      direccion: direccion.trim(),
      proyecto: name,
      notas: notas.trim(),
    },
    survey: { visitDate: createdAt.slice(0, 10), technician: '', generalNotes: '', photoUris: [], openings: [] },
  };
}

/** "PRJ-", the time, and a hash of what was typed, which tells projects apart that two devices begin at one moment. */
export function createProjectId(
  { title, client }: { title: string; client: Partial<Pick<Client, 'nombre' | 'telefono'>> },
  now = clock.now(),
): string {
  const hash = fnv1a32([now.toISOString(), title, client.nombre ?? '', client.telefono ?? ''].join('|'));
  return `PRJ-${now.getTime().toString(36)}-${hash.toString(36).padStart(7, '0')}`.toUpperCase();
}

/**
 * The next opening of a survey, still to be added to it. `knownIds` are openings that quotations refer to: one that was
 * deleted since keeps its number, or the new opening would pass for quoted.
 */
export function createProjectOpening(project: Project, knownIds: readonly string[] = []): ProjectOpening {
  const ownPrefix = `${project.id}-opening-`;
  const ids = [...project.survey.openings.map(({ id }) => id), ...knownIds.filter((id) => id.startsWith(ownPrefix))];
  const number = 1 + Math.max(0, ...ids.map(openingNumber));
  return {
    id: `${ownPrefix}${number}`,
    label: `Hueco ${number}`,
    location: '',
    widthCm: null,
    heightCm: null,
    quantity: 1,
    productHint: '',
    openingHint: '',
    finishNotes: '',
    glassNotes: '',
    gridNotes: '',
    installationNotes: '',
    photoUris: [],
  };
}

const openingNumber = (id: string): number => Number(/-opening-(\d+)$/.exec(id)?.[1] ?? 0);
