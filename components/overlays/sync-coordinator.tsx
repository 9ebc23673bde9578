/**
 * Shows nothing and starts nothing: this edition works on the records of its device. Here an exchange would listen to
 * `subscribeSyncRequested`, watch its intervals and call `runPeriodicSync`.
 */
export function SyncCoordinator() {
  return null;
}
