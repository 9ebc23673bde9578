/*
 * Turns a line and the measures of an opening into cuts, priced hardware, panes and two totals.
 * Lengths come from formulas evaluated against the same opening, and counts are multiplied either
 * by the units or by the leaves of all units. The panes are sized last, from the first horizontal
 * and the first vertical of a leaf.
 */
import { evaluateFormula } from './formulas';
import type { CustomFormulaV1, CustomGlassDiscountV1, CustomLineV1, CustomModulationV1, CustomPieceV1 } from './types';

interface NamedProfile {
  nombre: string;
  formula: CustomFormulaV1;
  cantidad: number;
}

/** Cuts, hardware and panes of a piece whose line is in the earlier form. */
export function calcularLineaPersonalizada(
  line: CustomLineV1,
  base: number,
  height: number,
  leaves: number,
  quantity = 1,
): CustomPieceV1 {
  const measure = (formula: CustomFormulaV1) => evaluateFormula(formula, height, base);
  const perLeaf = leaves * quantity;
  // Whether the modulation is active plays no part. Without one for this leaf count there are no
  // horizontals and no panes.
  const modulation = line.modulaciones.find(({ hojas }) => hojas === leaves);

  // Nameless profiles are dropped before the formula runs, measures of 0 or less after it, so a
  // formula that subtracts too much gives no cut.
  const cutsOf = <P extends NamedProfile>(part: string, profiles: P[], countOf: (profile: P) => number) =>
    profiles
      .filter(({ nombre }) => nombre !== '')
      .map((profile) => ({
        perfil: `${part}: ${profile.nombre}`,
        medida: measure(profile.formula),
        cantidad: profile.cantidad * countOf(profile),
      }))
      .filter(({ medida }) => medida > 0);

  const cortes = [
    ...cutsOf('Marco', line.perfilesMarco, () => quantity),
    ...cutsOf('Hoja V', line.perfilesHojaVertical, () => perLeaf),
    ...cutsOf('Hoja H', modulation?.horizontales ?? [], () => perLeaf),
    ...cutsOf('Adicional', line.perfilesAdicionales, ({ aplicaPorHoja }) => (aplicaPorHoja ? perLeaf : quantity)),
  ];

  const herrajes = line.herrajes
    .filter(({ nombre, precio }) => nombre !== '' && precio > 0)
    .map(({ nombre, cantidadBase, precio, aplicaPorHoja }) => {
      const cantidad = cantidadBase * (aplicaPorHoja ? perLeaf : quantity);
      return { nombre, cantidad, precio, total: cantidad * precio };
    });

  const [firstHorizontal] = modulation?.horizontales ?? [];
  const [firstVertical] = line.perfilesHojaVertical;
  // Without a horizontal the leaf is an even share of the base, 150 / 2 = 75; without a vertical
  // it is as high as the opening. The first entry decides even when it is nameless and gives no
  // cut.
  const leaf = {
    width: firstHorizontal ? measure(firstHorizontal.formula) : base / leaves,
    height: firstVertical ? measure(firstVertical.formula) : height,
  };
  // An odd leaf goes to the sliding ones: of three leaves two slide and one is fixed.
  const slidingLeaves = line.tipoApertura === 'fija' ? 0 : Math.ceil(leaves / 2);
  return {
    cortes,
    herrajes,
    vidrios: modulation ? panesOf(modulation, leaf, { slidingLeaves, leaves, quantity }) : [],
    costoHerrajes: herrajes.reduce((sum, { total }) => sum + total, 0),
    totalPerfiles: cortes.reduce((sum, { medida, cantidad }) => sum + medida * cantidad, 0),
  };
}

function panesOf(
  { vidrioFija, vidrioCorrediza }: CustomModulationV1,
  leaf: { width: number; height: number },
  { slidingLeaves, leaves, quantity }: { slidingLeaves: number; leaves: number; quantity: number },
): CustomPieceV1['vidrios'] {
  // A discount larger than the leaf gives 0, not a negative measure. Such a pane stays in the
  // list, because the filter below looks at the count alone.
  const pane = (etiqueta: string, discount: CustomGlassDiscountV1, count: number) => ({
    etiqueta,
    ancho: Math.max(0, leaf.width - discount.descuentoBase),
    alto: Math.max(0, leaf.height - discount.descuentoAltura),
    cantidad: count * quantity,
  });
  return [
    pane('Vidrio hoja fija', vidrioFija, leaves - slidingLeaves),
    pane('Vidrio hoja corrediza', vidrioCorrediza, slidingLeaves),
  ].filter(({ cantidad }) => cantidad > 0);
}
