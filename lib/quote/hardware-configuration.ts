import type { CompositeConfig } from '@/lib/engine/composite';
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
