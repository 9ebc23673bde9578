import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';

interface BadgeProps {
  label: string;
  /** "#" and six digits. */
  color: string;
  icon?: IconName;
}

/**
 * A word or a count in a colour of its own: the state of an order, how much is missing. Letters in that colour would be
 * too faint on its tint to be read in the sun.
 */
export function Badge({ label, color, icon }: BadgeProps) {
  return (
    <View className="flex-row items-center gap-1 rounded-full px-2.5 py-1" style={{ backgroundColor: `${color}20` }}>
      {icon ? <Icon name={icon} size={16} color={color} /> : null}
      <AppText look="caption" className="font-bold">
        {label}
      </AppText>
    </View>
  );
}
