import { randomBytes, randomUUID } from 'node:crypto';
import { expo as appConfig } from '../../../app.json';
import type { ModuleAnswers, Phone } from '../types';
import { exchangeAnswers } from './exchange';
import { storageAnswers } from './storage';

/** What the Expo modules answer. One that the app calls and that isn't here is a fault, which names it. */
export const expoAnswers = (phone: Phone, settings = {}): Record<string, ModuleAnswers> => ({
  ...storageAnswers(phone),
  ...exchangeAnswers(phone),
  ExponentConstants: {
    manifest: JSON.stringify({ ...appConfig, extra: { ...appConfig.extra, ...settings } }),
    executionEnvironment: 'bare',
    platform: { android: {} },
  },
  ExpoApplication: {
    applicationName: appConfig.name,
    applicationId: appConfig.android.package,
    nativeApplicationVersion: appConfig.version,
    nativeBuildVersion: String(appConfig.android.versionCode),
  },
  ExpoCrypto: {
    randomUUID,
    getRandomValues: (array: Uint8Array) => {
      array.set(randomBytes(array.length));
      return array;
    },
  },
  ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: () => null },
  ExpoAsset: { downloadAsync: (uri: string) => uri },
  ExpoNetwork: { getNetworkStateAsync: () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }) },
  ExpoSplashScreen: {
    preventAutoHideAsync: () => true,
    internalPreventAutoHideAsync: () => true,
    internalMaybeHideAsync() {},
    hide() {},
  },
  ExpoSystemUI: { setBackgroundColorAsync() {} },
  // Nothing moves: a clip that is told to play never tells that it does.
  ExpoVideo: { VideoPlayer: { play() {}, pause() {}, replay() {} } },
  ExpoUI: {
    isDynamicColorAvailable: false,
    SwitchDefaultIconSize: 16,
    ToggleButtonIconSpacing: 8,
    ToggleButtonIconSize: 18,
  },
});
