import { KeyboardAvoidingView } from 'react-native';
import { InstallationDialogs } from '@/components/installation/installation-dialogs';
import { InstallationList } from '@/components/installation/installation-list';
import { useInstallations } from '@/components/installation/use-installations';
import { useLocalization } from '@/components/providers/localization-provider';
import { LoadFailure } from '@/components/ui/load-failure';
import { LoadingState } from '@/components/ui/loading-state';
import { ScreenContainer } from '@/components/ui/screen-container';
import { ScreenHeader } from '@/components/ui/screen-header';
import { uiText } from '@/lib/localization/ui-text';

export default function InstallationScreen() {
  useLocalization();
  const installations = useInstallations();
  const { ready, loadFailed, reload } = installations;
  return (
    <KeyboardAvoidingView behavior="padding" className="flex-1">
      <ScreenContainer>
        <ScreenHeader title={uiText('Instalación')} />
        {ready ? (
          <>
            <InstallationList installations={installations} />
            <InstallationDialogs installations={installations} />
          </>
        ) : loadFailed ? (
          <LoadFailure onRetry={reload} />
        ) : (
          <LoadingState />
        )}
      </ScreenContainer>
    </KeyboardAvoidingView>
  );
}
