/*
 * Shows the leaf counts that the caller allows as segments, in the order given, so 3 reads "3
 * Hojas". Counts must not repeat, since each is also the value that tells its segment from the
 * others.
 */
import { Segments } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';

interface LeafCountCardProps {
  counts: readonly number[];
  leaves: number;
  onChange: (leaves: number) => void;
}

export function LeafCountCard({ counts, leaves, onChange }: LeafCountCardProps) {
  return (
    <SectionCard title={uiText('Modulación')}>
      <Segments
        label={uiText('Modulación')}
        options={counts.map((count) => ({ value: count, label: `${count}${uiText(' Hojas')}` }))}
        value={leaves}
        onChange={onChange}
      />
    </SectionCard>
  );
}
