import { roundTo } from '@/lib/records/rounding';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import type { AppSettings } from '@/lib/settings/types';
import { halfBathWidth } from './cuts/bath-cuts';
import type { CutLine } from './types';

/** The profiles of a bath enclosure by their own prices, for workshops that haven't filled in its price table. */
export function calcCostoAluminioBano(cuts: readonly CutLine[], settings: AppSettings): number {
  return roundTo(
    cuts.reduce((sum, cut) => sum + bathCutCost(cut, settings), 0),
    2,
  );
}

/** Not rounded. Rails are sold by the metre, the others by the bar. */
export function bathCutCost({ perfil, medida, cantidad }: CutLine, settings: AppSettings): number {
  const length = medida * cantidad;
  if (/riel/i.test(perfil)) return (length / 100) * settings.precioRielBano;
  if (/semilujo/i.test(perfil)) return (length / STANDARD_BAR) * settings.precioSemilujoBano;
  if (/gu[íi]a/i.test(perfil)) return (length / STANDARD_BAR) * settings.precioGuiaBano;
  return 0;
}

/** Both leaves take a sheet of the narrowest size that covers them. */
export function calcCostoPlasticoBano(width: number, settings: AppSettings): number {
  const sizes = [
    { upTo: 70, price: settings.precioPlastico70x180 },
    { upTo: 80, price: settings.precioPlastico80x180 },
    { upTo: 100, price: settings.precioPlastico100x180 },
  ];
  const sheet = sizes.find(({ upTo }) => halfBathWidth(width) <= upTo);
  return roundTo(2 * (sheet?.price ?? settings.precioPlastico120x180), 2);
}
