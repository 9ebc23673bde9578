import { useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { loadProjects } from '@/lib/projects/store';
import type { Project } from '@/lib/projects/types';

/** The project of a screen, read at each focus: it may have been changed on the screen that was opened from there. */
export function useProject(id: string) {
  /** Null until the projects could be read once; `project` is null when there is none with this id. */
  const [read, setRead] = useState<{ project: Project | null } | null>(null);
  const [loading, setLoading] = useState(true);

  const load = useCallback(async () => {
    setLoading(true);
    try {
      const projects = await loadProjects();
      setRead({ project: projects.find((project) => project.id === id) ?? null });
    } catch (error) {
      // What was read before still serves.
      console.error('Could not read the project:', error);
    }
    setLoading(false);
  }, [id]);

  useFocusEffect(
    useCallback(() => {
      void load();
    }, [load]),
  );

  return {
    read: loading ? null : read,
    loadFailed: !loading && read === null,
    load,
    /** The project as the screen has just stored it. */
    keep: useCallback((project: Project) => setRead({ project }), []),
  };
}
