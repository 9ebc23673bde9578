/*
 * Asks how the grid is to be laid out: alike in all leaves, leaf by leaf, or not at all. The page
 * keeps no state, and each answer calls an action of the step, which owns the design. Where a grid
 * system has been chosen, a card above the options names it, and its button clears it with
 * chooseSystem(null).
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import { GridPreview } from './grid-preview';
import { GRID_SYSTEM_TEXTS } from './grid-system-texts';
import { NoGridButton } from './no-grid-button';
import type { GridStep } from './use-grid-step';

/** One grid for all leaves, a grid for each, or none. */
export function GridModeChoice({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  // Without a system the card with the "Cambiar" button is left out. Otherwise this is the key
  // into GRID_SYSTEM_TEXTS, whose title is looked up during the render and so isn't fixed to an
  // earlier language.
  const { system } = step;
  return (
    <WizardPage
      title={uiText('Cuadrícula')}
      preview={<GridPreview step={step} />}
      onLeave={step.keepGrid}
      footer={<NoGridButton step={step} />}
    >
      {system ? (
        <SectionCard
          title={GRID_SYSTEM_TEXTS[system].title}
          description={uiText('Sistema seleccionado')}
          aside={<Button kind="secondary" label="Cambiar" onPress={() => step.chooseSystem(null)} />}
        />
      ) : null}
      <Notice icon="grid-on" text={uiText('Elige cómo quieres configurar la cuadrícula')} />
      <OptionCard
        icon="grid-on"
        title={uiText('Cuadrícula Automática')}
        description={uiText('Misma distribución de intermedios en todas las hojas. Rápido y uniforme.')}
        onPress={step.designAutomatically}
      />
      <OptionCard
        icon="edit"
        title={uiText('Diseño personalizado')}
        description={uiText('Configura cada hoja individualmente. Puedes poner intermedios por sección.')}
        onPress={step.designByLeaf}
      />
    </WizardPage>
  );
}
