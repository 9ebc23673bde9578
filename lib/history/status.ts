/*
 * Fixed label and colour for each quotation status, keyed by the stored value.
 */
import type { QuotationStatus } from '@/lib/quote/types';

/**
 * The import check takes its accepted statuses from these keys, so removing one drops that status
 * from imported quotations.
 */
export const QUOTE_STATUS_LABELS: Record<QuotationStatus, string> = {
  pendiente: 'Pendiente',
  aprobado: 'Aprobada',
  en_proceso: 'En Proceso',
  entregado: 'Entregada',
  cancelado: 'Cancelada',
};

export const QUOTE_STATUS_COLORS: Record<QuotationStatus, string> = {
  pendiente: '#F59E0B',
  aprobado: '#10B981',
  en_proceso: '#3B82F6',
  entregado: '#8B5CF6',
  cancelado: '#EF4444',
};
