/*
 * Takes the measures, quantity and arrangement of a bath enclosure. useBathMeasures holds the size
 * and the arrangement and builds the draft that the live preview draws. Continuing goes through
 * handleContinue, and leaving the page calls keep.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { BathArrangementCards } from '@/components/quote/measures/bath-arrangement-cards';
import { BathHeightAdvice } from '@/components/quote/measures/bath-height-advice';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { useBathMeasures } from '@/components/quote/measures/use-bath-measures';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { uiText } from '@/lib/localization/ui-text';

export default function MeasuresBanoScreen() {
  useTextsFollowLanguage();
  // The size and the quantity fields report to the same reportEditing, whose outcome reaches the
  // preview as editing. PieceQuantity gets no value or change handler from here, so the quantity
  // doesn't travel through this component.
  const step = useBathMeasures();
  return (
    <WizardPage
      title="Cancel de Baño"
      preview={<QuoteLivePreview title={uiText('Cancel en vivo')} draftPiece={step.draft} editing={step.editing} />}
      footer={<ContinueButton label={uiText('Elegir color')} blocker={step.blocker} onPress={step.handleContinue} />}
      onLeave={step.keep}
    >
      <OpeningMeasures
        question={uiText('¿Qué medida tiene este cancel de baño?')}
        size={step.size}
        onEditingChange={step.reportEditing}
      />
      <PieceQuantity onEditingChange={step.reportEditing} />
      <BathArrangementCards value={step.arrangement} onChange={step.setArrangement} />
      <BathHeightAdvice />
    </WizardPage>
  );
}
