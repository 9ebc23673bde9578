/*
 * Plays the native side of React Native's renderer in memory: the renderer builds trees of view
 * nodes through `uiManager`, and `completeRoot` stores the finished tree of each root. A commit
 * also asks for a pass of `layOut`, which sends every view its first events. Events go back
 * through `send` to the handler that the renderer registered, so that handler must be set before
 * they have an effect. Props are checked whenever a node is made or gets new ones, and what is
 * refused goes to `fault`.
 */
import { declaredView, refusalOf } from './declared-react-native';
import type { Engine } from './engine';
import type { ViewNode } from './types';

export const WINDOW = { width: 390, height: 844, scale: 2.75, fontScale: 1 };
export const INSETS = { top: 24, right: 0, bottom: 24, left: 0 };

/** How urgent React takes what an event changes: as React Native's own priorities. */
const PRIORITIES = { discrete: 2, continuous: 8, usual: 32, idle: 268435456 };

/** What only a browser resolves, or a calculation failed to give. */
const BROKEN_TEXT = /var\(--|calc\(|\brem\b|undefined|NaN/;

/** Views without a codegen spec that the phone has. */
const HANDWRITTEN_VIEW = /^(RCT|Android|ModalHost|View$|Paragraph|ScrollView|Image|ViewManagerAdapter_)/;

type HandleEvent = (handle: unknown, type: string, payload: object) => void;

/** Keeps the app's views as React Native makes them, and sends them what happens. There is no layout. */
export function createViews({ run }: Engine, fault: (text: string) => void) {
  // A later commit replaces the list of its root but keeps the root's place in the order, as a Map
  // does.
  const roots = new Map<number, readonly ViewNode[]>();
  // Holds tags, not nodes: a clone is a new object with the old tag, and must not be laid out
  // again.
  const laidOut = new Set<number>();
  let priority = PRIORITIES.usual;
  let handleEvent: HandleEvent = () => undefined;
  let layoutAsked = false;

  // Parents come before their children. The default list is put together at the call, so a root
  // that is completed during the walk does not join it.
  function* all(list: readonly ViewNode[] = [...roots.values()].flat()): Generator<ViewNode> {
    for (const node of list) {
      yield node;
      yield* all(node.children);
    }
  }

  // The urgency holds only while `run` is at work: React asks for it through
  // `unstable_getCurrentEventPriority` and gets 2 for a discrete event, then 32 again.
  const send = (node: ViewNode, type: string, payload: object = {}, urgency: keyof typeof PRIORITIES = 'usual') => {
    priority = PRIORITIES[urgency];
    run(() => handleEvent(node.handle, type, { target: node.tag, ...payload }));
    priority = PRIORITIES.usual;
  };

  function layOut() {
    // Cleared before the walk, so that a commit caused by one of these events can ask for another
    // pass.
    layoutAsked = false;
    for (const node of all()) {
      if (laidOut.has(node.tag)) continue;
      // The tag counts as laid out even without `onLayout`; a view that gains the prop later gets
      // no `topLayout`.
      laidOut.add(node.tag);
      // RNSScreen gets the window's 844, a plain view 100.
      const height = /Screen|SafeArea|Scroll/.test(node.viewName) ? WINDOW.height : 100;
      if (node.props.onLayout) send(node, 'topLayout', { layout: { x: 0, y: 0, width: WINDOW.width, height } });
      if (node.viewName === 'RNCSafeAreaProvider') {
        send(node, 'topInsetsChange', { insets: INSETS, frame: { x: 0, y: 0, ...WINDOW } });
      }
      if (node.viewName.endsWith('ModalHostView')) send(node, 'topShow');
      if (node.viewName === 'RNSScreen') for (const event of ['topWillAppear', 'topAppear']) send(node, event);
    }
  }

  const make = (node: ViewNode): ViewNode => {
    for (const refusal of refusalsOf(node.viewName, node.props)) fault(refusal);
    return node;
  };
  // New props lie over the old ones, so the renderer need only hand over what changed. A prop set
  // to null hides its old value, and `refusalsOf` passes over it.
  const withProps = (node: ViewNode, props: object | undefined, children = node.children) =>
    make({ ...node, props: { ...node.props, ...props }, children });
  const box = [0, 0, WINDOW.width, 100] as const;

  /** The side of the phone that React Native's renderer calls. */
  const uiManager = {
    unstable_DefaultEventPriority: PRIORITIES.usual,
    unstable_DiscreteEventPriority: PRIORITIES.discrete,
    unstable_ContinuousEventPriority: PRIORITIES.continuous,
    unstable_IdleEventPriority: PRIORITIES.idle,
    unstable_getCurrentEventPriority: () => priority,
    createNode: (tag: number, viewName: string, _root: number, props: object, handle: unknown) =>
      make({ tag, viewName, props: { ...props }, handle, children: [] }),
    cloneNode: (node: ViewNode) => ({ ...node }),
    // Without a list the clone starts empty, and a given list is copied: a later `appendChild` to
    // the clone leaves the original's children alone.
    cloneNodeWithNewChildren: (node: ViewNode, children: ViewNode[] = []) => ({ ...node, children: [...children] }),
    cloneNodeWithNewProps: (node: ViewNode, props: object) => withProps(node, props),
    // Called in two ways: with children and props, or with props alone in second place. The array
    // tells them apart; without one the clone has no children yet.
    cloneNodeWithNewChildrenAndProps: (node: ViewNode, children: ViewNode[] | object, props?: object) =>
      Array.isArray(children) ? withProps(node, props, [...children]) : withProps(node, children, []),
    createChildSet: () => [],
    appendChild(parent: ViewNode & { children: ViewNode[] }, child: ViewNode) {
      if (child.viewName === 'RCTRawText' && !parent.viewName.endsWith('Text')) {
        fault(`text ${JSON.stringify(child.props.text)} outside of <Text>, in ${parent.viewName}`);
      }
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set: ViewNode[], child: ViewNode) => void set.push(child),
    completeRoot(root: number, children: ViewNode[]) {
      roots.set(root, children);
      // The events wait for a timer, so they are not sent from within the commit. Several commits
      // before it fires share one pass.
      if (!layoutAsked) setTimeout(layOut);
      layoutAsked = true;
    },
    registerEventHandler: (handler: HandleEvent) => void (handleEvent = handler),
    // Every view reports the same box, 390 by 100 at the origin; the two zeros more are its place
    // on the page.
    measure: (_node: ViewNode, done: (...at: number[]) => void) => done(...box, 0, 0),
    measureInWindow: (_node: ViewNode, done: (...at: number[]) => void) => done(...box),
    measureLayout: (_node: ViewNode, _other: ViewNode, _failed: () => void, done: (...at: number[]) => void) =>
      done(...box),
    getBoundingClientRect: () => box,
    configureNextLayoutAnimation() {},
    sendAccessibilityEvent() {},
    setNativeProps() {},
    setIsJSResponder() {},
    findNodeAtPoint() {},
    findShadowNodeByTag_DEPRECATED: () => null,
    compareDocumentPosition: () => 0,
  };

  return { uiManager, all, send, roots: () => [...roots.values()].flat() };
}

export type Views = ReturnType<typeof createViews>;

export const hasView = (name: string) => HANDWRITTEN_VIEW.test(name) || declaredView(name) !== null;

/** What the native side of a view would refuse, draw wrongly or keep to itself. */
function refusalsOf(viewName: string, props: Record<string, unknown>): string[] {
  // A view without a spec leaves this map empty, and then only NaN and broken text are looked for.
  const declared = new Map(declaredView(viewName)?.props.map(({ name, typeAnnotation }) => [name, typeAnnotation]));
  // The browser reads out what has one of these roles; for Android it is only a name.
  const silent = (props.role === 'alert' || props.role === 'status') && !props.accessibilityLiveRegion;
  const unheard = silent ? [`<${viewName}> role ${props.role} is never read out: it has no live region`] : [];
  const refused = Object.entries(props).flatMap(([name, value]) => {
    if (value === null || value === undefined) return [];
    const where = `<${viewName}> ${name}`;
    if (typeof value === 'number' && Number.isNaN(value)) return [`${where}: NaN`];
    const type = declared.get(name);
    // Text, screen ids and props with fixed options may hold a word such as "undefined" rightly,
    // so the check for broken text leaves them out.
    const written = name === 'text' || name === 'screenId' || (type && 'options' in type);
    // A width of "calc(100% - 8px)" ends here, before the declared type is asked, so one prop
    // gives one refusal at most.
    if (typeof value === 'string' && !written && BROKEN_TEXT.test(value)) return [`${where}: ${value.slice(0, 60)}`];
    return (type && refusalOf(value, type, where)) ?? [];
  });
  return [...unheard, ...refused];
}
