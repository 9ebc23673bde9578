/*
 * Holds the default hardware of each window, door and bath line as names with a base quantity and
 * a default price, and makes copies of such a list with technical keys. A key is built from the
 * catalog, the name and the position, so renaming an item here, moving it or inserting one before
 * it changes keys that stored lists may already hold; a new item disturbs the least at the end.
 * Most lists are written out on their own, and a price changed in one doesn't reach the same name
 * in another, except where a list is derived from another.
 */
import type { HardwareTemplate } from './types';

/**
 * Two more lists come from this one, so a line edited here changes the hardware of all three.
 * `readonly` stops callers from adding, removing or sorting items through this type.
 */
export const HERRAJES_3PULG: readonly HardwareTemplate[] = [
  { nombre: 'Carretilla', cantidadBase: 2, precioDefault: 25 },
  { nombre: 'Jaladera', cantidadBase: 1, precioDefault: 35 },
  { nombre: 'Pijas para armar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Metros de felpa', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Kilos de vinil', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 4, precioDefault: 1 },
];

/**
 * The very same array under a second name, not a copy: an item changed through one name is changed
 * under the other too.
 */
export const HERRAJES_NACIONAL = HERRAJES_3PULG;

/**
 * Equal lines, but objects of their own, copied once when the module loads. An edit of the source
 * list above shows here as well, while an item changed at run time doesn't.
 */
export const HERRAJES_2PULG: readonly HardwareTemplate[] = HERRAJES_3PULG.map((item) => ({ ...item }));

/**
 * "Felpa" has the quantity and price that "Metros de felpa" has in `HERRAJES_3PULG`, 4 at 15, but
 * a search by name finds only one of them.
 */
export const HERRAJES_4600: readonly HardwareTemplate[] = [
  { nombre: 'Carretillas', cantidadBase: 2, precioDefault: 35 },
  { nombre: 'Jaladeras', cantidadBase: 1, precioDefault: 45 },
  { nombre: 'Felpa', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Escuadras hoja', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Escuadras marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Kit perimetral', cantidadBase: 1, precioDefault: 150 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 4, precioDefault: 1 },
];

/**
 * Three names begin with "Vinil", one at 120 and two at 10, so an item has to be found by its
 * whole name and not by how it begins.
 */
export const HERRAJES_3500: readonly HardwareTemplate[] = [
  { nombre: 'Cierre embutido', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Carretillas', cantidadBase: 2, precioDefault: 35 },
  { nombre: 'Accesorios de desagüe', cantidadBase: 1, precioDefault: 25 },
  { nombre: 'Felpa', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Kit gomas', cantidadBase: 1, precioDefault: 50 },
  { nombre: 'Vinil', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Vinil burbuja', cantidadBase: 1, precioDefault: 10 },
  { nombre: 'Vinil respaldo', cantidadBase: 1, precioDefault: 10 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Pijas de armado', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
];

/**
 * The last three lines repeat those of `HERRAJES_3500` with the same quantities and prices.
 * Nothing links the two lists, so a new price has to be entered in both.
 */
export const HERRAJES_FIJO_TUBULAR_3500: readonly HardwareTemplate[] = [
  { nombre: 'Escuadras para marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Vinil respaldo', cantidadBase: 1, precioDefault: 10 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * "Kilo de vinil" is "Kilos de vinil" in `HERRAJES_3PULG`, both 1 at 120. Compared as text they
 * are different items.
 */
export const HERRAJES_BANO: readonly HardwareTemplate[] = [
  { nombre: 'Carretillas', cantidadBase: 2, precioDefault: 35 },
  { nombre: 'Kilo de vinil', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Escuadras', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Pijas', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 4, precioDefault: 1 },
];

/**
 * Some base quantities are higher than elsewhere: 12 "Pijas para armar" against 8 in
 * `HERRAJES_3PULG`, and 6 "Tapones cubre pijas" against 4. Copying lines over from a window list
 * would lower them.
 */
export const HERRAJES_PUERTA: readonly HardwareTemplate[] = [
  { nombre: 'Bisagras de libro', cantidadBase: 3, precioDefault: 25 },
  { nombre: 'Pijas para armar', cantidadBase: 12, precioDefault: 1 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Chapa', cantidadBase: 1, precioDefault: 250 },
  { nombre: 'Vinil', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Remaches', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 6, precioDefault: 1 },
];

/**
 * The first item is the only one in these catalogs with `quantityCounts`, and the flag goes along
 * when the item is copied with its key. "Vinil respaldo" is 15 at 8 here, which makes 120, but 1
 * at 10 in `HERRAJES_3500`: quantity and price belong together and can't be carried over singly.
 */
export const HERRAJES_1400_VENTANA: readonly HardwareTemplate[] = [
  { nombre: 'Bisagra de 2 palas', cantidadBase: 2, precioDefault: 45, quantityCounts: true },
  { nombre: 'Bisagra de 3 palas', cantidadBase: 3, precioDefault: 65 },
  { nombre: 'Manija', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Brazos de proyección', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Limitador', cantidadBase: 1, precioDefault: 60 },
  { nombre: 'Escuadras marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Escuadras hojas', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Chapa', cantidadBase: 1, precioDefault: 250 },
  { nombre: 'Vinil respaldo', cantidadBase: 15, precioDefault: 8 },
  { nombre: 'Vinil burbuja', cantidadBase: 15, precioDefault: 8 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Tapones de desagüe', cantidadBase: 4, precioDefault: 1 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 4, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * The window's items without "Bisagra de 2 palas", in another order, and four more at the end.
 * "Chapa" stands at position 1 here and at 7 in the window list, so its key ends differently. The
 * kits for one and for two leaves both have a base quantity of 1, so a sum over the whole list
 * holds both, 180 and 280.
 */
export const HERRAJES_1400_PUERTA: readonly HardwareTemplate[] = [
  { nombre: 'Bisagra de 3 palas', cantidadBase: 3, precioDefault: 65 },
  { nombre: 'Chapa', cantidadBase: 1, precioDefault: 250 },
  { nombre: 'Manija', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Brazos de proyección', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Limitador', cantidadBase: 1, precioDefault: 60 },
  { nombre: 'Escuadras marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Escuadras hojas', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Vinil respaldo', cantidadBase: 15, precioDefault: 8 },
  { nombre: 'Vinil burbuja', cantidadBase: 15, precioDefault: 8 },
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Tapones de desagüe', cantidadBase: 4, precioDefault: 1 },
  { nombre: 'Tapones cubre pijas', cantidadBase: 4, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
  { nombre: 'Tensor / Espárrago', cantidadBase: 2, precioDefault: 100 },
  { nombre: 'Kit apertura 1 hoja', cantidadBase: 1, precioDefault: 180 },
  { nombre: 'Kit apertura 2 hojas', cantidadBase: 1, precioDefault: 280 },
  { nombre: 'Juego tapón pilastra', cantidadBase: 1, precioDefault: 35 },
];

/**
 * The door list below is copied from this one, so an item meant for windows alone would show up
 * there too.
 */
export const HERRAJES_4000_VENTANA: readonly HardwareTemplate[] = [
  { nombre: 'Escuadra Tetón Hoja Ventana Minimalista', cantidadBase: 4, precioDefault: 12 },
  { nombre: 'Escuadra Tetón Marco y Hoja Ventana', cantidadBase: 4, precioDefault: 10 },
  { nombre: 'Escuadra Inox. Alineamiento', cantidadBase: 2, precioDefault: 15 },
  { nombre: 'Junta Central', cantidadBase: 2, precioDefault: 20 },
  { nombre: 'Junta Polifunción', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Goma Aleta Respaldo', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Cremona Nefer Una Pala OB', cantidadBase: 1, precioDefault: 250 },
  { nombre: 'Empalme Cremona', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Juego Bisagra OB G2', cantidadBase: 2, precioDefault: 55 },
  { nombre: 'Kit Base OB Una Hoja G2-G3', cantidadBase: 1, precioDefault: 350 },
  { nombre: 'Compás Acorde a Medida', cantidadBase: 1, precioDefault: 120 },
  { nombre: 'Tapa Dren', cantidadBase: 4, precioDefault: 5 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * Starts out equal to the window list, as separate objects. The keys of the two differ only if
 * they are made with different catalog keys, since names and positions are the same.
 */
export const HERRAJES_4000_PUERTA: readonly HardwareTemplate[] = HERRAJES_4000_VENTANA.map((item) => ({ ...item }));

/**
 * "Kit Perimetral" is written "Kit perimetral" in `HERRAJES_4600`. An exact comparison takes them
 * for two items; `plainText` would make them one.
 */
export const HERRAJES_8500: readonly HardwareTemplate[] = [
  { nombre: 'Escuadra Hoja', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Escuadra Marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Carretilla', cantidadBase: 2, precioDefault: 65 },
  { nombre: 'Multipunto', cantidadBase: 1, precioDefault: 350 },
  { nombre: 'Cremona', cantidadBase: 1, precioDefault: 180 },
  { nombre: 'Tope', cantidadBase: 2, precioDefault: 15 },
  { nombre: 'Aleta Respaldo', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Kit Perimetral', cantidadBase: 1, precioDefault: 150 },
  { nombre: 'Felpa', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * "Espárrago" is an item of its own at 25 here, while the 1400 door has "Tensor / Espárrago" at
 * 100, so a search for part of the name would mix up two prices.
 */
export const HERRAJES_SERIE50: readonly HardwareTemplate[] = [
  { nombre: 'Chapa', cantidadBase: 1, precioDefault: 250 },
  { nombre: 'Felpas', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Gomas', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Tornillería', cantidadBase: 12, precioDefault: 1 },
  { nombre: 'Espárrago', cantidadBase: 2, precioDefault: 25 },
  { nombre: 'Pasador', cantidadBase: 1, precioDefault: 85 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * "Multipunto", "Kit Perimetral" and both "Escuadra" lines match `HERRAJES_8500` in quantity and
 * price, but are written out again: a change there doesn't arrive here. The rollers do differ,
 * with 75 against 65.
 */
export const HERRAJES_SERIE80: readonly HardwareTemplate[] = [
  { nombre: 'Empaques', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Felpas', cantidadBase: 4, precioDefault: 15 },
  { nombre: 'Carretillas', cantidadBase: 2, precioDefault: 75 },
  { nombre: 'Manija', cantidadBase: 1, precioDefault: 150 },
  { nombre: 'Multipunto', cantidadBase: 1, precioDefault: 350 },
  { nombre: 'Escuadra Hoja', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Escuadra Marco', cantidadBase: 4, precioDefault: 8 },
  { nombre: 'Kit Perimetral', cantidadBase: 1, precioDefault: 150 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/**
 * The shortest list together with that of the tubular fixed window. At their base quantities the
 * four lines come to 8 + 8 + 80 + 90 = 186.
 */
export const HERRAJES_VENTANA_FIJA: readonly HardwareTemplate[] = [
  { nombre: 'Pijas para instalar', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Taquetes', cantidadBase: 8, precioDefault: 1 },
  { nombre: 'Silicón', cantidadBase: 1, precioDefault: 80 },
  { nombre: 'Acrilastic', cantidadBase: 1, precioDefault: 90 },
];

/** Copies of the items, each with the technical key by which a stored list finds it again after a change of name. */
export function catalogoHerrajesConClaves(items: readonly HardwareTemplate[], catalogKey: string): HardwareTemplate[] {
  // Positions count from 0: under the catalog key "nacional-2p" the first item gets
  // "nacional-2p:Carretilla:0". The position keeps two items of one name apart. The key stands
  // behind the spread, so it replaces one that the item already had, and the catalog's own items
  // stay without keys.
  return items.map((item, position) => ({ ...item, claveTecnica: `${catalogKey}:${item.nombre}:${position}` }));
}
