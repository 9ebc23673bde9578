import { useFocusEffect, useRouter, type Href } from 'expo-router';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useNewQuotation } from '@/components/quote/use-new-quotation';
import { summarizeHistory } from '@/lib/home/dashboard';
import { network } from '@/lib/platform/network';
import { loadProjects } from '@/lib/projects/store';
import { QUOTE_ROUTES } from '@/lib/quote/edit-route';

export function useHome() {
  const { history, settings, refreshHistory } = useApp();
  const beginQuotation = useNewQuotation();
  const router = useRouter();
  const dashboard = useMemo(() => summarizeHistory(history), [history]);
  const projects = useProjectsCount();

  useFocusEffect(useCallback(() => void refreshHistory(), [refreshHistory]));

  /** Only a new quotation takes the place of the one under way; the other doors leave that as it is. */
  const open = (path: Href) => (path === QUOTE_ROUTES.client ? void beginQuotation() : router.push(path));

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
