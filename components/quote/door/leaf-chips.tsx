/*
 * Turns a number of leaves into one chip each, with values from 0 and labels from 1: two leaves
 * give the values 0 and 1, labelled 1 and 2.
 */
import { Chips } from '@/components/ui/choices';
import { uiText } from '@/lib/localization/ui-text';

interface LeafChipsProps {
  /** Spoken name of the group. */
  label: string;
  leaves: number;
  /** From 0. */
  value: number;
  onChange: (leafIndex: number) => void;
}

export const LeafChips = ({ label, leaves, value, onChange }: LeafChipsProps) => (
  <Chips
    label={label}
    options={Array.from({ length: leaves }, (_, leafIndex) => ({
      value: leafIndex,
      label: `${uiText('Hoja')} ${leafIndex + 1}`,
    }))}
    value={value}
    onChange={onChange}
  />
);
