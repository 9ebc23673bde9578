/*
 * Prices the finish of a cut list by the metre, leaving out the plastic cuts. A cut's own finish
 * goes before the one given for the whole list, and only the final sum is rounded.
 */
import { ownValue } from '@/lib/records/own-value';
import { roundTo } from '@/lib/records/rounding';
import type { SystemFinish } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { isPlasticCut } from './aluminum-cost';
import type { CutLine } from './types';

type Surcharges = Pick<
  AppSettings,
  | 'precioColorBlanco'
  | 'precioColorNatural'
  | 'precioColorDuroE'
  | 'precioColorNegroBrillante'
  | 'precioColorChampagne'
  | 'precioColorNogal'
  | 'precioColorPino'
  | 'precioColorCerezo'
>;

/** Per metre. The finishes that a workshop adds have none. */
const SURCHARGES: Record<SystemFinish, keyof Surcharges> = {
  blanco: 'precioColorBlanco',
  natural: 'precioColorNatural',
  duro_e: 'precioColorDuroE',
  negro_brillante: 'precioColorNegroBrillante',
  champagne: 'precioColorChampagne',
  nogal: 'precioColorNogal',
  pino: 'precioColorPino',
  cerezo: 'precioColorCerezo',
};

/** What the finish of a cut list costs beyond its aluminium. */
export function calcCostoColor(cuts: readonly CutLine[], finishId: string, settings: Surcharges): number {
  const surcharge = (finish: string) => {
    // A finish without an entry in the table adds nothing to the cost.
    const field = ownValue(SURCHARGES, finish);
    return field ? settings[field] : 0;
  };
  // Lengths are in centimetres, surcharges per metre: two cuts of 150 are 3 m, which at a
  // surcharge of 10 add 30.
  const cost = cuts
    .filter(({ perfil }) => !isPlasticCut(perfil))
    .reduce((sum, cut) => sum + ((cut.medida * cut.cantidad) / 100) * surcharge(cut.colorAluminio ?? finishId), 0);
  return roundTo(cost, 2);
}
