/*
 * Holds the Spanish words for the codes stored in records. Movement labels have a table of their
 * own, which is then spread into the wider table of statuses.
 */
import type { InventoryCategory, InventoryMovementType } from '@/lib/inventory/types';

/**
 * Typed by the union, so a new movement type does not compile until it has a label here. The
 * spread comes last below: a movement key equal to a status key would replace that status's label
 * in the whole table.
 */
const MOVEMENT_LABELS: Record<InventoryMovementType, string> = {
  opening_balance: 'Existencia inicial',
  entry: 'Entrada',
  purchase_receive: 'Recepción de compra',
  reserve: 'Reserva',
  release: 'Reserva liberada',
  production_consume: 'Consumo',
  remnant_created: 'Retazo',
  waste: 'Desperdicio',
  production_return: 'Devolución',
  adjustment_out: 'Consumo extra',
};

/** Statuses and types of all records. What the table lacks is printed as it is stored. */
export const BACKUP_STATUS_LABELS: Record<string, string> = {
  pendiente: 'Pendiente',
  aprobado: 'Aprobada',
  en_proceso: 'En proceso',
  entregado: 'Entregada',
  cancelado: 'Cancelada',
  requested: 'Solicitada',
  ordered: 'Ordenada',
  partially_received: 'Parcial',
  received: 'Recibida',
  cancelled: 'Cancelada',
  ready: 'Lista para producción',
  in_production: 'En producción',
  completed: 'Terminada',
  pending: 'Pendiente',
  scheduled: 'Programada',
  in_progress: 'En instalación',
  installed: 'Instalada',
  quote_payment: 'Abono de cotización',
  purchase_payment: 'Pago de compra',
  manual_expense: 'Gasto manual',
  ...MOVEMENT_LABELS,
};

/**
 * Complete for the union, so a lookup by category needs no fallback.
 */
export const BACKUP_CATEGORY_LABELS: Record<InventoryCategory, string> = {
  profile: 'Perfil',
  glass: 'Vidrio',
  duela: 'Duela',
  hardware: 'Herraje',
  other: 'Otro',
};
