/*
 * Lets the user put another company name and subtitle on one budget's PDF. It holds no text of its
 * own: each keystroke goes up through onChange, and the field shows it once the parent passes the
 * new value back down.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { TextField } from '@/components/ui/field';
import { SectionCard } from '@/components/ui/section-card';
import type { Budget } from '@/lib/documents/budget/budget';
import { uiText } from '@/lib/localization/ui-text';

type Brand = Pick<Budget, 'brandName' | 'brandSubtitle'>;

interface BrandCardProps extends Brand {
  /**
   * Carries just the edited key, so the parent has to merge it; replacing the whole budget with it
   * would lose everything else.
   */
  onChange: (changes: Partial<Brand>) => void;
}

/** Holds for this budget alone: the settings keep theirs. */
export function BrandCard({ brandName, brandSubtitle, onChange }: BrandCardProps) {
  useTextsFollowLanguage();
  return (
    <SectionCard title={uiText('Personalizar PDF')}>
      <TextField
        label={uiText('Nombre de empresa')}
        placeholder={uiText('Nombre de tu empresa')}
        value={brandName}
        onChangeText={(name) => onChange({ brandName: name })}
      />
      <TextField
        label={uiText('Subtítulo')}
        placeholder={uiText('Ej: Aluminio Residencial')}
        value={brandSubtitle}
        onChangeText={(subtitle) => onChange({ brandSubtitle: subtitle })}
      />
    </SectionCard>
  );
}
