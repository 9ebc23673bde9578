/*
 * Builds the table of answers that React Native's native modules give on a simulated Android
 * phone. Most are fixed values that describe the device; others read or change the shared `phone`,
 * which holds the start address, the open alerts, the reported faults and the Google token. Timers
 * and microtasks that call back into the app do so through `engine.run`. Helpers add the alerts,
 * the feature flags and the modules of the UI thread.
 */
import { join } from 'node:path';
import { root } from '../../setup.mjs';
import type { Engine } from '../engine';
import { textOf } from '../files';
import type { ModuleAnswers, Phone } from '../types';
import { INSETS, WINDOW } from '../views';

/** What the modules of React Native and its libraries answer. Those that aren't here give empty values. */
export function reactNativeAnswers(phone: Phone, engine: Engine): Record<string, ModuleAnswers> {
  const frame = { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height };
  const pixels = { ...WINDOW, densityDpi: 440 };
  return {
    PlatformConstants: {
      getConstants: () => ({
        isTesting: false,
        reactNativeVersion: { major: 0, minor: 86, patch: 3, prerelease: null },
        Version: 35,
        Release: '15',
        uiMode: 'normal',
      }),
    },
    DeviceInfo: {
      getConstants: () => ({
        Dimensions: { window: WINDOW, screen: WINDOW, windowPhysicalPixels: pixels, screenPhysicalPixels: pixels },
        isEdgeToEdge: true,
      }),
    },
    SourceCode: { getConstants: () => ({ scriptURL: 'file:///data/app/index.android.bundle' }) },
    AppState: {
      getConstants: () => ({ initialAppState: 'active' }),
      getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }),
    },
    Appearance: { getColorScheme: () => 'light' },
    I18nManager: { getConstants: () => ({ doLeftAndRightSwapInRTL: true, isRTL: false, localeIdentifier: 'es_MX' }) },
    StatusBarManager: { getConstants: () => ({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }) },
    DialogManagerAndroid: dialogs(phone),
    DeviceEventManager: { invokeDefaultBackPressHandler: () => void (phone.left = true) },
    ExceptionsManager: {
      // The message comes first, so the cut at 1500 characters shortens a long component stack
      // before it.
      reportException: ({ message, componentStack }: Record<string, unknown>) =>
        void phone.faults.add(`exception: ${message}\n${componentStack ?? ''}`.slice(0, 1500)),
    },
    IntentAndroid: {
      // Read at the time of the call, so an address set on the phone after this table was built
      // still counts.
      getInitialURL: async () => phone.url,
      canOpenURL: async () => true,
      openURL: async () => undefined,
    },
    ShareModule: { share: async () => ({ action: 'sharedAction' }) },
    NativeMicrotasksCxx: {
      // The callback is wrapped instead of queued as it is, so that the engine runs it.
      queueMicrotask: (callback: () => void) => queueMicrotask(() => engine.run(callback)),
    },
    NativeIdleCallbacksCxx: {
      // At each asking 50 milliseconds are left, so work that watches its deadline isn't told to
      // stop.
      requestIdleCallback: (callback: (deadline: object) => void) =>
        void setTimeout(() => engine.run(() => callback({ didTimeout: false, timeRemaining: () => 50 }))),
    },
    NativeDOMCxx: { linkRootNode: (tag: number) => ({ tag, viewName: 'Root', props: {}, children: [] }) },
    NativePerformanceCxx: { now: engine.now },
    NativeReactNativeFeatureFlagsCxx: featureFlags(),
    NativeAnimatedModule: {
      // An animation jumps to its end: with a `toValue` of 1 it reports 1, without one 0. The
      // timer lets the caller return before `done` is called.
      startAnimatingNode: (_id: number, _node: number, config: { toValue?: number }, done: (end: object) => void) =>
        void setTimeout(() => engine.run(() => done({ finished: true, value: config.toValue ?? 0 }))),
    },
    RNGestureHandlerModule: { install: () => true },
    WorkletsModule: { installTurboModule: () => installUiThread(phone, '__workletsModuleProxy'), start: () => true },
    ReanimatedModule: { installTurboModule: () => installUiThread(phone, '__reanimatedModuleProxy') },
    RNGoogleSignin: {
      getConstants: () => ({ SIGN_IN_CANCELLED: 'cancelled' }),
      configure: async () => undefined,
      playServicesAvailable: async () => true,
      hasPreviousSignIn: () => false,
      signIn: async () => {
        // With a token on the phone the sign-in succeeds. Without one it fails with the code that
        // `getConstants` names as cancelled; the two must stay equal, or the app can't tell a
        // cancelled sign-in from an error.
        if (phone.googleIdToken) return { idToken: phone.googleIdToken, user: {} };
        throw Object.assign(new Error('no account'), { code: 'cancelled' });
      },
      signOut: async () => null,
    },
    RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { insets: INSETS, frame } }) },
  };
}

/**
 * Android's own numbers for the buttons of a dialog. The app gets them as constants and again with
 * each press, so both must come from here.
 */
const BUTTONS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

function dialogs(phone: Phone): ModuleAnswers {
  type Config = { title?: string; message?: string } & Partial<Record<keyof typeof BUTTONS, string>>;
  return {
    getConstants: () => ({ buttonClicked: 'buttonClicked', dismissed: 'dismissed', ...BUTTONS }),
    // Nothing is answered yet: the alert waits in `phone.alerts` until its `press` is called.
    showAlert(config: Config, _failed: () => void, act: (action: string, button: number) => void) {
      const alert = {
        ...config,
        press(label: string) {
          // Finds the button by its label: where `buttonNegative` is "No", `press('No')` reports
          // -2. A label that no button has throws and leaves the alert open.
          const button = (Object.keys(BUTTONS) as (keyof typeof BUTTONS)[]).find((each) => config[each] === label);
          if (!button) throw new Error(`no button ${label} in ${JSON.stringify(config)}`);
          // Taken off the list before the app hears of the press, as its answer may open the next
          // alert.
          phone.alerts.splice(phone.alerts.indexOf(alert), 1);
          act('buttonClicked', BUTTONS[button]);
        },
      };
      phone.alerts.push(alert);
    },
  };
}

/** What Android switches on, beside React Native's own defaults. */
const ANDROID_FLAGS = new Set([
  'enableBridgelessArchitecture',
  'enableFabricRenderer',
  'useNativeViewConfigsInBridgelessMode',
  'useTurboModuleInterop',
  'useTurboModules',
]);

/**
 * Takes the names and defaults of the flags from React Native's own source, so they follow the
 * installed package. This rests on how that file is written: a flag declared in another form is
 * not found.
 */
function featureFlags(): ModuleAnswers {
  const file = 'node_modules/react-native/src/private/featureflags/ReactNativeFeatureFlags.js';
  const defaults = textOf(join(root, file));
  const flags = [...defaults.matchAll(/createNativeFlagGetter\('(\w+)', (\w+)\)/g)];
  // Each flag becomes a function, as the app calls it. A flag in `ANDROID_FLAGS` gives true
  // whatever its default; for others the text is parsed, so "false" becomes the boolean and not a
  // string that counts as true.
  return Object.fromEntries(
    flags.map(([, name = '', value = '']) => [name, () => ANDROID_FLAGS.has(name) || (JSON.parse(value) as unknown)]),
  );
}

/** Worklets and Reanimated draw on the phone's other thread: their calls are taken, and nothing moves. */
function installUiThread({ global }: Phone, name: string): boolean {
  // `registerSomething` gives the number 1, and a call with another beginning an empty object.
  const answerOf = (call: string) => (/^(register|subscribe)/.test(call) ? 1 : {});
  // Any property read gives a function, so no call has to be listed here. `String` also takes
  // symbols, which can't be matched against a pattern as they are.
  global[name] = new Proxy({}, { get: (_, call) => () => answerOf(String(call)) });
  return true;
}
