import { roundTo } from '@/lib/records/rounding';

/** A square metre of glass weighs this for each millimetre of its thickness. */
const KG_PER_M2_AND_MM = 2.5;

/** Kilograms of a pane. */
export function calcPesoVidrio(width: number, height: number, thicknessMm: number): number {
  return roundTo((width / 100) * (height / 100) * thicknessMm * KG_PER_M2_AND_MM, 2);
}
