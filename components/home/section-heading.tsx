import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';

export function SectionHeading({ title, description, label }: { title: string; description: string; label: string }) {
  return (
    <View className="flex-row items-end justify-between gap-3">
      <View className="flex-1">
        <AppText look="heading" role="heading">
          {title}
        </AppText>
        <AppText look="caption" tone="muted">
          {description}
        </AppText>
      </View>
      <AppText look="caption" tone="primary" className="font-bold uppercase">
        {label}
      </AppText>
    </View>
  );
}
