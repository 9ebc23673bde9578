/*
 * Puts the app together: providers outside, then the stack of screens and the overlays. The splash
 * screen is held from the moment the module loads until the settings and the icon font are ready,
 * and then the screens mount.
 */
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
import { UnfinishedQuotation } from '@/components/overlays/unfinished-quotation';
import { AppProvider, useSettingsReady } from '@/components/providers/app-provider';
import { LocalizationProvider } from '@/components/providers/localization-provider';
import { QuoteProvider } from '@/components/providers/quote-provider';
import { AppStack } from './app-stack';
import { useIconFont } from './use-icon-font';

// Has to run before the first drawing, or the splash screen could hide by itself while there is
// still nothing to show. The promise isn't awaited.
void SplashScreen.preventAutoHideAsync();

/** The providers, the screens and what lies over them. Later overlays lie above earlier ones. */
export function OperationalShell() {
  // The two coordinators stand outside `BehindSplash`, so they mount without waiting for the
  // settings or the font. The screens and overlays stand inside all three providers and can use
  // their hooks.
  return (
    <AppProvider>
      <SyncCoordinator />
      <CostReferenceSubmissionCoordinator />
      <LocalizationProvider>
        <QuoteProvider>
          <BehindSplash>
            <View style={{ flex: 1 }}>
              <AppStack />
              <UnfinishedQuotation />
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

/** A screen that mounts before the stored settings are there would copy the defaults into its drafts. */
function BehindSplash({ children }: PropsWithChildren) {
  const settingsReady = useSettingsReady();
  // `useIconFont` has to stay on the left. Behind `settingsReady &&` it would be skipped while the
  // settings load, and React requires the same hooks on each drawing.
  const ready = useIconFont() && settingsReady;
  // An effect runs after React has committed the children, so the splash screen isn't asked to
  // hide before they are mounted.
  useEffect(() => {
    if (ready) void SplashScreen.hideAsync();
  }, [ready]);
  // Null keeps the children unmounted, which a mere cover would not do.
  return ready ? children : null;
}
