/*
 * Offers the glass thicknesses as chips, with options built once at load; a value of 6 reads
 * "6mm".
 */
import { Chips } from '@/components/ui/choices';
import { GLASS_THICKNESSES } from '@/lib/settings/glass';

const OPTIONS = GLASS_THICKNESSES.map((value) => ({ value, label: `${value}mm` }));

interface GlassThicknessesProps {
  /** Spoken name of the choice. */
  label: string;
  value: number;
  onChange: (thickness: number) => void;
}

export const GlassThicknesses = (props: GlassThicknessesProps) => <Chips {...props} options={OPTIONS} />;
