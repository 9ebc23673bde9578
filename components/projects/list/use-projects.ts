/*
 * Holds the state of the project list and of the dialog for a new project. The list is read from
 * the store whenever the screen gains focus, when synced data changes and after a deletion, so the
 * store stays the source and nothing is patched in place. Creating goes through check, store,
 * close and navigation in that order; a change that can't be stored stops the chain.
 */
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { useAskFirst } from '@/components/ui/use-ask-first';
import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { createProject } from '@/lib/projects/new-project';
import { deleteProject, loadProjects, saveProject } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';
import { subscribeSyncDataChanged } from '@/lib/sync/data-changes';
import { isStored } from '../is-stored';

const NOTHING_TYPED = { title: '', nombre: '', telefono: '', direccion: '' };

/** What the dialog for a new project holds. */
export type ProjectEntries = typeof NOTHING_TYPED;

export function useProjects() {
  const router = useRouter();
  const { t } = useLocalization();
  const askFirst = useAskFirst();
  const [projects, setProjects] = useState<readonly Project[] | null>(null);
  const [loading, setLoading] = useState(true);
  const [dialogOpen, setDialogOpen] = useState(false);
  const [entries, setEntries] = useState(NOTHING_TYPED);

  const load = useCallback(async () => {
    setLoading(true);
    try {
      setProjects(await loadProjects());
    } catch (error) {
      // The projects that were read before stay.
      console.error('Could not read the projects:', error);
    }
    // Reached after a failed read too, since the catch doesn't throw again; otherwise the refresh
    // indicator would keep spinning.
    setLoading(false);
  }, []);

  // The callback has to be memoised: an unstable one would run again on every render, and as load
  // sets state, that would read the store without end.
  useFocusEffect(
    useCallback(() => {
      // The braces and void keep the promise from being returned, because an effect may return
      // only a cleanup function.
      void load();
    }, [load]),
  );
  useEffect(() => subscribeSyncDataChanged(() => void load()), [load]);

  const openSurvey = useCallback(
    ({ id }: Project) => router.push({ pathname: '/project-survey', params: { id } }),
    [router],
  );

  const handleCreate = async () => {
    // What remains besides the title is nombre, telefono and direccion, which become the client's
    // data below.
    const { title, ...client } = entries;
    // Spaces alone count as empty. Phone and address may stay blank.
    if (!title.trim() || !client.nombre.trim()) {
      alerts.show(uiText('Datos incompletos'), uiText('Escribe el nombre del proyecto y del cliente.'));
      return;
    }
    const project = createProject({ title, client: { ...client, proyecto: title, notas: '' } });
    // Everything below waits for the store. If saving fails, the dialog stays open with its text,
    // ready for another try.
    if (!(await isStored(() => saveProject(project)))) return;
    setDialogOpen(false);
    setEntries(NOTHING_TYPED);
    openSurvey(project);
  };

  const handleDelete = useCallback(
    ({ id, title }: Project) => {
      const remove = async () => {
        // Reads the list again only after a stored deletion; after a failed one the project is
        // still there and so is its card.
        if (await isStored(() => deleteProject(id))) await load();
      };
      askFirst({
        title: `${t('common.delete')} ${t('project.title')}`,
        message: `¿Eliminar “${title}” y su levantamiento local?`,
        onAgree: () => void remove(),
      });
    },
    [t, load, askFirst],
  );

  return {
    /** Null until they could be read once. */
    projects,
    loading,
    load,
    openSurvey,
    handleDelete,
    dialog: {
      visible: dialogOpen,
      open: () => setDialogOpen(true),
      /** What was typed is there again when the dialog is. */
      close: () => setDialogOpen(false),
      entries,
      // Merges into the latest entries instead of those of the last render, so two quick changes
      // to different fields both survive.
      change: (change: Partial<ProjectEntries>) => setEntries((typed) => ({ ...typed, ...change })),
      handleCreate,
    },
  };
}

export type Projects = ReturnType<typeof useProjects>;
