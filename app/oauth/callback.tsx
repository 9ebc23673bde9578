/*
 * Reports the progress of a sign-in that returns from the browser. The hook does the work and
 * yields a phase; this screen draws that phase, and offers a way out only when it has failed. The
 * success branch has no button, since leaving the page is not done here.
 */
import { useRouter } from 'expo-router';
import { ActivityIndicator, View } from 'react-native';
import { useOAuthCallback } from '@/components/account/use-oauth-callback';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ScreenContainer } from '@/components/ui/screen-container';
import { useColors } from '@/components/ui/use-colors';

/** Where a sign-in in the browser comes back into the app. It tells in English how that went, whatever the language. */
export default function OAuthCallback() {
  const router = useRouter();
  const phase = useOAuthCallback();
  const colors = useColors();
  // The status region stays mounted while its contents change, which lets a screen reader announce
  // each phase. The phase has one name at a time, so at most one branch shows, and the message is
  // read only in the error branch.
  return (
    <ScreenContainer edges={['top', 'right', 'bottom', 'left']}>
      <View role="status" aria-live="polite" className="flex-1 items-center justify-center gap-4 p-6">
        {phase.name === 'processing' ? (
          <>
            <ActivityIndicator size="large" color={colors.primary} />
            <AppText className="text-center">Completing authentication...</AppText>
          </>
        ) : null}
        {phase.name === 'success' ? (
          <>
            <AppText className="text-center">Authentication successful!</AppText>
            <AppText className="text-center">Redirecting...</AppText>
          </>
        ) : null}
        {phase.name === 'error' ? (
          <>
            <AppText look="title" tone="error" role="heading" className="text-center">
              Authentication failed
            </AppText>
            <AppText className="text-center">{phase.message}</AppText>
            {/* The browser's own way back leads to the sign-in's page again. */}
            <Button label="Volver a la cuenta" onPress={() => router.replace('/account')} />
          </>
        ) : null}
      </View>
    </ScreenContainer>
  );
}
