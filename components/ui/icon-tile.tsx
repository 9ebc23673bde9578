import { View } from 'react-native';
import { Icon, type IconName } from './icon';
import { FixedDarkFills } from './theme';
import { useColors } from './use-colors';

/** A large icon at the top of a card of the always dark screens: what the card is about. */
export function IconTile({ icon, danger = false }: { icon: IconName; danger?: boolean }) {
  const { primary, error } = useColors();
  return (
    <View
      className="h-14 w-14 items-center justify-center rounded-2xl"
      style={{ backgroundColor: danger ? `${error}22` : FixedDarkFills.primary }}
    >
      <Icon name={icon} size={30} color={danger ? error : primary} />
    </View>
  );
}
