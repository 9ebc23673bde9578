export type QuotationStatus = 'pendiente' | 'aprobado' | 'en_proceso' | 'entregado' | 'cancelado';
