/*
 * Sums up whether a line can be enabled for quotations. The checks for the builder steps, the cost
 * check and the inherited issues are worked out anew at each render and combined into one verdict,
 * which picks the notice at the top and the hint near the end. Nothing is changed here: the two
 * buttons lead to the cost settings or home through callbacks. Elements that are not used are
 * mentioned but do not hold the line back.
 */
import { ScrollView, Text, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { Notice } from '@/components/ui/notice';
import { OptionCard } from '@/components/ui/option-card';
import { useColors } from '@/components/ui/use-colors';
import {
  unusedElements,
  validateCustomBuilderStep,
  validateCustomCommercialReadiness,
} from '@/lib/custom-lines/builder/checks';
import { CUSTOM_BUILDER_STEPS } from '@/lib/custom-lines/choices';
import type { CustomStepCheck } from '@/lib/custom-lines/result-types';
import type { CustomBuilderStep, CustomLineDefinitionV2 } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { variantLabel } from '../configuration/variant-label';
import { StepHeading } from '../step-heading';

export interface CustomReviewStepProps {
  line: CustomLineDefinitionV2;
  /** Leads to the costs of this line. The line is stored first. */
  onOpenSettings: () => unknown;
  onGoHome: () => unknown;
}

/**
 * The review step is left out because it would have to check itself. As TITLES is a Record over
 * this type, a step added to the builder won't compile until it has a title.
 */
type ReviewedStep = Exclude<CustomBuilderStep, 'review'>;

/** Spanish in every language, as what the checks say. */
const TITLES: Record<ReviewedStep, string> = {
  identity: 'Identidad',
  apertures: 'Aperturas',
  modulations: 'Modulaciones',
  profiles: 'Inventario de perfiles',
  hardware: 'Inventario de herrajes',
  configuration: 'Configuración física',
};

/**
 * A type predicate, so that filtering with it also narrows the element type. Without it,
 * TITLES[step] below would be rejected, as step could still be 'review'.
 */
const isReviewed = (step: CustomBuilderStep): step is ReviewedStep => step !== 'review';

/** What is still missing before the line can be offered in quotations. */
export function CustomReviewStep({ line, onOpenSettings, onGoHome }: CustomReviewStepProps) {
  // Each entry is a name, followed by the variants that lack it where there are some. An element
  // missing in two variants reads "name (first, second)", and one with an empty missingIn is just
  // its name.
  const unused = unusedElements(line).map(({ name, missingIn }) =>
    missingIn.length > 0 ? `${name} (${missingIn.map(variantLabel).join(', ')})` : name,
  );
  // One row for each step, in the builder's order. The titles also serve as React keys, so they
  // have to stay distinct. Unused elements change the configuration row's text for a valid check
  // and nothing else: if that check fails, its message is shown and the unused names are not.
  const checks = CUSTOM_BUILDER_STEPS.filter(isReviewed).map((step) => ({
    title: TITLES[step],
    check: validateCustomBuilderStep(line, step),
    completeText:
      step === 'configuration' && unused.length > 0 ? `Completo · Sin usar: ${unused.join(', ')}` : 'Completo',
  }));
  // Kept apart from the step checks because costs are set outside the builder. It has a row of its
  // own and still counts towards the verdict.
  const costs = validateCustomCommercialReadiness(line);
  // Issues that the line already carries in its review data. They are counted in a notice, not
  // listed one by one.
  const { issues } = line.review;
  // All three must hold. With six valid steps and valid costs, a single remaining issue still
  // leaves the line not ready, although each row shows a check mark.
  const isReady = checks.every(({ check }) => check.valid) && costs.valid && issues.length === 0;
  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title={uiText('Revisión final')}
        text={uiText('Comprueba la configuración física y los costos antes de habilitar la línea.')}
      />
      {isReady ? (
        <Notice
          tone="success"
          title="Todo listo para habilitar"
          text="Aún permanece como borrador hasta pulsar Habilitar para cotizar."
        />
      ) : (
        <Notice
          tone="warning"
          title="Hay datos pendientes"
          text="Completa los apartados indicados antes de habilitarla."
        />
      )}
      <View className="rounded-2xl border border-border bg-surface px-4 py-2">
        {checks.map((row) => (
          <CheckRow key={row.title} {...row} />
        ))}
        <CheckRow
          title={uiText('Costos en Configuración General')}
          check={costs}
          completeText="Perfiles y herrajes configurados"
        />
      </View>
      <OptionCard
        icon="settings"
        title={uiText('Configurar costos')}
        description={uiText(
          'Abre directamente los perfiles, acabados y herrajes de esta línea en Configuración General.',
        )}
        onPress={onOpenSettings}
      />
      <AppText look="caption" tone="muted">
        {uiText('El vidrio, acrílico o duela se elige después y usa sus precios editables del catálogo general.')}
      </AppText>
      {issues.length > 0 ? (
        <Notice
          tone="warning"
          icon="history"
          text={`${uiText('La línea conserva ')}${issues.length}${uiText(' observaciones heredadas. Sus datos no se eliminarán automáticamente.')}`}
        />
      ) : null}
      {isReady ? <Notice tone="success" icon="verified" text={<EnablingHint />} /> : null}
      <Button
        kind="secondary"
        icon="home"
        label={uiText('Ir al escritorio · mantener como borrador')}
        onPress={onGoHome}
      />
    </ScrollView>
  );
}

interface CheckRowProps {
  title: string;
  check: CustomStepCheck;
  /**
   * Shown in place of the check's message when the check is valid, so a message that comes with a
   * valid result is not displayed.
   */
  completeText: string;
}

/**
 * The icon, its colour and the caption all follow from valid, so a row can't show a check mark
 * beside a failure message.
 */
function CheckRow({ title, check: { valid, message }, completeText }: CheckRowProps) {
  const { success, warning } = useColors();
  return (
    <View className="flex-row items-center gap-3 py-2">
      <Icon name={valid ? 'check-circle' : 'error'} size={24} color={valid ? success : warning} />
      <View className="flex-1">
        <AppText look="label">{title}</AppText>
        <AppText look="caption" tone="muted">
          {valid ? completeText : message}
        </AppText>
      </View>
    </View>
  );
}

/**
 * Rendered only when the line is ready. It returns bare strings between Text elements, which React
 * Native accepts only inside a Text, so whatever displays it must wrap it in one. The button it
 * speaks of is in the bottom bar, not in this step.
 */
function EnablingHint() {
  return (
    <>
      <Text className="font-bold">{uiText('Guardar borrador no habilita la línea.')}</Text>
      {' Pulsa '}
      <Text className="font-bold">{uiText('Habilitar para cotizar')}</Text>
      {uiText(' en la barra inferior para que aparezca en Selección de Línea.')}
    </>
  );
}
