/** Will invite a user who is not signed in to do so with a Google account. */
export function AccountMigrationGate() {
  return null;
}
