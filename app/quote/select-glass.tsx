/*
 * Chooses what fills the piece: glass, planks or another panel type, along with the details each
 * one needs. useFillStep holds the choices and works out which sections to show, the glass price
 * and what is still missing. The sections depend on two things, whether the grid has sections with
 * their own materials and which fills are in use. Confirming leads on to the next step, and
 * leaving the page calls keepFill.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { AppliedPrice } from '@/components/quote/glass/applied-price';
import { GlassSection } from '@/components/quote/glass/glass-section';
import { GridMaterialsBanner } from '@/components/quote/glass/grid-materials-banner';
import { HeadedGroup } from '@/components/ui/headed-group';
import { PanelTypeCards } from '@/components/quote/glass/panel-type-cards';
import { PlankColors } from '@/components/quote/glass/plank-colors';
import { useFillStep } from '@/components/quote/glass/use-fill-step';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { useGivingWay } from '@/components/ui/use-pinning';
import { uiText } from '@/lib/localization/ui-text';

/**
 * Keyed by the values of step.blocker, so a new blocker in the hook needs its sentence here too.
 */
const MISSING_SUPPLY = {
  templado: 'Selecciona cómo se suministrará el vidrio templado.',
  insulado: 'Selecciona cómo se suministrará el vidrio insulado.',
};

export default function SelectGlassScreen() {
  const { t } = useLocalization();
  const step = useFillStep();
  const givesWay = useGivingWay();
  // The live drawing and the applied price take turns in the preview slot, according to givesWay.
  // For the button, && lets an empty blocker through as it is and otherwise looks up the sentence:
  // 'templado' becomes the request to choose how the tempered glass is supplied.
  const { panelType, plankColor, glass } = step.choices;
  // With grid sections, the banner replaces the general choice of panel type, as the materials are
  // then set per section. If planks are among them, a second set of cards limited to planks
  // appears further down. Both sets use the same value and handler but can't show at once, since
  // one needs hasGridSections false and the other true. Glass and planks aren't exclusive:
  // shown.glass and shown.planks are tested independently, so a grid with both gets both groups.
  return (
    <WizardPage
      title={t('quote.fillPanel')}
      // Beside the keyboard there is no room for the drawing, and only a price of glass is ever typed here.
      preview={
        givesWay ? <AppliedPrice glass={glass} price={step.glassPrice} /> : <QuoteLivePreview draftPiece={step.draft} />
      }
      footer={
        <ContinueButton
          label={step.swingDoor ? 'Continuar diseñando' : t('quote.summary')}
          blocker={step.blocker && MISSING_SUPPLY[step.blocker]}
          onPress={step.confirm}
        />
      }
      onLeave={step.keepFill}
    >
      {step.grid.hasGridSections ? (
        <GridMaterialsBanner {...step.grid} />
      ) : (
        <HeadedGroup title={uiText('Tipo de Panel')}>
          <PanelTypeCards offer={step.bath ? 'bath' : 'any'} value={panelType} onChange={step.choosePanelType} />
        </HeadedGroup>
      )}
      {step.shown.glass ? (
        <GlassSection
          choices={step.choices}
          price={step.glassPrice}
          onGlass={step.changeGlass}
          onLaminated={step.changeLaminated}
        />
      ) : null}
      {step.shown.planks && step.grid.hasGridSections ? (
        <HeadedGroup title={uiText('Tipo de Duela')}>
          <PanelTypeCards offer="planks" value={panelType} onChange={step.choosePanelType} />
        </HeadedGroup>
      ) : null}
      {step.shown.planks ? (
        <HeadedGroup
          title={uiText('Color de la Duela')}
          description={uiText(
            'El precio corresponde a una barra de 610 cm. Podrás cobrar solo los metros usados o las barras completas al finalizar.',
          )}
        >
          <PlankColors panelType={panelType} value={plankColor} onChange={step.choosePlankColor} />
        </HeadedGroup>
      ) : null}
    </WizardPage>
  );
}
