/*
 * Renders the fixed Spanish text that tells a workshop what a cost contribution holds and what it
 * leaves out. It ends in a highlighted notice whose two thresholds are read from the notice
 * library, so the figures shown follow the constants. It takes no props and holds no state; the
 * dialog puts it at the top of its scrolling area, above what the caller adds.
 */
import { AppText } from '@/components/ui/app-text';
import { Notice } from '@/components/ui/notice';
import { COST_REFERENCE_MIN_AGE_DAYS, COST_REFERENCE_MIN_CONTRIBUTIONS } from '@/lib/cost-reference/notice';

/** What is shared and what never is. Another promise needs another `COST_REFERENCE_NOTICE_VERSION`. */
export function NoticeCopy() {
  // A fragment adds no box, so the three blocks become direct children of the scroll area and take
  // its `gap-4` spacing.
  return (
    <>
      <AppText tone="muted">
        Con esta opción activa, la app puede enviar los valores de configuración de materiales estándar para formar
        referencias históricas nacionales de costos. Una aportación puede incluir perfiles, vidrio, paneles de relleno,
        herrajes, consumibles, mosquitero y accesorios estándar, cada uno con su identificador técnico, su presentación
        y su costo base con IVA incluido.
      </AppText>
      <AppText tone="muted">
        Si participas, eliges voluntariamente el estado de México donde sueles comprar tus materiales. No se usan GPS,
        dirección IP, domicilio, sucursal ni ubicación precisa, y la aportación viaja por una ruta separada de tu
        cuenta. No se envían cotizaciones, clientes, proyectos, historial, nombres, correo electrónico, identidad de la
        cuenta, proveedor, ubicación precisa, precios de venta, utilidades ni márgenes.
      </AppText>
      <Notice
        icon="analytics"
        text={`Una referencia sólo se genera con al menos ${COST_REFERENCE_MIN_CONTRIBUTIONS} aportaciones válidas y ${COST_REFERENCE_MIN_AGE_DAYS} días de antigüedad. Participar es opcional y no cambia las funciones de ERP.`}
      />
    </>
  );
}
