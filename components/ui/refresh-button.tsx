/** On the phone the list is pulled down instead. */
export function RefreshButton(_props: { refreshing: boolean; onRefresh: () => unknown }) {
  return null;
}
