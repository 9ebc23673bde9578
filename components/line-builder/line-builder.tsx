/*
 * Shows the builder for the line with the given id: a header, the current step and a footer for
 * moving and saving. useLineBuilder supplies the line, its state and the actions, which this
 * screen hands on to its parts. The step is not kept here but read from the line at each render,
 * so what is shown follows what the line holds.
 */
import { KeyboardAvoidingView, View } from 'react-native';
import { useLocalization, useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { ScreenContainer } from '@/components/ui/screen-container';
import { useColors } from '@/components/ui/use-colors';
import { currentBuilderStep } from '@/lib/custom-lines/builder/step-moves';
import { BuilderFooter } from './builder-footer';
import { BuilderHeader } from './builder-header';
import { CurrentStep } from './current-step';
import { useLineBuilder } from './use-line-builder';

/** The screen on which a workshop builds one line, step by step. */
export function LineBuilder({ id }: { id: string }) {
  useTextsFollowLanguage();
  const builder = useLineBuilder(id);
  const { line, message, saving } = builder;
  // Stands after the hooks, since those must run in the same order at each render. Loading counts
  // just while there is no line; one that is present stays on screen even if loading is set.
  if (!line) {
    return (
      <ScreenContainer edges={['top', 'left', 'right', 'bottom']}>
        {builder.loading ? <LoadingState /> : <LineUnavailable onBack={builder.exitBuilder} />}
      </ScreenContainer>
    );
  }
  const { step } = currentBuilderStep(line);
  // The padding keeps the footer above the open keyboard. An error message is placed over the step
  // without replacing it, so what is being edited stays in sight. The step takes the height left
  // between header and footer.
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer edges={['top', 'left', 'right', 'bottom']}>
        <BuilderHeader line={line} onClose={builder.exitBuilder} />
        {message ? (
          <View className="px-4 py-3">
            <Notice tone="error" text={message} />
          </View>
        ) : null}
        <View className="flex-1">
          <CurrentStep
            step={step}
            line={line}
            onChange={builder.change}
            onOpenSettings={builder.openCustomCosts}
            onGoHome={builder.goHome}
          />
        </View>
        <BuilderFooter
          isFirst={step === 'identity'}
          isLast={step === 'review'}
          saving={saving}
          unsaved={builder.unsaved}
          onBack={builder.goBack}
          onSave={builder.saveDraft}
          onNext={builder.goNext}
        />
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}

/**
 * Shown once loading has ended without a line. Leaving is the one action offered, through the same
 * exitBuilder as the header's close.
 */
function LineUnavailable({ onBack }: { onBack: () => void }) {
  const { t } = useLocalization();
  const { error } = useColors();
  return (
    <View className="flex-1 items-center justify-center gap-3 p-6">
      <Icon name="error-outline" size={44} color={error} />
      <AppText look="title" role="heading" className="text-center">
        {t('custom.unavailable')}
      </AppText>
      <AppText tone="muted" className="text-center">
        {t('custom.unavailableDescription')}
      </AppText>
      <Button label={t('common.back')} onPress={onBack} className="mt-2 self-stretch" />
    </View>
  );
}
