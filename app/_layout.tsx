import '../global.css';
import { useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ServerProvider } from '@/components/providers/server-provider';
import { ThemeProvider } from '@/components/providers/theme-provider';
import { OperationalShell } from '@/components/shell/operational-shell';
import { firstMetrics } from '@/components/shell/safe-area';

/** A screen that is opened by its address has the home screen beneath it. */
export const unstable_settings = { anchor: '(tabs)' };

export default function RootLayout() {
  const [metrics] = useState(() => firstMetrics(initialWindowMetrics));
  return (
    <ThemeProvider>
      <SafeAreaProvider initialMetrics={metrics}>
        <GestureHandlerRootView style={{ flex: 1 }}>
          <ServerProvider>
            <AppRouteShell />
          </ServerProvider>
        </GestureHandlerRootView>
      </SafeAreaProvider>
    </ThemeProvider>
  );
}

function AppRouteShell() {
  return <OperationalShell />;
}
