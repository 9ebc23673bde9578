/*
 * Offers a card for each entry of step.systems and passes the pressed one to step.chooseSystem.
 * The system serves as the React key and as the key of its texts, so the list must not hold the
 * same one twice. Leaving the page calls keepGrid, while the footer goes on without a grid.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { uiText } from '@/lib/localization/ui-text';
import { GridPreview } from './grid-preview';
import { GRID_SYSTEM_TEXTS } from './grid-system-texts';
import { NoGridButton } from './no-grid-button';
import type { GridStep } from './use-grid-step';

/** Series 1400 first chooses the profile that its grid is built with. */
export function GridSystemChoice({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  // Spreading an entry of GRID_SYSTEM_TEXTS into a card runs its getters, so the texts are looked
  // up anew on each render.
  return (
    <WizardPage
      title={uiText('Sistema de cuadrícula')}
      preview={<GridPreview step={step} />}
      onLeave={step.keepGrid}
      footer={<NoGridButton step={step} />}
    >
      <Notice
        icon="construction"
        text={uiText(
          'Elige con qué perfil se construirá la cuadrícula. Después podrás configurarla de forma automática o manual.',
        )}
      />
      {step.systems.map((system) => (
        <OptionCard key={system} {...GRID_SYSTEM_TEXTS[system]} onPress={() => step.chooseSystem(system)} />
      ))}
    </WizardPage>
  );
}
