import { useMemo, useState } from 'react';
import { whyFinishStays } from '@/lib/custom-lines/finish-in-use';
import { createAluminumFinish, normalizeAluminumFinishes } from '@/lib/settings/finishes';
import type { AluminumFinish } from '@/lib/settings/types';
import { useSettingsDraft } from '../settings-draft';

/** Stores the latest list as edited, at once. Answers whether it is stored, and tells the user when it isn't. */
export type StoreFinishes = (edit: (latest: readonly AluminumFinish[]) => AluminumFinish[]) => Promise<boolean>;

/** The finish that the user wants to remove, and why it has to stay; without an obstacle the user is asked. */
interface Removal {
  finishId: string;
  obstacle: string | null;
}

/** Other records know a finish by its id, so nothing here changes one. Every change is stored at once. */
export function useFinishesEditor(stored: readonly AluminumFinish[], onChange: StoreFinishes) {
  const { lineCosts } = useSettingsDraft();
  const finishes = useMemo(() => normalizeAluminumFinishes(stored), [stored]);
  const [removal, setRemoval] = useState<Removal | null>(null);
  const [removed, setRemoved] = useState<string | null>(null);

  const commit = (edit: (finishes: AluminumFinish[]) => AluminumFinish[]) =>
    onChange((latest) => normalizeAluminumFinishes(edit(normalizeAluminumFinishes(latest))));

  const addFinish = (name: string, colour: string) =>
    commit((latest) => [...latest, createAluminumFinish(name, colour, latest)]);

  const updateCustom = (id: string, changes: Partial<AluminumFinish>) =>
    commit((latest) =>
      latest.map((finish) => (finish.id === id && !finish.system ? { ...finish, ...changes } : finish)),
    );

  /** Answers whether nothing stands against it. */
  const requestRemoveCustom = async (finish: AluminumFinish): Promise<boolean> => {
    const obstacle = await whyFinishStays(finish, [...lineCosts.current().unsaved.values()]);
    setRemoved(null);
    setRemoval({ finishId: finish.id, obstacle });
    return obstacle === null;
  };

  /** Asks again: the costs of a custom line can have changed while the question stood there. */
  const confirmRemoveCustom = async (finish: AluminumFinish) => {
    if (!(await requestRemoveCustom(finish))) return;
    setRemoval(null);
    const isStored = await commit((latest) => latest.filter(({ id }) => id !== finish.id));
    if (isStored) setRemoved(finish.name);
  };

  return {
    finishes,
    removal,
    /** The name of the finish that was just removed. */
    removed,
    addFinish,
    updateCustom,
    requestRemoveCustom,
    confirmRemoveCustom,
    cancelRemoval: () => setRemoval(null),
  };
}
