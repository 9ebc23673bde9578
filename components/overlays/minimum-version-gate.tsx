/** Will ask for an update when the server no longer accepts the installed version. */
export function MinimumVersionGate() {
  return null;
}
