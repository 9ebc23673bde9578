import { useLayoutEffect, useRef, type PropsWithChildren } from 'react';
import { Modal, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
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
  /**
   * A tap on the darkened screen closes too, where nothing typed can be lost. Layers over it let taps through, but only
   * while the dialog is open: in the browser they would catch those on the page for as long as it fades.
   */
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
  // With the phone on its side its buttons lie there.
  const { left, right } = useSafeAreaInsets();
  const content = useRef<View>(null);
  useLayoutEffect(() => {
    if (visible) raiseDialog(content.current);
  }, [visible]);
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
      <View
        ref={content}
        style={[
          { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.6)', paddingLeft: left, paddingRight: right },
          themeVariables[palette],
        ]}
      >
        <ReturnFocus />
        {outsideCloses ? <Pressable aria-hidden tabIndex={-1} className="absolute inset-0" onPress={onClose} /> : null}
        {children}
      </View>
    </Modal>
  );
}
