import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useFonts } from 'expo-font';
import * as SplashScreen from 'expo-splash-screen';
import { useEffect, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AccountMigrationGate } from '@/components/overlays/account-migration-gate';
import { AndroidWelcome } from '@/components/overlays/android-welcome';
import { CostReferenceConsentGate } from '@/components/overlays/cost-reference-consent-gate';
import { CostReferenceSubmissionCoordinator } from '@/components/overlays/cost-reference-submission-coordinator';
import { MinimumVersionGate } from '@/components/overlays/minimum-version-gate';
import { PdfGeneratedModal } from '@/components/overlays/pdf-generated-modal';
import { ProjectOpeningReference } from '@/components/overlays/project-opening-reference';
import { SyncCoordinator } from '@/components/overlays/sync-coordinator';
import { AppProvider, useSettingsReady } from '@/components/providers/app-provider';
import { LocalizationProvider } from '@/components/providers/localization-provider';
import { QuoteProvider } from '@/components/providers/quote-provider';
import { AppStack } from './app-stack';

void SplashScreen.preventAutoHideAsync();

/** The providers, the screens and what lies over them. Later overlays lie above earlier ones. */
export function OperationalShell() {
  return (
    <AppProvider>
      <SyncCoordinator />
      <CostReferenceSubmissionCoordinator />
      <LocalizationProvider>
        <QuoteProvider>
          <BehindSplash>
            <View style={{ flex: 1 }}>
              <AppStack />
              <ProjectOpeningReference />
              <MinimumVersionGate />
              <CostReferenceConsentGate />
              <PdfGeneratedModal />
              <AndroidWelcome />
              <AccountMigrationGate />
            </View>
          </BehindSplash>
        </QuoteProvider>
      </LocalizationProvider>
    </AppProvider>
  );
}

/**
 * A screen that mounts before the stored settings are there copies the defaults into its drafts, and icons are
 * invisible until their font has loaded. A font that fails doesn't keep the workshop out.
 */
function BehindSplash({ children }: PropsWithChildren) {
  const [fontLoaded, fontError] = useFonts(MaterialIcons.font);
  const settingsReady = useSettingsReady();
  const ready = settingsReady && (fontLoaded || fontError !== null);
  useEffect(() => {
    if (ready) void SplashScreen.hideAsync();
  }, [ready]);
  return ready ? children : null;
}
