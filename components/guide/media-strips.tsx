import { useState, type PropsWithChildren } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import { guideScreenshots, TRAINING_VIDEOS } from './media';
import { TrainingVideoCard } from './training-video-card';

/** What the main screens look like. */
export function ScreenshotStrip() {
  const [screenshots] = useState(guideScreenshots);
  return (
    <Strip icon="swipe" title="Pantallas de referencia" subtitle="Desliza para reconocer las áreas principales.">
      {screenshots.map(({ title, caption, source }) => (
        <View key={caption} className="w-[147px] overflow-hidden rounded-2xl border border-border bg-surface">
          <Image
            source={source}
            resizeMode="cover"
            fadeDuration={150}
            accessible={false}
            style={{ width: '100%', height: 230, backgroundColor: FixedDarkFills.raised }}
          />
          <View className="p-2">
            <AppText look="label">{title}</AppText>
            <AppText look="caption" tone="muted">
              {caption}
            </AppText>
          </View>
        </View>
      ))}
    </Strip>
  );
}

/** The three tasks that a newcomer begins with. */
export const ClipStrip = () => (
  <Strip
    icon="play-circle-outline"
    title="Clips de ayuda"
    subtitle="Tutoriales breves para las tres tareas más comunes."
  >
    {TRAINING_VIDEOS.map((video) => (
      <TrainingVideoCard key={video.title} {...video} />
    ))}
  </Strip>
);

type StripProps = PropsWithChildren<{ icon: IconName; title: string; subtitle: string }>;

function Strip({ icon, title, subtitle, children }: StripProps) {
  const { muted } = useColors();
  return (
    <View className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <View className="flex-1">
          <AppText look="heading" role="heading">
            {title}
          </AppText>
          <AppText look="caption" tone="muted">
            {subtitle}
          </AppText>
        </View>
        <Icon name={icon} size={24} color={muted} />
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        className="-mx-4"
        contentContainerClassName="gap-3 px-4"
      >
        {children}
      </ScrollView>
    </View>
  );
}
