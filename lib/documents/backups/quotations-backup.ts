/*
 * Lists the saved quotations in the order given, one row each. The amount is first chosen by
 * quotationAmount and then written in the currency of the quotation's own regional settings, if it
 * has any.
 */
import { formatAmount } from '@/lib/localization/format-amount';
import type { Quotation } from '@/lib/quote/quotation';
import { getQuotationPhysicalPieceCount } from '@/lib/quote/saved-quotation-pieces';
import type { BackupDocument } from '../types';
import { NO_VALUE, statusLabel } from './backup-cells';
import { backupSection } from './backup-section';

export const buildQuotationsBackupDocument = (quotations: readonly Quotation[]): BackupDocument => ({
  title: 'Respaldo de cotizaciones',
  subtitle: 'Historial comercial local de TOLVARINESCA ERP',
  sections: [
    backupSection({
      title: 'Cotizaciones guardadas',
      entries: quotations,
      columns: {
        Folio: ({ id }) => id,
        Cliente: ({ cliente }) => cliente.nombre || 'Cliente sin nombre',
        Fecha: ({ fecha }) => fecha || NO_VALUE,
        // The operational summary uses the same default, so a quotation without a status is
        // pending in both documents.
        Estado: ({ status = 'pendiente' }) => statusLabel(status),
        Piezas: getQuotationPhysicalPieceCount,
        Total: (quotation) => formatAmount(quotationAmount(quotation), quotation.regionalConfig?.currencyCode),
      },
      emptyMessage: 'Aún no hay cotizaciones guardadas.',
    }),
  ],
});

/**
 * Chooses between two stored prices and calculates no tax itself: with 1000 in precioRecomendado
 * and 1160 in precioConIva, an active IVA gives 1160 and an inactive one 1000.
 */
const quotationAmount = ({ ivaActivo, precioConIva, precioRecomendado }: Quotation): number =>
  ivaActivo ? precioConIva : precioRecomendado;
