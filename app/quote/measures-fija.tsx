/*
 * Takes the measures and quantity of a fixed window. The quote state supplies the line for the
 * label, while useFixedWindowMeasures keeps the size, the draft for the preview and the reason
 * that blocks continuing. With no sliding leaves there are no cards for leaves or rails, and a
 * notice tells the user that no grid applies.
 */
import { useQuote } from '@/components/providers/quote-provider';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { LineBar } from '@/components/quote/measures/line-bar';
import { getLineLabel } from '@/components/quote/measures/measures-labels';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { useFixedWindowMeasures } from '@/components/quote/measures/use-fixed-window-measures';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';

export default function MeasuresFijaScreen() {
  useTextsFollowLanguage();
  // Read here just to build the text of the line bar. The size doesn't come from this state
  // directly but from the step below.
  const { linea, pulgadas } = useQuote().state;
  // The size and quantity fields share reportEditing, so the preview learns through editing that
  // either is being typed in. Leaving calls keep and the footer button calls handleContinue: two
  // separate ways out, which both need to hold on to what was entered.
  const step = useFixedWindowMeasures();
  return (
    <WizardPage
      title={uiText('Medidas — Ventana Fija')}
      preview={
        <QuoteLivePreview title={uiText('Ventana fija en vivo')} draftPiece={step.draft} editing={step.editing} />
      }
      footer={
        <ContinueButton label={uiText('Seleccionar Color')} blocker={step.blocker} onPress={step.handleContinue} />
      }
      onLeave={step.keep}
    >
      <LineBar text={`${uiText('Ventana fija — ')}${getLineLabel(linea, pulgadas)}`} />
      <OpeningMeasures
        question={uiText('¿Qué medida tiene esta ventana fija?')}
        size={step.size}
        onEditingChange={step.reportEditing}
      />
      <PieceQuantity onEditingChange={step.reportEditing} />
      <Notice text={uiText('Ventana fija sin hojas corredizas. No aplica cuadrícula.')} />
    </WizardPage>
  );
}
