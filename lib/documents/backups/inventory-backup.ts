/*
 * Builds the inventory backup as two tables, the active materials with their stock and the latest
 * movements. Names and lots are indexed by material id before the tables are made, so a row finds
 * its own by lookup and doesn't search the lists again.
 */
import { activeLotsByMaterial } from '@/lib/inventory/lots';
import { materialName, materialNames } from '@/lib/inventory/material-name';
import { measureText } from '@/lib/inventory/measure-text';
import type { InventoryLot, InventoryState } from '@/lib/inventory/types';
import { newestFirst } from '@/lib/records/newest-first';
import { ownValue } from '@/lib/records/own-value';
import type { BackupDocument } from '../types';
import { formatDate, NO_VALUE, statusLabel } from './backup-cells';
import { BACKUP_CATEGORY_LABELS } from './backup-labels';
import { backupSection } from './backup-section';

const MOST_MOVEMENTS = 200;

export function buildInventoryBackupDocument(operations: InventoryState): BackupDocument {
  // Takes all items, not just the active ones, because a movement may refer to a material that has
  // since been deactivated and should still show its name.
  const nameOf = materialNames(operations.items);
  const stockOf = activeLotsByMaterial(operations.lots);
  const active = operations.items.filter((item) => item.active);
  return {
    title: 'Respaldo de inventario',
    subtitle: 'Catálogo, existencias, lotes y movimientos locales',
    sections: [
      backupSection({
        title: 'Existencias por material',
        // Of a thousand materials a workshop has some twenty: they fit the first page.
        entries: [...active.filter(({ id }) => stockOf.has(id)), ...active.filter(({ id }) => !stockOf.has(id))],
        columns: {
          Material: materialName,
          // A category without a label of its own is printed as stored.
          Categoría: ({ category }) => ownValue(BACKUP_CATEGORY_LABELS, category) ?? category,
          // On two lines it makes nearly a thousand rows half as high again.
          Control: ({ system }) => (system ? 'Catálogo\u00a0ERP' : 'Manual'),
          // A material without lots yields undefined here, which the default parameter of
          // stockDescription turns into an empty list, and that into "Sin existencia". Two lots
          // are written one after the other, as in "3 × 244 × 183 cm; 12 pieza(s)".
          Existencia: ({ id }) => stockDescription(stockOf.get(id)),
        },
        emptyMessage: 'No hay materiales activos en inventario.',
      }),
      backupSection({
        title: 'Movimientos recientes',
        entries: newestFirst(operations.movements, ({ createdAt }) => createdAt, MOST_MOVEMENTS),
        columns: {
          Fecha: ({ createdAt }) => formatDate(createdAt),
          Movimiento: ({ type }) => statusLabel(type),
          Material: ({ materialId }) => nameOf(materialId),
          'Cantidad / medida': measureText,
          Nota: ({ note }) => note || NO_VALUE,
        },
        emptyMessage: 'Aún no hay movimientos de inventario.',
      }),
    ],
  };
}

/** What there is of one material, lot by lot. */
const stockDescription = (lots: readonly InventoryLot[] = []): string =>
  lots.map(measureText).join('; ') || 'Sin existencia';
