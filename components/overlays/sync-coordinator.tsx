/** Shows nothing. Will keep what an exchange of records with the server needs at hand. */
export function SyncCoordinator() {
  return null;
}
