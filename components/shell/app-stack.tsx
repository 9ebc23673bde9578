/*
 * Sets up the navigation stack of the app, with its transitions, background and status bar. Each
 * screen is wrapped in the same layout, which puts an error boundary around it.
 */
import { Stack } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import type { PropsWithChildren } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { QuoteInFront } from '@/components/providers/quote-in-front';
import { useColorScheme } from '@/components/providers/theme-provider';
import { useColors } from '@/components/ui/use-colors';
import { ScreenBoundary } from './screen-boundary';
import { useDocumentLanguage } from './document-language';

/** These slide in from the right; every path that isn't named here uses the platform's own transition. */
const SLIDING = [
  'quote/client-data',
  'quote/select-product',
  'quote/select-line',
  'quote/measures',
  'quote/measures-bano',
  'quote/select-glass',
  'quote/select-color',
  'quote/summary',
  'quick-quote',
  'history',
  'projects',
  'project-survey',
  'project-openings',
  'project-sheet',
  'optimizer',
  'settings',
  'erp-guide',
  'official-catalogs',
  'account',
  'delete-account',
  'sync-settings',
  'privacy',
];

/**
 * The boundary lies inside `QuoteInFront`, so when a screen fails, the error page replaces the
 * screen alone and the wrapper around it stays mounted.
 */
const inFront = ({ children }: PropsWithChildren) => (
  <QuoteInFront>
    <ScreenBoundary>{children}</ScreenBoundary>
  </QuoteInFront>
);

export function AppStack() {
  const colors = useColors();
  // The style of the status bar names the colour of its content, not of its background: a dark
  // scheme therefore takes `light`.
  const scheme = useColorScheme();
  // In a browser this sets the language of the page; on other platforms the function is empty.
  useDocumentLanguage(useLocalization().language);
  return (
    <>
      <StatusBar style={scheme === 'dark' ? 'light' : 'dark'} />
      <Stack
        screenOptions={{ headerShown: false, contentStyle: { backgroundColor: colors.background } }}
        screenLayout={inFront}
      >
        <Stack.Screen name="(tabs)" />
        {SLIDING.map((name) => (
          <Stack.Screen key={name} name={name} options={{ animation: 'slide_from_right' }} />
        ))}
        <Stack.Screen name="comercial" options={{ animation: 'fade' }} />
        <Stack.Screen name="oauth/callback" />
      </Stack>
    </>
  );
}
