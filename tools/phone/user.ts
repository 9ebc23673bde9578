import type { RunningPhone } from './phone';
import type { ViewNode } from './types';

/** Letters of the icon fonts. */
const ICONS = /[\u{E000}-\u{F8FF}\u{F0000}-\u{FFFFD}]/gu;
const BUTTON = /^(button|tab|radio|checkbox|link)$/;
/** A passing walk never waits so long; a busy machine may need it. */
const PATIENCE_MS = 30_000;

type Wanted = string | RegExp;

/** What a person does with the phone: looks, presses, types, goes back. */
export function userOf(phone: RunningPhone) {
  const { views } = phone;
  let touches = 0;
  let letters = 0;

  /** The views of the screen in front, or of the dialog over it. */
  const screen = () => {
    const dialog = dialogInFront();
    return shown(dialog ? [dialog] : views.roots());
  };
  const dialogInFront = () => shown(views.roots()).findLast(({ viewName }) => viewName.endsWith('ModalHostView'));
  const find = (is: (node: ViewNode) => boolean, wanted: Wanted) =>
    screen().find(
      (node) => is(node) && (typeof wanted === 'string' ? nameOf(node) === wanted : wanted.test(nameOf(node))),
    );
  const button = (wanted: Wanted) => find(isButton, wanted);
  const field = (wanted: Wanted) => find(({ viewName }) => viewName.endsWith('TextInput'), wanted);
  const text = (wanted: Wanted) => find(isText, wanted);
  const texts = () => screen().filter(isText).map(wordsOf).filter(Boolean);

  async function until<T>(look: () => T | undefined | false, what: Wanted): Promise<T> {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await pause(5)) {
      const found = look();
      if (found) return found;
    }
    const buttons = screen().filter(isButton).map(nameOf);
    throw new Error(`not there: ${what}\nTexts: ${texts().join(' | ')}\nButtons: ${buttons.join(' | ')}`);
  }

  async function touch(node: ViewNode) {
    touches += 1;
    // Another place each time: a second tap at once on the same one counts as a slip.
    const place = { pageX: 40 + (touches % 6) * 50, pageY: 100 + (touches % 9) * 60, locationX: 5, locationY: 5 };
    const finger = () => ({ identifier: 0, target: node.tag, force: 1, timestamp: phone.now(), ...place });
    const [down, up] = [finger(), finger()];
    views.send(
      node,
      'topTouchStart',
      { ...down, touches: [down], changedTouches: [down], targetTouches: [down] },
      'discrete',
    );
    await settled();
    views.send(node, 'topTouchEnd', { ...up, touches: [], changedTouches: [up], targetTouches: [] }, 'discrete');
    await settled();
  }

  return {
    phone,
    screen,
    texts,
    text,
    button,
    field,
    until,
    see: (wanted: Wanted) => until(() => text(wanted), wanted),
    async press(wanted: Wanted) {
      const ready = () => {
        const found = button(wanted);
        const state = found?.props.accessibilityState as { disabled?: boolean } | undefined;
        return !state?.disabled && found;
      };
      await touch(await until(ready, wanted));
    },
    /** A finger also lands on a dimmed button. */
    async touch(wanted: Wanted) {
      await touch(await until(() => button(wanted), wanted));
    },
    async fill(wanted: Wanted, value: string) {
      phone.focus(await until(() => field(wanted), wanted));
      await settled();
      letters += 1;
      const input = await until(() => field(wanted), wanted);
      views.send(input, 'topChange', { text: value, eventCount: letters }, 'discrete');
      await settled();
    },
    /** The phone's back button. */
    async back() {
      const dialog = dialogInFront();
      if (dialog) views.send(dialog, 'topRequestClose', {}, 'discrete');
      else phone.emit('hardwareBackPress', null);
      await settled();
    },
    /** Answers the system's alert and gives its title. */
    async answer(label: string) {
      const alert = await until(() => phone.alerts[0], `an alert with ${label}`);
      alert.press(label);
      await settled();
      return alert.title;
    },
  };
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
const settled = () => pause(30);

const isText = ({ viewName }: ViewNode) => viewName === 'RCTText';
const isButton = ({ props }: ViewNode) => BUTTON.test(String(props.role ?? props.accessibilityRole));
const nameOf = (node: ViewNode) => String(node.props.accessibilityLabel ?? wordsOf(node));

export function wordsOf(node: ViewNode): string {
  const own = node.viewName === 'RCTRawText' ? String(node.props.text ?? '') : '';
  const inner = node.children.map(wordsOf).join(node.viewName.endsWith('Text') ? '' : ' ');
  return `${own}${inner}`.replace(ICONS, '').replace(/\s+/g, ' ').trim();
}

/** Without what is hidden, and of a stack only the screen on top. */
function shown(nodes: readonly ViewNode[]): ViewNode[] {
  return nodes.flatMap((node) => {
    if (node.props.display === 'none' || (node.viewName === 'RNSScreen' && node.props.activityState === 0)) return [];
    return [node, ...shown(node.viewName === 'RNSScreenStack' ? node.children.slice(-1) : node.children)];
  });
}
