/** How an exchange of records with the server went. */
export interface SyncRunResult {
  /** Whether there was one at all. */
  active: boolean;
  pushed: number;
  pulled: number;
  conflicts: number;
  /** Changes that still wait. */
  pending: number;
  reason: string;
  error: string | null;
  /** The server no longer lets the device into its branch. */
  accessSuspended: boolean;
}

let running: Promise<SyncRunResult> | null = null;

/** The one way to start an exchange. Whoever comes while one runs gets its result. */
export function runPeriodicSync(reason = 'manual'): Promise<SyncRunResult> {
  running ??= executeSync(reason).finally(() => {
    running = null;
  });
  return running;
}

/** This edition works on the records of its device alone: there is nothing to exchange. */
async function executeSync(reason: string): Promise<SyncRunResult> {
  return {
    active: false,
    pushed: 0,
    pulled: 0,
    conflicts: 0,
    pending: 0,
    reason,
    error: null,
    accessSuspended: false,
  };
}
