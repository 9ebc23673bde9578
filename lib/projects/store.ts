import { keyValueStore } from '@/lib/platform/key-value';
import { isoNow } from '@/lib/records/iso-now';
import { newestFirst } from '@/lib/records/newest-first';
import { keepDamagedText } from '@/lib/storage/damaged-text';
import { parseJson } from '@/lib/storage/parse-json';
import { serialChain } from '@/lib/storage/serial-chain';
import { refuseIfStoredElsewhere } from '@/lib/storage/stored-elsewhere';
import { enqueueSyncOperation } from '@/lib/sync/queue';
import { requestSyncAfterSave } from '@/lib/sync/requests';
import { normalizeProject } from './normalize-project';
import type { Project } from './types';

/** Both hold the same list. The backup is written first, so it is never older than the other. */
export const PROJECT_STORAGE_KEYS = {
  primary: 'tolvarinesca_projects_v1',
  backup: 'tolvarinesca_projects_v1_backup',
} as const;

/** Loads wait their turn too: one that heals a damaged copy would write over a project that was saved meanwhile. */
const inTurn = serialChain(PROJECT_STORAGE_KEYS.primary);

/**
 * The projects of this device, newest change first. Rejects when the storage can't be read. A damaged copy that can't be
 * mended, as on a full device, closes no survey: the next load tries again.
 */
export const loadProjects = (): Promise<Project[]> =>
  inTurn(async () => {
    const { primary, backup } = await readCopies();
    if (primary.projects) return primary.projects;
    const projects = backup.projects ?? [];
    if (projects.length > 0) {
      await writeProjects(projects).catch((error: unknown) => {
        console.error('Error repairing the copies of the projects:', error);
      });
    }
    return projects;
  });

/** Gives the project as it is stored. With the `updatedAt` that is `known` here it writes over no other tab's version. */
export async function saveProject(project: Project, known?: string): Promise<Project> {
  const saved = normalizeProject({ ...project, updatedAt: isoNow() });
  if (!saved) throw new Error('El proyecto no tiene una identidad válida.');
  await changeProjects((projects) => {
    refuseIfStoredElsewhere(
      projects.find(({ id }) => id === saved.id),
      known,
    );
    return withProject(projects, saved);
  });
  await enqueueSyncOperation({ entityType: 'project', entityId: saved.id, operation: 'upsert', payload: saved });
  requestSyncAfterSave();
  return saved;
}

/** Its quotations stay, and so do the files of its photos. */
export async function deleteProject(id: string): Promise<void> {
  await deleteProjectFromSync(id);
  await enqueueSyncOperation({ entityType: 'project', entityId: id, operation: 'delete', payload: null });
  requestSyncAfterSave();
}

/** A project as another device has it. */
export async function upsertProjectFromSync(project: Project): Promise<void> {
  const received = normalizeProject(project);
  if (!received) throw new Error('El proyecto remoto no tiene una identidad válida.');
  await changeProjects((projects) => {
    const local = projects.find(({ id }) => id === received.id);
    return withProject(projects, withLocalPhotos(received, local));
  });
}

export const deleteProjectFromSync = (deletedId: string): Promise<void> =>
  changeProjects((projects) => projects.filter(({ id }) => id !== deletedId));

/** The projects of another branch take the place of all that are here. */
export const replaceProjectsFromSyncScope = (projects: readonly Project[]): Promise<void> =>
  changeProjects(() => validProjects(projects));

const changeProjects = (change: (projects: Project[]) => Project[]): Promise<void> =>
  inTurn(async () => {
    const { primary, backup } = await readCopies();
    const projects = primary.projects ?? backup.projects;
    if (!projects) {
      await keepDamagedText(PROJECT_STORAGE_KEYS.primary, primary.text);
      await keepDamagedText(PROJECT_STORAGE_KEYS.backup, backup.text);
    }
    await writeProjects(change(projects ?? []));
  });

async function readCopies() {
  const [primary, backup] = await Promise.all([
    keyValueStore.get(PROJECT_STORAGE_KEYS.primary),
    keyValueStore.get(PROJECT_STORAGE_KEYS.backup),
  ]);
  return {
    primary: { text: primary, projects: parseProjects(primary) },
    backup: { text: backup, projects: parseProjects(backup) },
  };
}

/** Null when the text is no list. */
function parseProjects(text: string | null): Project[] | null {
  const value = parseJson(text);
  return Array.isArray(value) ? validProjects(value) : null;
}

const validProjects = (values: readonly unknown[]): Project[] =>
  values.flatMap((value) => normalizeProject(value) ?? []);

async function writeProjects(projects: readonly Project[]): Promise<void> {
  const text = JSON.stringify(newestFirst(projects, ({ updatedAt }) => updatedAt));
  await keyValueStore.set(PROJECT_STORAGE_KEYS.backup, text);
  await keyValueStore.set(PROJECT_STORAGE_KEYS.primary, text);
}

const withProject = (projects: readonly Project[], project: Project): Project[] =>
  projects.some(({ id }) => id === project.id)
    ? projects.map((other) => (other.id === project.id ? project : other))
    : [project, ...projects];

/** Photos are files of this device: those that the sender names are not here. */
function withLocalPhotos(received: Project, local: Project | undefined): Project {
  const photosOf = (openingId: string) => local?.survey.openings.find(({ id }) => id === openingId)?.photoUris ?? [];
  return {
    ...received,
    survey: {
      ...received.survey,
      photoUris: local?.survey.photoUris ?? [],
      openings: received.survey.openings.map((opening) => ({ ...opening, photoUris: photosOf(opening.id) })),
    },
  };
}
