import { View } from 'react-native';
import { AppText } from './app-text';
import { Icon, type IconName } from './icon';
import { useWorkInks, workColors } from './work-colors';

interface BannerCardProps {
  icon: IconName;
  title: string;
  text: string;
  /** How many entries the list has, or how many of them still wait. */
  count?: number;
  countLabel?: string;
}

/** Heads a list of the workshop: what it is for, and how much there is of it. */
export function BannerCard({ icon, title, text, count, countLabel }: BannerCardProps) {
  const { accent } = useWorkInks();
  return (
    <View className="flex-row items-center gap-3 rounded-2xl border border-border bg-surface p-4">
      <View
        className="h-11 w-11 items-center justify-center rounded-xl"
        style={{ backgroundColor: `${workColors.accent}18` }}
      >
        <Icon name={icon} size={26} color={workColors.accent} />
      </View>
      <View className="flex-1 gap-0.5">
        <AppText look="heading">{title}</AppText>
        <AppText look="caption" tone="muted">
          {text}
        </AppText>
      </View>
      {count === undefined ? null : (
        <View className="items-center">
          <AppText className="font-extrabold" style={{ color: accent, fontSize: 28, lineHeight: 34 }}>
            {count}
          </AppText>
          {countLabel ? (
            <AppText look="caption" tone="muted">
              {countLabel}
            </AppText>
          ) : null}
        </View>
      )}
    </View>
  );
}
