import { useMemo, useState } from 'react';
import { whyFinishStays } from '@/lib/custom-lines/finish-in-use';
import { createAluminumFinish, normalizeAluminumFinishes } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';

/** Stores the latest list as edited, at once. Answers whether it is stored, and tells the user when it isn't. */
export type StoreFinishes = (edit: (latest: readonly AluminumFinish[]) => AluminumFinish[]) => Promise<boolean>;

/** Other records know a finish by its id, so nothing here changes one. Every change is stored at once. */
export function useFinishesEditor(stored: readonly AluminumFinish[], onChange: StoreFinishes) {
  const finishes = useMemo(() => normalizeAluminumFinishes(stored), [stored]);
  const [pendingRemoval, setPendingRemoval] = useState<string | null>(null);
  const [notice, setNotice] = useState<string | null>(null);

  const commit = (edit: (finishes: AluminumFinish[]) => AluminumFinish[]) =>
    onChange((latest) => normalizeAluminumFinishes(edit(normalizeAluminumFinishes(latest))));

  const addFinish = (name: string, colour: string) =>
    commit((latest) => [...latest, createAluminumFinish(name, colour, latest)]);

  const updateCustom = (id: string, changes: Partial<AluminumFinish>) =>
    commit((latest) =>
      latest.map((finish) => (finish.id === id && !finish.system ? { ...finish, ...changes } : finish)),
    );

  const requestRemoveCustom = async (finish: AluminumFinish) => {
    const obstacle = await whyFinishStays(finish);
    setNotice(obstacle);
    setPendingRemoval(obstacle ? null : finish.id);
  };

  /** Asks again: the costs of a custom line can have changed while the question stood there. */
  const confirmRemoveCustom = async (finish: AluminumFinish) => {
    const obstacle = await whyFinishStays(finish);
    setPendingRemoval(null);
    setNotice(obstacle);
    if (obstacle) return;
    const removed = await commit((latest) => latest.filter(({ id }) => id !== finish.id));
    if (removed) setNotice(`Se eliminó “${finish.name}” del catálogo global.`);
  };

  return {
    finishes,
    notice,
    pendingRemoval,
    addFinish,
    updateCustom,
    requestRemoveCustom,
    confirmRemoveCustom,
    cancelRemoval: () => setPendingRemoval(null),
  };
}
