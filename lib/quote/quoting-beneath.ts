/**
 * Whether a quotation waits under the screen on top of `routes`. One that was left for the home screen doesn't: a home
 * screen can have taken the place of a screen that was opened from the wizard, whose steps then still lie beneath it.
 */
export function isQuotingBeneath(routes: readonly { name: string }[]): boolean {
  const names = routes.slice(0, -1).map(({ name }) => name);
  return names.slice(names.lastIndexOf('(tabs)') + 1).some((name) => name.startsWith('quote/'));
}
