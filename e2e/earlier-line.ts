/**
 * Makes a stored sliding line of two leaves, in which cut turns each profile into a formula on the
 * height A or the base B. The operations are pairs of operator and value: ['/', 2] on B halves the
 * base, and a profile without any takes the full side.
 */
const cut = (id: string, nombre: string, variable: 'A' | 'B', ...operations: [string, number][]) => ({
  id,
  nombre,
  formula: { variable, operations: operations.map(([operator, value]) => ({ operator, value })) },
  cantidad: 1,
});
/**
 * Taken off the glass of both leaves, so a change to one of them shows as a difference.
 */
const lessGlass = { descuentoAltura: 3, descuentoBase: 2 };

/** A sliding line as an early version stored it. */
export const EARLIER_LINE = {
  id: 'early',
  nombre: 'Corrediza',
  serie: 'Serie 100',
  tipoApertura: 'corrediza',
  modulaciones: [
    {
      hojas: 2,
      activa: true,
      horizontales: [cut('rail', 'Zoclo', 'B', ['/', 2])],
      vidrioFija: lessGlass,
      vidrioCorrediza: lessGlass,
    },
  ],
  perfilesMarco: [{ ...cut('track', 'Riel', 'B'), posicion: 'horizontal' }],
  perfilesHojaVertical: [{ ...cut('stile', 'Cerco', 'A', ['-', 3]), posicion: 'vertical' }],
  perfilesAdicionales: [],
  herrajes: [{ id: 'roller', nombre: 'Carretilla', cantidadBase: 2, precio: 80, aplicaPorHoja: true }],
  perfilesCuadricula: [{ id: 'bar', nombre: 'Intermedio', anchoPerfil: 2.5, precioMetroLineal: 90 }],
  createdAt: '2025-01-01T00:00:00.000Z',
  updatedAt: '2025-01-01T00:00:00.000Z',
};
