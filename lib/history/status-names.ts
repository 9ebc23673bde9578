import { uiText } from '@/lib/localization/ui-text';
import type { QuotationStatus } from '@/lib/quote/types';
import { ownValue } from '@/lib/records/own-value';
import { QUOTE_STATUS_COLORS, QUOTE_STATUS_LABELS } from './status';

interface StatusOption {
  value: QuotationStatus;
  label: string;
}

/** The statuses as the user chooses among them. */
export const statusOptions = (): StatusOption[] => [
  { value: 'pendiente', label: uiText('Pendiente') },
  { value: 'aprobado', label: uiText('Aprobada') },
  { value: 'en_proceso', label: uiText('En Producción') },
  { value: 'entregado', label: uiText('Entregada') },
  { value: 'cancelado', label: uiText('Cancelada') },
];

const UNKNOWN_STATUS_COLOR = '#64748B';

/** Name and colour of a stored status, which another version may have written. */
export const statusBadge = (status: QuotationStatus): { label: string; color: string } => ({
  label: status === 'en_proceso' ? uiText('En Producción') : (ownValue(QUOTE_STATUS_LABELS, status) ?? status),
  color: ownValue(QUOTE_STATUS_COLORS, status) ?? UNKNOWN_STATUS_COLOR,
});
