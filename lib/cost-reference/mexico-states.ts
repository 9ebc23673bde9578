/**
 * Lists the Mexican states with their codes and the names shown for them, and answers lookups by
 * code from that single list. The validity check goes through the label lookup, so a state added
 * to the list is at once both valid and named.
 */
export interface MexicoState {
  /** ISO 3166-2. */
  code: string;
  label: string;
}

/** By name, as they are offered; the Estado de México stands under M. */
export const MEXICO_STATES: readonly MexicoState[] = [
  { code: 'MX-AGU', label: 'Aguascalientes' },
  { code: 'MX-BCN', label: 'Baja California' },
  { code: 'MX-BCS', label: 'Baja California Sur' },
  { code: 'MX-CAM', label: 'Campeche' },
  { code: 'MX-CHP', label: 'Chiapas' },
  { code: 'MX-CHH', label: 'Chihuahua' },
  { code: 'MX-CMX', label: 'Ciudad de México' },
  { code: 'MX-COA', label: 'Coahuila' },
  { code: 'MX-COL', label: 'Colima' },
  { code: 'MX-DUR', label: 'Durango' },
  { code: 'MX-GUA', label: 'Guanajuato' },
  { code: 'MX-GRO', label: 'Guerrero' },
  { code: 'MX-HID', label: 'Hidalgo' },
  { code: 'MX-JAL', label: 'Jalisco' },
  { code: 'MX-MEX', label: 'Estado de México' },
  { code: 'MX-MIC', label: 'Michoacán' },
  { code: 'MX-MOR', label: 'Morelos' },
  { code: 'MX-NAY', label: 'Nayarit' },
  { code: 'MX-NLE', label: 'Nuevo León' },
  { code: 'MX-OAX', label: 'Oaxaca' },
  { code: 'MX-PUE', label: 'Puebla' },
  { code: 'MX-QUE', label: 'Querétaro' },
  { code: 'MX-ROO', label: 'Quintana Roo' },
  { code: 'MX-SLP', label: 'San Luis Potosí' },
  { code: 'MX-SIN', label: 'Sinaloa' },
  { code: 'MX-SON', label: 'Sonora' },
  { code: 'MX-TAB', label: 'Tabasco' },
  { code: 'MX-TAM', label: 'Tamaulipas' },
  { code: 'MX-TLA', label: 'Tlaxcala' },
  { code: 'MX-VER', label: 'Veracruz' },
  { code: 'MX-YUC', label: 'Yucatán' },
  { code: 'MX-ZAC', label: 'Zacatecas' },
];

/**
 * Codes are compared exactly: "MX-JAL" gives "Jalisco", while "mx-jal" or "JAL" gives null.
 */
export const getCostReferenceStateLabel = (code: string): string | null =>
  MEXICO_STATES.find((state) => state.code === code)?.label ?? null;

/**
 * Relies on each state having a label; an unknown code, the empty text included, is false.
 */
export const isMexicoStateCode = (code: string): boolean => getCostReferenceStateLabel(code) !== null;
