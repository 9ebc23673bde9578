import type { BackupSection } from '../types';

interface Table<Entry> {
  title: string;
  /** One row each. */
  entries: readonly Entry[];
  /** What each column shows, in print order. */
  columns: Record<string, (entry: Entry) => string | number>;
  emptyMessage: string;
}

export const backupSection = <Entry>({ title, entries, columns, emptyMessage }: Table<Entry>): BackupSection => ({
  title,
  columns: Object.keys(columns),
  rows: entries.map((entry) => Object.values(columns).map((cell) => cell(entry))),
  emptyMessage,
});
