/*
 * Edits one pair of counts, horizontal and vertical, that holds for all leaves of the piece. The
 * counters send their steps to the step object, which supplies the new counts to the preview, the
 * summary and the footer alike. Leaving the page calls keepGrid, whereas the footer's back action
 * returns to the choice of modes.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { WizardPage } from '@/components/quote/wizard-page';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import { BarCounter } from './bar-counter';
import { GridColorChoice } from './grid-color-choice';
import { GridFooter } from './grid-footer';
import { GridPreview } from './grid-preview';
import type { GridStep } from './use-grid-step';

/** Two counters that lay the same even grid in every leaf. */
export function AutomaticGrid({ step }: { step: GridStep }) {
  useTextsFollowLanguage();
  // Bars per leaf, not for the whole piece. The summary multiplies them: with H = 2, V = 1 and
  // three leaves it says 2 and 1 per leaf, then a total of 6H + 3V. With no bars the summary is
  // left out.
  const { H, V } = step.design.counts;
  const leaves = step.leaves.length;
  return (
    <WizardPage
      title={uiText('Cuadrícula Automática')}
      preview={<GridPreview step={step} />}
      onLeave={step.keepGrid}
      footer={<GridFooter step={step} onBack={step.backToModes} />}
    >
      <Notice icon="grid-on" text={uiText('Misma cuadrícula en todas las hojas. Ajusta la cantidad de intermedios.')} />
      <View className="flex-row flex-wrap gap-3">
        <BarCounter title="Horizontales" count={H} onStep={(change) => step.stepCount('H', change)} />
        <BarCounter title="Verticales" count={V} onStep={(change) => step.stepCount('V', change)} />
      </View>
      <GridColorChoice hasBars={step.hasBars} />
      {step.hasBars ? (
        <Notice
          tone="success"
          title={`${H}${uiText(' intermedios H + ')}${V}${uiText(' intermedios V por hoja')}`}
          text={`Total: ${H * leaves}H + ${V * leaves}${uiText('V en ')}${leaves} hojas`}
        />
      ) : null}
    </WizardPage>
  );
}
