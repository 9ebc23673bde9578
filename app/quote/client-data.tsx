/*
 * Collects the client's data as a step of the quote wizard. useClientStep owns the client, the
 * changes to it and the reason that blocks continuing; the screen lays these out and scrolls the
 * form when the notes field takes the focus. Leaving the page calls keepCorrection, whereas the
 * footer button goes through handleContinue.
 */
import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { ClientFields } from '@/components/quote/client/client-fields';
import { CLIENT_HELP } from '@/components/quote/client/client-help';
import { useClientStep } from '@/components/quote/client/use-client-step';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { Notice } from '@/components/ui/notice';
import { QuickHelpCard } from '@/components/ui/quick-help-card';
import { uiText } from '@/lib/localization/ui-text';

/** Until the keyboard has come up, the end of the form is elsewhere. */
const KEYBOARD_MS = 180;

export default function ClientDataScreen() {
  const { t } = useLocalization();
  const step = useClientStep();
  const form = useRef<ScrollView>(null);
  // The ref is read when the timer fires and not when it is set, and the optional call covers a
  // form that was unmounted in the meantime, so the timer needs no clearing. The void drops the
  // timer id, which nobody uses.
  const showNotes = () => void setTimeout(() => form.current?.scrollToEnd({ animated: true }), KEYBOARD_MS);
  return (
    <WizardPage
      title={t('client.title')}
      onLeave={step.keepCorrection}
      scrollRef={form}
      footer={<ContinueButton blocker={step.blocker} onPress={step.handleContinue} />}
    >
      {step.projectId ? <Notice icon="link" text={uiText('Cotización vinculada a Ficha de Proyecto')} /> : null}
      <QuickHelpCard
        title="Ayuda rápida para cotizar"
        summary="Tres decisiones antes de continuar."
        items={CLIENT_HELP}
        testID="quick-help-quote"
      />
      <ClientFields client={step.client} onChange={step.change} onNotesFocus={showNotes} />
    </WizardPage>
  );
}
