import { ownValue } from '@/lib/records/own-value';
import { BACKUP_STATUS_LABELS } from './backup-labels';

/** Stands for a value that is missing. */
export const NO_VALUE = '—';

let dateFormatter: Intl.DateTimeFormat | undefined;

/** A stored time as this device's clock shows it. What is no time is printed as it is. */
export function formatDate(stored: string | undefined): string {
  if (!stored) return NO_VALUE;
  const date = new Date(stored);
  if (Number.isNaN(date.getTime())) return stored;
  dateFormatter ??= new Intl.DateTimeFormat('es-MX', { dateStyle: 'medium', timeStyle: 'short' });
  return dateFormatter.format(date);
}

export const statusLabel = (status: string): string =>
  ownValue(BACKUP_STATUS_LABELS, status) ?? status.replaceAll('_', ' ');

/** "Casa Ruiz · Calle 5": texts that are empty are left out. */
export const joined = (texts: readonly (string | undefined)[]): string => texts.filter(Boolean).join(' · ');
