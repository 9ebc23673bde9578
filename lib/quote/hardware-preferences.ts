import type { CompositeConfig } from '@/lib/engine/composite';
import type { HardwareLine } from '@/lib/engine/types';
import { normalizeHardwarePreferences } from '@/lib/settings/hardware-preferences';
import type { HardwarePreference } from '@/lib/settings/types';
import type { QuoteState } from './types';

type Configuration = Pick<
  QuoteState,
  | 'producto'
  | 'linea'
  | 'pulgadas'
  | 'hojas'
  | 'banoConfig'
  | 'dosHojasConfig'
  | 'windowOpening'
  | 'customLineId'
  | 'compositeConfig'
>;

/**
 * Names the configuration that a hardware list belongs to. The settings store lists under this text, so it stays as it
 * is, the order of its fields included.
 */
export const hardwareConfigurationKey = (piece: Configuration): string =>
  [
    piece.producto,
    piece.linea,
    piece.pulgadas,
    piece.hojas,
    piece.banoConfig,
    piece.dosHojasConfig,
    piece.windowOpening,
    piece.customLineId ?? '',
    compositeKey(piece.compositeConfig),
  ].join('|');

/** Whether a list made for one configuration fits another: the sizes of fixed panels change no hardware. */
export const takesSameHardware = (key: string, other: string): boolean => withoutSizes(key) === withoutSizes(other);

const withoutSizes = (key: string): string => key.replace(/,"anchoTotal":.*$/, '');

const COMPOSITE_FIELDS = [
  'tipo',
  'anchoTotal',
  'altoTotal',
  'altoFijo',
  'altoFijoInferior',
  'anchoFijo',
  'anchoFijoDer',
] as const satisfies (keyof CompositeConfig)[];

function compositeKey(config: CompositeConfig | null): string {
  // The list both chooses the fields and gives them their order.
  return JSON.stringify(
    config,
    COMPOSITE_FIELDS.filter((field) => (config?.[field] ?? null) !== null),
  );
}

/** What the settings remember of an edited hardware list. */
export function sanitizeHardwarePreferences(lines: HardwareLine[]): HardwarePreference[] {
  const named = lines.filter(({ nombre }) => nombre.trim() !== '');
  const { edited = [] } = normalizeHardwarePreferences({ edited: named });
  return edited.map(({ manualQuantity, ...line }) => ({ ...line, ...(manualQuantity && { manualQuantity }) }));
}

/** The calculated hardware with the quantities, prices and exclusions that the user last chose for such a piece. */
export function applyHardwarePreferences(calculated: HardwareLine[], stored: HardwareLine[] = []): HardwareLine[] {
  const preferences = sanitizeHardwarePreferences(stored);
  const byKey = new Map(preferences.map((preference) => [preference.claveTecnica, preference]));
  return calculated.map((line, index) => {
    const sameName = ({ nombre }: { nombre: string }) => nombre === line.nombre;
    // Lines of one name are told apart by their order.
    const occurrence = calculated.slice(0, index).filter(sameName).length;
    const chosen = (line.claveTecnica && byKey.get(line.claveTecnica)) || preferences.filter(sameName)[occurrence];
    return chosen
      ? { ...line, cantidad: chosen.cantidad, precio: chosen.precio, incluido: chosen.incluido }
      : { ...line };
  });
}
