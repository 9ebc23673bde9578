import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';

/** What a step asks, at its top. */
export function StepHeading({ title, text }: { title: string; text: string }) {
  return (
    <View className="gap-1">
      <AppText look="title" role="heading">
        {title}
      </AppText>
      <AppText tone="muted">{text}</AppText>
    </View>
  );
}
