/*
 * Lists the workshop's movements that belong to production, each with its order, material and
 * measure. The filter runs before newestFirst, so the limit counts production movements alone; in
 * the opposite order, many recent movements of other kinds would crowd them out of the table.
 */
import { materialNames } from '@/lib/inventory/material-name';
import { measureText } from '@/lib/inventory/measure-text';
import type { InventoryMovement, InventoryMovementType, InventoryState } from '@/lib/inventory/types';
import { newestFirst } from '@/lib/records/newest-first';
import type { BackupDocument } from '../types';
import { formatDate, NO_VALUE, statusLabel } from './backup-cells';
import { backupSection } from './backup-section';
import { shortOrderId } from './work-orders-backup';

const MOST_MOVEMENTS = 300;

/**
 * These types count as production even when the movement carries no work order.
 */
const PRODUCTION_TYPES: ReadonlySet<InventoryMovementType> = new Set([
  'production_consume',
  'production_return',
  'remnant_created',
  'waste',
]);

export function buildProductionBackupDocument({ movements, items }: InventoryState): BackupDocument {
  const nameOf = materialNames(items);
  return {
    title: 'Respaldo de producción',
    subtitle: 'Consumos, devoluciones, retazos y desperdicios del taller',
    sections: [
      backupSection({
        title: 'Movimientos de producción',
        entries: newestFirst(movements.filter(isOfProduction), ({ createdAt }) => createdAt, MOST_MOVEMENTS),
        columns: {
          Fecha: ({ createdAt }) => formatDate(createdAt),
          // A movement let in by its type may lack an order, and shortOrderId needs a string to
          // work on.
          Orden: ({ workOrderId }) => (workOrderId ? shortOrderId(workOrderId) : NO_VALUE),
          Movimiento: ({ type }) => statusLabel(type),
          Material: ({ materialId }) => nameOf(materialId),
          Detalle: measureText,
          Nota: ({ note }) => note || NO_VALUE,
        },
        emptyMessage: 'Aún no hay movimientos de producción.',
      }),
    ],
  };
}

/**
 * Either condition is enough: a movement of a type outside the set still belongs here if it names
 * a work order.
 */
const isOfProduction = ({ workOrderId, type }: InventoryMovement): boolean =>
  Boolean(workOrderId) || PRODUCTION_TYPES.has(type);
