import { Pressable, type PressableProps } from 'react-native';
import { usePress } from './use-press';

interface PressAreaProps extends Omit<PressableProps, 'onPress' | 'role'> {
  onPress: () => unknown;
}

/** A button with a content of its own: a row of a list, a card, a link. */
export function PressArea({ onPress, className = '', ...props }: PressAreaProps) {
  const { press } = usePress(onPress);
  return <Pressable role="button" {...props} onPress={press} className={`active:opacity-70 ${className}`} />;
}
