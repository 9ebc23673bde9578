/*
 * Offers the aluminium finishes that the piece can have and leads on to the next step.
 * useFinishStep loads the options and keeps the selected one; the cards report a choice through
 * choose. The page has three states: loading, a choice with its continue button, and a notice when
 * there is nothing to choose from.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { WizardPage } from '@/components/quote/wizard-page';
import { AppText } from '@/components/ui/app-text';
import { ContinueButton } from '@/components/ui/continue-button';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';
import { FinishCards } from '@/components/quote/finish/finish-cards';
import { useFinishStep } from '@/components/quote/finish/use-finish-step';

/** The aluminium's finish. On a line of the workshop's own it goes to every profile of the piece. */
export default function SelectColorScreen() {
  const { t } = useLocalization();
  const step = useFinishStep();
  const title = t('quote.aluminumColor');
  // Keeps the empty list of a load in progress from being taken for a line without a common
  // finish.
  if (step.loading) {
    return (
      <WizardPage title={title}>
        <LoadingState />
      </WizardPage>
    );
  }

  // Decides both the footer and the notice, so they can't appear together. With 0 options there is
  // no continue button, because no finish could be selected, and the notice says where to set one
  // up; with 1 or more the button is shown and blocker governs it. Its spoken label follows
  // leadsToFill, as the next step is either the fill panel directly or possibly the grid first.
  const offered = step.options.length > 0;
  return (
    <WizardPage
      title={title}
      preview={<QuoteLivePreview />}
      footer={
        offered ? (
          <ContinueButton
            blocker={step.blocker}
            spokenLabel={
              step.leadsToFill
                ? uiText('Continuar al panel de relleno')
                : uiText('Continuar a cuadrícula o panel de relleno')
            }
            onPress={step.continue}
          />
        ) : null
      }
    >
      <AppText tone="muted" className="text-center">
        {step.custom
          ? 'Un solo acabado se aplicará a todos los perfiles de esta pieza.'
          : 'Selecciona el acabado del aluminio'}
      </AppText>
      <FinishCards options={step.options} selected={step.selected} onChoose={step.choose} />
      {offered ? null : (
        <Notice
          tone="warning"
          title={uiText('Sin acabado común disponible')}
          text={uiText(
            'Configura en Configuración General el mismo acabado con costo para todos los perfiles utilizados.',
          )}
        />
      )}
    </WizardPage>
  );
}
