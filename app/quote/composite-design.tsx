/*
 * Lets the user design a composite piece: first its type, then the total measures, the quantity,
 * the fixed panels and, where they apply, the sliding part and the rails. useCompositeDesign holds
 * the state, and its draft feeds the live preview. The fields below the type cards don't exist
 * until a design has been chosen, so they can rely on one being there.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { FixedPanelSizes } from '@/components/quote/composite/fixed-panel-sizes';
import { SlidingPartCards } from '@/components/quote/composite/sliding-part-cards';
import { useCompositeDesign } from '@/components/quote/composite/use-composite-design';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { RailsCard } from '@/components/quote/measures/rails-card';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { uiText } from '@/lib/localization/ui-text';
import { COMPOSITE_DESIGN_TYPES } from '@/lib/quote-design/composite-design';

export default function CompositeDesignScreen() {
  useTextsFollowLanguage();
  // The blocker goes to the footer button, which stays on the page even before a type is chosen;
  // it is the hook's task to say what is still missing.
  const step = useCompositeDesign();
  // reportEditing is handed to the total measures, the quantity and the fixed panels alike, and
  // editing goes from the hook to the preview. A new measure field here needs the same callback,
  // or the preview won't hear about typing in it. design and rails may both be absent, and the
  // sections that need them are guarded separately: the sliding part depends on design.isWindow,
  // the rails card on rails itself.
  const { design, measures, editing, reportEditing, rails } = step;
  return (
    <WizardPage
      title={uiText('Diseño Compuesto')}
      preview={
        <QuoteLivePreview title={uiText('Diseño compuesto en vivo')} draftPiece={step.draft} editing={editing} />
      }
      footer={<ContinueButton blocker={step.blocker} onPress={step.handleContinue} />}
    >
      <Notice text={uiText('Selecciona el tipo de diseño compuesto')} />
      {COMPOSITE_DESIGN_TYPES.map(({ type, title, desc, icon }) => (
        <OptionCard
          key={type}
          icon={icon}
          title={title}
          description={desc}
          selected={type === design?.type}
          onPress={() => step.chooseType(type)}
        />
      ))}
      {design ? (
        <>
          <OpeningMeasures
            question={uiText('Medidas Totales')}
            size={{
              width: measures.width,
              height: measures.height,
              // Width and height go through the same setMeasure that FixedPanelSizes calls
              // directly, told apart by the name of the side. That way the totals and the panel
              // sizes pass through one place in the hook, where they can be kept consistent.
              setWidth: (length) => step.setMeasure('width', length),
              setHeight: (length) => step.setMeasure('height', length),
            }}
            widthLabel={uiText('Ancho total')}
            heightLabel={uiText('Alto total')}
            onEditingChange={reportEditing}
          />
          <PieceQuantity onEditingChange={reportEditing} />
          <FixedPanelSizes
            design={design}
            measures={measures}
            fullSide={step.fullSide}
            onChange={step.setMeasure}
            onEditingChange={reportEditing}
          />
          {design.isWindow ? <SlidingPartCards sliding={step.sliding} onChange={step.changeSliding} /> : null}
          {rails ? (
            <RailsCard
              rails={rails}
              help={uiText('Elige el perfil inferior y superior antes de continuar.')}
              missing={uiText('Selecciona ambos perfiles para habilitar Continuar.')}
            />
          ) : null}
        </>
      ) : null}
    </WizardPage>
  );
}
