/*
 * Shows a dialog on how a window with a vertically sliding lower leaf is arranged and which bottom
 * frame profile is recommended for it. It keeps no state of its own: the caller decides when it is
 * visible.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { CardDialog } from '@/components/ui/card-dialog';
import { Icon } from '@/components/ui/icon';
import { IconButton } from '@/components/ui/icon-button';
import { useColors } from '@/components/ui/use-colors';

interface SashWindowAdviceProps {
  visible: boolean;
  /**
   * Called both by the dialog itself and by the cross in its corner. The caller has to set visible
   * to false here, or the dialog stays open.
   */
  onClose: () => void;
}

/** Rain stands on the bottom rail of a window that slides upwards. */
export function SashWindowAdvice({ visible, onClose }: SashWindowAdviceProps) {
  // Taken from the hook because Icon gets its colour as a prop, not through a class.
  const { primary } = useColors();
  return (
    <CardDialog visible={visible} label="Apertura de guillotina" onClose={onClose}>
      <View className="flex-row items-center justify-between">
        <Icon name="vertical-align-center" size={32} color={primary} />
        <IconButton icon="close" label="Cerrar recomendación de apertura de guillotina" onPress={onClose} />
      </View>
      <AppText look="title" role="heading">
        Apertura de guillotina
      </AppText>
      <AppText>
        La hoja fija queda arriba y la hoja inferior se desliza hacia arriba. Para el perfil inferior del marco se
        recomienda usar batiente para puerta pesada o chambrana con sus respectivos drenes.
      </AppText>
    </CardDialog>
  );
}
