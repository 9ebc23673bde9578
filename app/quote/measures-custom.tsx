/*
 * Takes the configuration, measures and quantity for a piece of a custom line. The line comes in
 * one of two shapes, customLine or earlierLine, and the title, the bar and the configuration card
 * adapt to the one that is present. useCustomMeasures loads it, keeps the inputs and supplies the
 * draft for the preview, so the screen passes through loading and then reaches either the error or
 * the form.
 */
import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteLivePreview } from '@/components/quote/live-preview/quote-live-preview';
import { LineBar } from '@/components/quote/measures/line-bar';
import { LineConfigurationCard } from '@/components/quote/measures/line-configuration-card';
import { OpeningMeasures } from '@/components/quote/measures/opening-measures';
import { PieceQuantity } from '@/components/quote/measures/piece-quantity';
import { useCustomMeasures } from '@/components/quote/measures/use-custom-measures';
import { WizardPage } from '@/components/quote/wizard-page';
import { ContinueButton } from '@/components/ui/continue-button';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { uiText } from '@/lib/localization/ui-text';

export default function MeasuresCustomScreen() {
  const { t } = useLocalization();
  const step = useCustomMeasures();
  const { customLine, earlierLine } = step.line;
  // Checked before the lines, because both may still be absent while loading and the error page
  // would then show too early.
  if (step.loading) {
    return (
      <WizardPage title={t('quote.measurements')}>
        <LoadingState text={uiText('Cargando línea personalizada…')} />
      </WizardPage>
    );
  }
  // One of the two shapes is enough to go on. With neither, the page offers no form and no
  // continue button, so a piece can't be measured here against a line that doesn't exist.
  if (!customLine && !earlierLine) {
    return (
      <WizardPage title={t('quote.measurements')}>
        <Notice
          tone="error"
          title={uiText('Línea no disponible')}
          text={uiText(
            'La definición no existe o no pudo recuperarse. No se utilizará una línea estándar como sustituto.',
          )}
        />
      </WizardPage>
    );
  }
  // customLine takes precedence when both are present. In the title, ?? passes on to the earlier
  // line only when there is no custom name at all, while || also replaces an empty one: a custom
  // name of '' gives 'Línea Personalizada', not the earlier line's nombre. The bar works likewise,
  // with an empty serie shown as 'Sin serie'. leavesOnly compares strictly with null, so the hook
  // has to give null, and not undefined, for an absent custom line.
  return (
    <WizardPage
      title={(customLine?.name ?? earlierLine?.nombre) || 'Línea Personalizada'}
      intro={
        <LineBar
          text={
            customLine
              ? `${customLine.series} • Definición V2`
              : `${earlierLine?.serie || 'Sin serie'} • ${earlierLine?.tipoApertura}`
          }
        />
      }
      preview={
        <QuoteLivePreview
          draftPiece={step.draft}
          draftCustomVariantId={step.draftCustomVariantId}
          draftCustomGridEnabled={step.draftCustomGridEnabled}
          editing={step.editing}
        />
      }
      onLeave={step.keep}
    >
      <LineConfigurationCard
        configurations={step.configurations}
        value={step.configuration?.key}
        onChange={step.choose}
        leavesOnly={customLine === null}
      />
      <OpeningMeasures
        question={uiText('Medidas del vano')}
        description={uiText('Ingresa base y altura en la unidad elegida en Configuración.')}
        size={step.size}
        widthLabel={uiText('Base (B)')}
        heightLabel={uiText('Altura (A)')}
        onEditingChange={step.reportEditing}
      />
      <PieceQuantity onEditingChange={step.reportEditing} />
      <ContinueButton label={uiText('Seleccionar color')} onPress={step.handleContinue} />
    </WizardPage>
  );
}
