import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { WizardPage } from '@/components/quote/wizard-page';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import type { GridSystem1400 } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { GRID_SYSTEM_TEXTS } from './grid-system-texts';
import { NoGridButton } from './no-grid-button';

interface GridSystemChoiceProps {
  systems: readonly GridSystem1400[];
  onChoose: (system: GridSystem1400) => void;
  onSkip: () => void;
}

/** Series 1400 first chooses the profile that its grid is built with. */
export function GridSystemChoice({ systems, onChoose, onSkip }: GridSystemChoiceProps) {
  useLocalization();
  return (
    <WizardPage
      title={uiText('Sistema de cuadrícula')}
      preview={<QuoteLivePreview title={uiText('Pieza en vivo')} />}
      footer={<NoGridButton onPress={onSkip} />}
    >
      <Notice
        icon="construction"
        text={uiText(
          'Elige con qué perfil se construirá la cuadrícula. Después podrás configurarla de forma automática o manual.',
        )}
      />
      {systems.map((system) => (
        <OptionCard key={system} {...GRID_SYSTEM_TEXTS[system]} onPress={() => onChoose(system)} />
      ))}
    </WizardPage>
  );
}
