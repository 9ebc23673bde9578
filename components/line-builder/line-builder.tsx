import { KeyboardAvoidingView, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { EmptyState } from '@/components/ui/empty-state';
import { LoadingState } from '@/components/ui/loading-state';
import { Notice } from '@/components/ui/notice';
import { ScreenContainer } from '@/components/ui/screen-container';
import { currentBuilderStep } from '@/lib/custom-lines/builder/step-moves';
import { BuilderFooter } from './builder-footer';
import { BuilderHeader } from './builder-header';
import { CurrentStep } from './current-step';
import { useLineBuilder } from './use-line-builder';

/** The screen on which a workshop builds one line, step by step. */
export function LineBuilder({ id }: { id: string }) {
  useLocalization();
  const builder = useLineBuilder(id);
  const { line, message, saving } = builder;
  if (!line) {
    return (
      <ScreenContainer edges={['top', 'left', 'right', 'bottom']}>
        {builder.loading ? <LoadingState /> : <LineUnavailable onBack={builder.exitBuilder} />}
      </ScreenContainer>
    );
  }
  const { step } = currentBuilderStep(line);
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer edges={['top', 'left', 'right', 'bottom']}>
        <BuilderHeader line={line} onClose={builder.exitBuilder} />
        {message ? (
          <View className="px-4 pt-3">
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

function LineUnavailable({ onBack }: { onBack: () => void }) {
  const { t } = useLocalization();
  return (
    <View className="flex-1 justify-center">
      <EmptyState icon="error-outline" title={t('custom.unavailable')} text={t('custom.unavailableDescription')}>
        <Button label={t('common.back')} onPress={onBack} />
      </EmptyState>
    </View>
  );
}
