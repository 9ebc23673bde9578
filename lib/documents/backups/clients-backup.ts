/*
 * Turns the client directory entries into a backup document with a single table. Entries go to
 * backupSection in the order given, and each column is a function that reads one entry, so a
 * heading and the way its cells are filled sit together.
 */
import type { ClientDirectoryEntry } from '@/lib/history/client-directory';
import { formatAmount } from '@/lib/localization/format-amount';
import { joined } from '@/lib/records/joined';
import type { BackupDocument } from '../types';
import { NO_VALUE } from './backup-cells';
import { backupSection } from './backup-section';

export const buildClientsBackupDocument = (clients: readonly ClientDirectoryEntry[]): BackupDocument => ({
  title: 'Respaldo de clientes',
  subtitle: 'Directorio derivado de cotizaciones guardadas',
  sections: [
    backupSection({
      title: 'Clientes registrados',
      entries: clients,
      columns: {
        Cliente: ({ name }) => name,
        // The fallback uses || and not ??, so that an empty string gets the replacement text as
        // well as a missing value.
        Contacto: ({ phone }) => phone || 'Sin teléfono',
        'Proyecto / dirección': ({ project, address }) => joined([project, address]) || 'Sin datos adicionales',
        Cotizaciones: ({ quoteCount }) => quoteCount,
        'Valor cotizado': ({ quotedTotal }) => formatAmount(quotedTotal),
        'Última cotización': ({ lastDate }) => lastDate || NO_VALUE,
      },
      emptyMessage: 'Aún no hay clientes derivados de cotizaciones guardadas.',
    }),
  ],
});
