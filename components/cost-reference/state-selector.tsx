/*
 * Offers the Mexican states as a radio group of chips that shows labels and reports codes; the
 * caller holds the choice.
 */
import { Chips } from '@/components/ui/choices';
import { MEXICO_STATES } from '@/lib/cost-reference/mexico-states';

/**
 * Built once as the module loads, so renders share one array.
 */
const STATES = MEXICO_STATES.map(({ code, label }) => ({ value: code, label }));

interface StateSelectorProps {
  value: string | null;
  onChange: (stateCode: string) => void;
}

export function StateSelector({ value, onChange }: StateSelectorProps) {
  return <Chips radio label="Estado de referencia" options={STATES} value={value} onChange={onChange} />;
}
