/*
 * Takes the measures of a standard product and shows just the choices that the product has.
 * useStandardMeasures keeps the inputs and builds the draft for the preview, while the predicates
 * from product-choices and leaf-counts decide which cards appear. Since they are evaluated on each
 * render, a change in one card can bring up or remove another.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { LeafCountCard } from '@/components/quote/measures/leaf-count-card';
import { LineBar } from '@/components/quote/measures/line-bar';
import { getLineLabel, getProductLabel } from '@/components/quote/measures/measures-labels';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { RailsCard } from '@/components/quote/measures/rails-card';
import { TwoLeafCard } from '@/components/quote/measures/two-leaf-card';
import { useStandardMeasures } from '@/components/quote/measures/use-standard-measures';
import { WindowOpeningCard } from '@/components/quote/measures/window-opening-card';
import { WindowPanelsCard } from '@/components/quote/measures/window-panels-card';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { uiText } from '@/lib/localization/ui-text';
import { getAvailableSheets, needsSheetSelection } from '@/lib/quote/leaf-counts';
import {
  canBeSashWindow,
  hasOpeningChoice,
  hasTwoLeafChoice,
  isNationalSlidingWindow,
} from '@/lib/quote/product-choices';

export default function MeasuresScreen() {
  const { t } = useLocalization();
  const step = useStandardMeasures();
  // product and leaves are the arguments of the predicates below, so they must come from the same
  // step that the cards write to. For example, setLeaves changes leaves, and hasTwoLeafChoice is
  // then asked again with the new count.
  const { product, size, leaves } = step;
  // The order runs from general to specific: size and quantity are offered for any product, then
  // leaves, opening, rails and panels under their own conditions. Whether the leaf card appears
  // depends on producto, but the counts it offers depend on linea. The panels card needs plain
  // numbers, so a measure not yet entered is passed as 0: with a width of 120 and no height it
  // gets 120 and 0.
  return (
    <WizardPage
      title={t('quote.measurements')}
      intro={
        <LineBar text={`${getProductLabel(product.producto)} — ${getLineLabel(product.linea, product.pulgadas)}`} />
      }
      preview={<QuoteLivePreview draftPiece={step.draft} editing={step.editing} />}
      footer={<ContinueButton blocker={step.blocker} onPress={step.handleContinue} />}
      onLeave={step.keep}
    >
      <OpeningMeasures
        question={uiText('¿Qué medida tiene esta modulación?')}
        size={size}
        onEditingChange={step.reportEditing}
      />
      <PieceQuantity onEditingChange={step.reportEditing} />
      {needsSheetSelection(product.producto) ? (
        <LeafCountCard counts={getAvailableSheets(product.linea)} leaves={leaves} onChange={step.setLeaves} />
      ) : null}
      {hasTwoLeafChoice(product, leaves) ? (
        <TwoLeafCard
          value={step.twoLeafConfig}
          canBeSash={canBeSashWindow(product, leaves)}
          onChange={step.setTwoLeafConfig}
        />
      ) : null}
      {hasOpeningChoice(product) ? <WindowOpeningCard value={step.chosenOpening} onChange={step.setOpening} /> : null}
      {isNationalSlidingWindow(product) ? (
        <RailsCard
          rails={step.rails}
          help={uiText('Elige el perfil inferior y superior de cada hoja.')}
          missing={uiText('Selecciona ambos perfiles para habilitar Continuar.')}
        />
      ) : null}
      {step.offersPanels ? (
        <WindowPanelsCard
          panels={step.panels}
          width={size.width ?? 0}
          height={size.height ?? 0}
          onChange={step.changePanels}
          onEditingChange={step.reportEditing}
        />
      ) : null}
    </WizardPage>
  );
}
