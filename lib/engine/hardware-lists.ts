import type { HardwareTemplate } from '@/lib/settings/types';
import type { HardwareLine, TwoLeafConfig } from './types';

/** Hardware that each sliding leaf has for itself, by the word that names it. */
const FOR_EACH_SLIDING_LEAF = /carretilla|jaladera/i;

/** A sliding window of the national line. */
export function calcHerrajesNacional(
  templates: readonly HardwareTemplate[],
  leaves: number,
  twoLeafConfig: TwoLeafConfig = 'fija_corrediza',
): HardwareLine[] {
  const bothSlide = leaves === 2 && twoLeafConfig === 'dos_corredizas';
  return templates.map((template) => {
    const forBoth = bothSlide && FOR_EACH_SLIDING_LEAF.test(template.claveTecnica || template.nombre);
    return toLine(template, forBoth ? 2 : leafPairs(leaves));
  });
}

/** A sliding window of series 4600. */
export function calcEscuadras4600(templates: readonly HardwareTemplate[], leaves: number): HardwareLine[] {
  return templates.map((template) => toLine(template, leafPairs(leaves)));
}

export function calcHerrajesPuerta(templates: readonly HardwareTemplate[], leaves: number): HardwareLine[] {
  return templates.map((template) => toLine(template, leaves));
}

export function calcHerrajesBano(templates: readonly HardwareTemplate[]): HardwareLine[] {
  return templates.map((template) => toLine(template, 1));
}

/** A fixed window, and the fixed panels of a composite piece. */
export function calcHerrajesVentanaFija(templates: readonly HardwareTemplate[]): HardwareLine[] {
  return templates.map((template) => toLine(template, 1));
}

/** The catalogs of sliding windows count for two leaves. */
const leafPairs = (leaves: number) => Math.ceil(leaves / 2);

function toLine(template: HardwareTemplate, factor: number): HardwareLine {
  const { nombre, cantidadBase, precioDefault: precio, claveTecnica, manualQuantity } = template;
  const cantidad = manualQuantity === true ? cantidadBase : cantidadBase * factor;
  return { nombre, cantidad, precio, claveTecnica, manualQuantity };
}
