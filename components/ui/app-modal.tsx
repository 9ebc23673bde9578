import { useRef, useState, type PropsWithChildren } from 'react';
import { Modal, Pressable, View } from 'react-native';
import { usePaletteName } from '@/components/providers/dark-palette';
import { raiseDialog } from './raise-dialog';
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
  const content = useRef<View>(null);
  // Browsers lay dialogs over each other in the order in which they were made, so each is made when it opens.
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
      onShow={() => raiseDialog(content.current)}
      onDismiss={() => setPresent(false)}
      aria-label={label}
    >
      <View ref={content} style={[{ flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)' }, themeVariables[palette]]}>
        <ReturnFocus />
        {outsideCloses ? <Pressable aria-hidden tabIndex={-1} className="absolute inset-0" onPress={onClose} /> : null}
        {children}
      </View>
    </Modal>
  );
}
