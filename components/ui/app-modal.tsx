import { useState, type PropsWithChildren } from 'react';
import { Modal, Pressable, View } from 'react-native';
import { usePaletteName } from '@/components/providers/dark-palette';
import { ReturnFocus } from './return-focus';
import { themeVariables } from './theme-variables';

type AppModalProps = PropsWithChildren<{
  visible: boolean;
  /** Spoken name of the dialog. */
  label: string;
  /** The back button and the Escape key call it too. */
  onClose: () => void;
  animation?: 'fade' | 'slide';
  /** A tap on the darkened screen closes too, where nothing typed can be lost. Layers over it let taps through. */
  outsideCloses?: boolean;
}>;

/**
 * Lays its children over the darkened screen. In the browser a modal hangs outside the theme's view, where the colour
 * variables are unknown, so it sets them again.
 */
export function AppModal({
  visible,
  label,
  onClose,
  animation = 'fade',
  outsideCloses = false,
  children,
}: AppModalProps) {
  const palette = usePaletteName();
  // Browsers lay the dialog that was made last on top, but give the focus to the one that opened last: Enter pressed a
  // button that nobody saw. So a dialog is made when it opens, and there only until it has closed.
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);
  if (!present) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={visible}
      animationType={animation}
      onRequestClose={onClose}
      onDismiss={() => setPresent(false)}
      aria-label={label}
    >
      <View style={[{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' }, themeVariables[palette]]}>
        <ReturnFocus />
        {outsideCloses ? <Pressable aria-hidden tabIndex={-1} className="absolute inset-0" onPress={onClose} /> : null}
        {children}
      </View>
    </Modal>
  );
}
