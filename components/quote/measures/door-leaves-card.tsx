/*
 * Lets the user choose between one and two door leaves, with the same translated text as the
 * card's title and as the label of the segments. The count is held by the parent and passes
 * through unchanged as a number.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { Segments } from '@/components/ui/choices';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';

interface DoorLeavesCardProps {
  leaves: number;
  onChange: (leaves: number) => void;
}

export function DoorLeavesCard({ leaves, onChange }: DoorLeavesCardProps) {
  const { t } = useLocalization();
  return (
    <SectionCard title={t('quote.sheets')}>
      <Segments
        label={t('quote.sheets')}
        options={[
          { value: 1, label: uiText('1 Hoja') },
          { value: 2, label: uiText('2 Hojas') },
        ]}
        value={leaves}
        onChange={onChange}
      />
    </SectionCard>
  );
}
