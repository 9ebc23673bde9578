import type { PropsWithChildren } from 'react';
import { Modal, View } from 'react-native';
import { useColorScheme } from '@/components/providers/theme-provider';
import { themeVariables } from './theme-variables';

type AppModalProps = PropsWithChildren<{
  visible: boolean;
  /** Spoken name of the dialog. */
  label: string;
  /** The back button and the Escape key call it too. */
  onClose: () => void;
  animation?: 'fade' | 'slide';
}>;

/**
 * Lays its children over the darkened screen. In the browser a modal hangs outside the theme's view, where the colour
 * variables are unknown, so it sets them again.
 */
export function AppModal({ visible, label, onClose, animation = 'fade', children }: AppModalProps) {
  const scheme = useColorScheme();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={animation}
      onRequestClose={onClose}
      aria-label={label}
    >
      <View style={[{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' }, themeVariables[scheme]]}>{children}</View>
    </Modal>
  );
}
