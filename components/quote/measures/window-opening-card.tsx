/*
 * A controlled card with one row of chips for the way a window opens. It holds no state: it marks
 * the value it is given and hands a pressed one to onChange. Value and label are separate, as
 * 'basista' reads Vasista on screen.
 */
import { Chips } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import type { WindowOpening } from '@/lib/engine/piece-choices';
import { uiText } from '@/lib/localization/ui-text';

/** The workshop's words, the same in every language. */
const OPENINGS: readonly { value: WindowOpening; label: string }[] = [
  { value: 'abatible', label: 'Abatible' },
  { value: 'proyeccion', label: 'Proyección' },
  { value: 'basista', label: 'Vasista' },
];

interface WindowOpeningCardProps {
  value: WindowOpening;
  onChange: (value: WindowOpening) => void;
}

export function WindowOpeningCard({ value, onChange }: WindowOpeningCardProps) {
  return (
    <SectionCard
      title={uiText('Tipo de apertura')}
      description="Solo cambia la representación de apertura; perfiles, descuentos y costos se conservan."
    >
      <Chips label={uiText('Tipo de apertura')} options={OPENINGS} value={value} onChange={onChange} />
    </SectionCard>
  );
}
