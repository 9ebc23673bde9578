import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';

interface LinkRowProps {
  icon: IconName;
  title: string;
  description?: string;
  /** What the press does, shown at the right. */
  trailingIcon?: IconName;
  /** Spoken instead of the title. */
  spokenLabel?: string;
  onPress: () => unknown;
}

/** As low as a finger allows: several of them stand above a list that needs the room. */
export function LinkRow({ icon, title, description, trailingIcon, spokenLabel = title, onPress }: LinkRowProps) {
  const { primary, muted } = useColors();
  return (
    <PressArea
      aria-label={spokenLabel}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border bg-surface px-3 py-1"
    >
      <Icon name={icon} size={22} color={primary} />
      <View className="flex-1">
        <AppText look="label">{title}</AppText>
        {description ? (
          <AppText look="caption" tone="muted" className="text-xs leading-4">
            {description}
          </AppText>
        ) : null}
      </View>
      {trailingIcon ? <Icon name={trailingIcon} size={20} color={muted} /> : null}
    </PressArea>
  );
}
