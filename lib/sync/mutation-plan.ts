import type { SyncMutationPlan } from './types';

/** Whether a change applies: only when it was made on the record as it stands now. None stands as version 0. */
export function planSyncMutation(
  current: { version: number } | null | undefined,
  change: { baseVersion: number },
): SyncMutationPlan {
  const currentVersion = current?.version ?? 0;
  return currentVersion === change.baseVersion
    ? { status: 'apply', nextVersion: currentVersion + 1 }
    : { status: 'conflict', currentVersion };
}
