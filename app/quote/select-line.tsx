/*
 * Shows one card for each entry of STANDARD_LINES and, below them, a section for custom lines.
 * Both kinds of choice end in useLineStep: the screen keeps no state and passes the presses on to
 * that hook's functions.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { ChoiceCard } from '@/components/quote/choice-card';
import { CustomLinesSection } from '@/components/quote/line/custom-lines-section';
import { STANDARD_LINES } from '@/components/quote/line/standard-lines';
import { useLineStep } from '@/components/quote/line/use-line-step';
import { WizardPage } from '@/components/quote/wizard-page';
import { useColors } from '@/components/ui/use-colors';

export default function SelectLineScreen() {
  const { t } = useLocalization();
  const { primary } = useColors();
  // A standard card hands over its whole line object, not just the `linea` that serves as its key,
  // so chooseStandardLine needs no lookup.
  const step = useLineStep();
  return (
    <WizardPage title={t('quote.selectLine')}>
      {STANDARD_LINES.map((line) => (
        <ChoiceCard
          key={line.linea}
          title={line.title}
          description={line.description}
          icon={line.icon}
          color={primary}
          onPress={() => step.chooseStandardLine(line)}
        />
      ))}
      <CustomLinesSection
        lines={step.customLines}
        readyLineId={step.readyLineId}
        readyLineName={step.readyLineName}
        onChoose={step.chooseCustomLine}
        onManage={step.manageCustomLines}
      />
    </WizardPage>
  );
}
