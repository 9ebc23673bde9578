import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { WizardPage } from '@/components/quote/wizard-page';
import { Button } from '@/components/ui/button';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { SectionCard } from '@/components/ui/section-card';
import type { GridSystem1400 } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';
import { GRID_SYSTEM_TEXTS } from './grid-system-texts';
import { NoGridButton } from './no-grid-button';

interface GridModeChoiceProps {
  /** Given for a piece that could have another one. */
  system: GridSystem1400 | null;
  onChangeSystem: () => void;
  onSkip: () => void;
}

/** One grid for all leaves, a grid for each, or none. */
export function GridModeChoice({ system, onChangeSystem, onSkip }: GridModeChoiceProps) {
  useLocalization();
  return (
    <WizardPage
      title={uiText('Cuadrícula')}
      preview={<QuoteLivePreview title={uiText('Pieza en vivo')} />}
      footer={<NoGridButton onPress={onSkip} />}
    >
      {system ? (
        <SectionCard
          title={GRID_SYSTEM_TEXTS[system].title}
          description={uiText('Sistema seleccionado')}
          aside={<Button kind="secondary" label="Cambiar" onPress={onChangeSystem} />}
        />
      ) : null}
      <Notice icon="grid-on" text={uiText('Elige cómo quieres configurar la cuadrícula')} />
      {/* Both designs are still to be built. */}
      <OptionCard
        disabled
        icon="grid-on"
        title={uiText('Cuadrícula Automática')}
        description={uiText('Misma distribución de intermedios en todas las hojas. Rápido y uniforme.')}
        onPress={() => undefined}
      />
      <OptionCard
        disabled
        icon="edit"
        title={uiText('Diseño personalizado')}
        description={uiText('Configura cada hoja individualmente. Puedes poner intermedios por sección.')}
        onPress={() => undefined}
      />
    </WizardPage>
  );
}
