import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useOpenScreen } from '@/components/quote/use-open-screen';
import { summarizeHistory } from '@/lib/home/dashboard';
import { network } from '@/lib/platform/network';
import { loadProjects } from '@/lib/projects/store';

export function useHome() {
  const { history, settings, refreshHistory } = useApp();
  const open = useOpenScreen();
  const dashboard = useMemo(() => summarizeHistory(history), [history]);
  const projects = useProjectsCount();

  useFocusEffect(useCallback(() => void refreshHistory(), [refreshHistory]));

  return { ...dashboard, projects, regionalConfig: settings.regionalConfig, online: useOnline(), open };
}

function useProjectsCount(): number {
  const [count, setCount] = useState(0);
  useFocusEffect(
    useCallback(() => {
      loadProjects().then(
        (projects) => setCount(projects.length),
        () => undefined, // The last count stays.
      );
    }, []),
  );
  return count;
}

function useOnline(): boolean {
  const [online, setOnline] = useState(false);
  useEffect(() => network.watch(setOnline), []);
  return online;
}
