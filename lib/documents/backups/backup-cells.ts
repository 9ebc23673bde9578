/*
 * Turns stored values into the words that a printed backup shows.
 */
import { dateWithHour } from '@/lib/localization/dates';
import { ownValue } from '@/lib/records/own-value';
import { BACKUP_STATUS_LABELS } from './backup-labels';

/** Stands for a value that is missing. */
export const NO_VALUE = '—';

/**
 * An empty string counts as missing, too.
 */
export const formatDate = (stored: string | undefined): string => (stored ? dateWithHour(stored) : NO_VALUE);

/**
 * A status without a label loses its underscores: "on_hold" becomes "on hold".
 */
export const statusLabel = (status: string): string =>
  ownValue(BACKUP_STATUS_LABELS, status) ?? status.replaceAll('_', ' ');
