/*
 * Takes what defines a swing door: total size, rails, leaves, panel design, panel sizes and
 * quantity. useDoorMeasures holds these as one step, so that the draft in the preview and the
 * blocker on the button reflect the same inputs. The cards receive values and setters from it and
 * the screen adds no state of its own.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { DoorDesignCard } from '@/components/quote/measures/door-design-card';
import { DoorLeavesCard } from '@/components/quote/measures/door-leaves-card';
import { DoorPanelSizesCard } from '@/components/quote/measures/door-panel-sizes-card';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { RailsCard } from '@/components/quote/measures/rails-card';
import { useDoorMeasures } from '@/components/quote/measures/use-door-measures';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { uiText } from '@/lib/localization/ui-text';

export default function MeasuresPuertaScreen() {
  useTextsFollowLanguage();
  // panels is shared by two cards: DoorDesignCard shows and sets its design, and
  // DoorPanelSizesCard receives the whole object along with fullSide. A change of design therefore
  // reaches the sizes card on the next render.
  const step = useDoorMeasures();
  // The continue button is the last item of the scrolled content and not a footer, so the user
  // passes the cards on the way to it. The wording in the rails card names this button by its
  // label: if one changes, the other has to follow. reportEditing goes to the fields where
  // something is typed, namely the opening, the panel sizes and the quantity.
  return (
    <WizardPage
      title={uiText('Puerta Abatible')}
      preview={<QuoteLivePreview title={uiText('Puerta en vivo')} draftPiece={step.draft} editing={step.editing} />}
      onLeave={step.keep}
    >
      <OpeningMeasures
        question={uiText('¿Qué medida tiene esta puerta?')}
        size={step.size}
        widthLabel={uiText('Ancho total')}
        heightLabel={uiText('Alto total')}
        separator="x"
        onEditingChange={step.reportEditing}
      />
      <RailsCard
        rails={step.rails}
        help={uiText('Elige el zoclo inferior y el perfil superior de la hoja.')}
        missing={uiText('Selecciona ambos perfiles para habilitar Seleccionar Color.')}
      />
      <DoorLeavesCard leaves={step.leaves} onChange={step.setLeaves} />
      <DoorDesignCard value={step.panels.design} onChange={step.setDesign} />
      <DoorPanelSizesCard
        panels={step.panels}
        fullSide={step.fullSide}
        onChange={step.setPanelSize}
        onEditingChange={step.reportEditing}
      />
      <PieceQuantity label={uiText('Cantidad de puertas iguales')} onEditingChange={step.reportEditing} />
      <ContinueButton label={uiText('Seleccionar Color')} blocker={step.blocker} onPress={step.handleContinue} />
    </WizardPage>
  );
}
