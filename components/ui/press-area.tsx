import type { Ref } from 'react';
import { Pressable, type PressableProps, type View } from 'react-native';
import { usePress } from './use-press';

interface PressAreaProps extends Omit<PressableProps, 'onPress' | 'role'> {
  ref?: Ref<View>;
  /** A link leads out of the app, a radio button is one of several options of which exactly one holds. */
  role?: 'button' | 'link' | 'checkbox' | 'radio';
  onPress: () => unknown;
}

/** A button with a content of its own: a row of a list, a card, a link. */
export function PressArea({ onPress, disabled, className = '', ...props }: PressAreaProps) {
  const { press, busy } = usePress(onPress);
  return (
    <Pressable
      role="button"
      aria-busy={busy}
      {...props}
      disabled={disabled || busy}
      onPress={press}
      className={`active:opacity-70 ${className}`}
    />
  );
}
