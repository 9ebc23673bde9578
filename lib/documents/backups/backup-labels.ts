import type { InventoryCategory } from '@/lib/inventory/types';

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
};

export const BACKUP_CATEGORY_LABELS: Record<InventoryCategory, string> = {
  profile: 'Perfil',
  glass: 'Vidrio',
  duela: 'Duela',
  hardware: 'Herraje',
  other: 'Otro',
};
