/*
 * Lists the installations, in the order received, in a backup document with one table. Nested data
 * is condensed into single cells: the checklist into a tally, photos and signature into one line.
 */
import type { Installation } from '@/lib/inventory/types';
import type { BackupDocument } from '../types';
import { statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

export const buildInstallationsBackupDocument = (installations: readonly Installation[]): BackupDocument => ({
  title: 'Respaldo de instalación',
  subtitle: 'Agenda, checklist, evidencia y firma de cada instalación',
  sections: [
    backupSection({
      title: 'Instalaciones registradas',
      entries: installations,
      columns: {
        Cliente: ({ clientName }) => clientName,
        Estado: ({ status }) => statusLabel(status),
        Programación: ({ scheduledAt }) => scheduledAt || 'Sin fecha',
        Responsable: ({ responsible }) => responsible || 'Sin responsable',
        // Three completed steps of five read "3/5 completadas"; an empty checklist reads "0/0
        // completadas".
        Checklist: ({ checklist }) =>
          `${checklist.filter(({ completed }) => completed).length}/${checklist.length} completadas`,
        // signatureUri alone decides whether there is a signature: a name without it still gives
        // "Sin firma", and a signature without a name gives "Firma: Sí".
        Evidencia: ({ photoUris, signatureUri, signedBy }) =>
          `${photoUris.length} foto(s) · ${signatureUri ? `Firma: ${signedBy || 'Sí'}` : 'Sin firma'}`,
      },
      emptyMessage: 'Aún no hay instalaciones registradas.',
    }),
  ],
});
