/*
 * Sets up what the screens stand in: the theme outermost, then the safe area, the gestures and the
 * server, with the shell innermost so that it can read from all of them.
 */
import '../global.css';
import { useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ServerProvider } from '@/components/providers/server-provider';
import { ThemeProvider } from '@/components/providers/theme-provider';
import { GestureRoot } from '@/components/shell/gesture-root';
import { OperationalShell } from '@/components/shell/operational-shell';
import { firstMetrics } from '@/components/shell/safe-area';

/** A screen that is opened by its address has the home screen beneath it. */
export const unstable_settings = { anchor: '(tabs)' };

export default function RootLayout() {
  // The function given to useState runs for the first render only, so later renders hand the
  // provider the same metrics.
  const [metrics] = useState(() => firstMetrics(initialWindowMetrics));
  return (
    <ThemeProvider>
      <SafeAreaProvider initialMetrics={metrics}>
        <GestureRoot>
          <ServerProvider>
            <AppRouteShell />
          </ServerProvider>
        </GestureRoot>
      </SafeAreaProvider>
    </ThemeProvider>
  );
}

function AppRouteShell() {
  return <OperationalShell />;
}
