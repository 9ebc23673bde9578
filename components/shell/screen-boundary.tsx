import { Component, type PropsWithChildren } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { NoticePage } from '@/components/ui/notice-page';
import { useGoBack } from '@/components/ui/use-go-back';
import { uiText } from '@/lib/localization/ui-text';

/**
 * Around each screen: one that can't be drawn, or whose script the browser didn't get, doesn't take the whole app with it,
 * and with the app the quotation under construction. React offers this to classes only.
 */
export class ScreenBoundary extends Component<PropsWithChildren, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override render() {
    // Beneath the home screen there is nothing to go back to: it is drawn again.
    return this.state.failed ? <FailedScreen onLeave={() => this.setState({ failed: false })} /> : this.props.children;
  }
}

function FailedScreen({ onLeave }: { onLeave: () => void }) {
  const { t } = useLocalization();
  const goBack = useGoBack();
  return (
    <NoticePage
      icon="error-outline"
      title={t('common.error')}
      text={uiText('Esta pantalla no se pudo abrir. Lo demás sigue como estaba.')}
      buttonLabel={t('common.back')}
      onPress={() => {
        onLeave();
        goBack();
      }}
    />
  );
}
