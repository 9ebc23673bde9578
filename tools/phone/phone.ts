// Runs the app's Android bundle in Node: React Native, navigation and app as they are, over a stand-in for the phone.
// Whatever the native side would refuse becomes a fault.
import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { dependencies } from '../../package.json';
import { expoAnswers } from './answers/expo';
import { reactNativeAnswers } from './answers/react-native';
import { startEngine } from './engine';
import { expoModules } from './expo-modules';
import { reactNativeModules } from './react-native-modules';
import type { Disk, Phone, ViewNode } from './types';
import { createViews, hasView } from './views';

interface Start {
  /** Path of the exported script. */
  bundle: string;
  /**
   * Handing the same disk to a second start lets the app find what it stored in the first; without
   * one, each start begins with an empty disk.
   */
  disk?: Disk;
  url?: string;
  /** Settings of the build beside those of app.json. */
  settings?: object;
}

/**
 * A function, so that each phone gets maps of its own. The folders end with a slash and hold null,
 * which is how the file answers recognise them.
 */
export const emptyDisk = (): Disk => ({
  texts: new Map(),
  secrets: new Map(),
  files: new Map([
    ['file:///data/files/', null],
    ['file:///data/cache/', null],
  ]),
});

export type RunningPhone = ReturnType<typeof startPhone>;

/**
 * Sets up the engine, the views and the native modules before the bundle runs, because React
 * Native looks for its native globals while it loads. The result is the same `phone` object that
 * the answers hold, so changes made to it from outside, such as to `pickedFile`, reach them.
 */
export function startPhone({ bundle, disk = emptyDisk(), url, settings }: Start) {
  const faults = new Set<string>();
  const fault = (text: string) => void faults.add(text);
  const engine = startEngine(fault);
  const { global } = engine;
  const views = createViews(engine, fault);
  const phone: Phone = {
    disk,
    url: url ?? null,
    faults,
    alerts: [],
    pickedFile: null,
    diskBehindCamera: null,
    googleIdToken: null,
    left: false,
    global,
    // `expo` is declared only below, so this may be called once the modules exist; a call while
    // expoAnswers is still running would throw.
    newObject: (module, className) => expo.newObject(module, className),
  };
  const expo = expoModules(global, expoAnswers(phone, settings), fault);
  const reactNative = reactNativeModules(reactNativeAnswers(phone, engine), fault);
  /** What the app lets the native side call. */
  const callable = new Map<string, () => { emit(name: string, value: unknown): void }>();
  let focused: ViewNode | null = null;

  // Until the app has registered its emitter this does nothing, so events sent too early are lost.
  // What a listener throws becomes a fault through `run`.
  const emit = (name: string, value: unknown) =>
    engine.run(() => callable.get('RCTDeviceEventEmitter')?.().emit(name, value));

  /** The keyboard's focus belongs to the system: fields ask for it and are told. */
  function focus(node: ViewNode | null) {
    // Compared by tag, as the node object may be another one for the same field. With no focus
    // before and none wanted, both sides are undefined and nothing is sent.
    if (focused?.tag === node?.tag) return;
    // Looked up among the present views, so that the text sent is the current one and a field that
    // is gone is told nothing.
    const before = [...views.all()].find(({ tag }) => tag === focused?.tag);
    // Changed before any event goes out, so a listener that asks for the focus again meets the new
    // state.
    focused = node;
    if (before) {
      views.send(before, 'topEndEditing', { text: before.props.text ?? '' });
      views.send(before, 'topBlur');
    }
    if (node) views.send(node, 'topFocus');
    const endCoordinates = { screenX: 0, screenY: 500, width: 390, height: node ? 300 : 0 };
    emit(node ? 'keyboardDidShow' : 'keyboardDidHide', { endCoordinates, duration: 0, easing: 'keyboard' });
  }

  function dispatchCommand(node: ViewNode, command: string) {
    // Delayed until the app's current turn is over, so the events don't arrive in the middle of
    // the call that asked for the focus. A blur from a field that doesn't hold the focus is
    // ignored.
    if (command === 'focus') setTimeout(() => focus(node));
    if (command === 'blur' && focused?.tag === node.tag) setTimeout(() => focus(null));
  }

  Object.assign(global, {
    RN$Bridgeless: true,
    RN$registerCallableModule: callable.set.bind(callable),
    __turboModuleProxy: reactNative,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => (typeof name === 'string' ? reactNative(name) : undefined) }),
    nativeFabricUIManager: { ...views.uiManager, dispatchCommand },
    __nativeComponentRegistry__hasComponent: hasView,
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: (name: string) =>
      hasView(name) ? { uiViewClassName: name, NativeProps: {}, directEventTypes: {}, bubblingEventTypes: {} } : null,
    _WORKLETS_VERSION_CPP: dependencies['react-native-worklets'],
    _REANIMATED_VERSION_CPP: dependencies['react-native-reanimated'],
  });
  // Runs outside `engine.run`, so an error while the bundle loads is thrown to the caller of
  // startPhone. Errors from starting the application below become faults.
  scriptOf(bundle).runInContext(global);
  engine.run(() => {
    const registry = global.RN$AppRegistry as { runApplication(name: string, options: object): void };
    registry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true });
  });

  return Object.assign(phone, {
    views,
    emit,
    focus,
    now: engine.now,
    // The link goes out twice, since React Native's and Expo's linking each have listeners of
    // their own; where Expo's module isn't linked, that half is skipped.
    openLink(address: string) {
      emit('url', { url: address });
      expo.modules.ExpoLinking?.emit('onURLReceived', { url: address });
    },
    close: engine.stop,
  });
}

const scripts = new Map<string, vm.Script>();

/** Ten megabytes take a while to compile, and every walk starts the app. */
function scriptOf(path: string): vm.Script {
  // A compiled script belongs to no context, so one can serve many phones. It is kept by path: a
  // bundle rewritten under the same path isn't read again in this process.
  const script = scripts.get(path) ?? new vm.Script(readFileSync(path, 'utf8'), { filename: 'bundle.js' });
  scripts.set(path, script);
  return script;
}
