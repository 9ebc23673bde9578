import { Pressable, type PressableProps } from 'react-native';
import { usePress } from '@/components/ui/use-press';

/** A pressable card of the home screen. Two quick taps open one screen. */
export function HomeButton({ onPress, className = '', ...props }: HomeButtonProps) {
  const { press } = usePress(onPress);
  return <Pressable role="button" {...props} onPress={press} className={`active:opacity-70 ${className}`} />;
}

interface HomeButtonProps extends Omit<PressableProps, 'onPress' | 'role'> {
  onPress: () => unknown;
}
