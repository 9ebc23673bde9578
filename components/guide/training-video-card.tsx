import { useVideoPlayer, VideoView, type VideoSource } from 'expo-video';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { FixedDarkColors, FixedDarkFills } from '@/components/ui/theme';

interface TrainingVideoCardProps {
  title: string;
  summary: string;
  source: VideoSource;
}

/** A short clip, played by the user's press and once. */
export function TrainingVideoCard({ title, summary, source }: TrainingVideoCardProps) {
  const player = useVideoPlayer(source, (made) => {
    made.loop = false;
    // The clips are silent, but Android would stop the workshop's music for them.
    made.muted = true;
  });
  const [playing, setPlaying] = useState(player.playing);
  const [ended, setEnded] = useState(false);

  useEffect(() => {
    const changing = player.addListener('playingChange', ({ isPlaying }) => {
      setPlaying(isPlaying);
      if (isPlaying) setEnded(false);
    });
    const ending = player.addListener('playToEnd', () => setEnded(true));
    return () => {
      changing.remove();
      ending.remove();
    };
  }, [player]);

  const press = () => {
    if (playing) return player.pause();
    // On Android a clip that has ended stays where it is until it is told to begin again.
    if (ended) player.replay();
    player.play();
  };
  return (
    <View className="w-[214px] overflow-hidden rounded-2xl border border-border bg-surface">
      <VideoView
        player={player}
        contentFit="cover"
        // Only the player's own controls lead to the full screen.
        nativeControls
        fullscreenOptions={{ enable: true }}
        style={{ width: '100%', height: 236, backgroundColor: FixedDarkFills.raised }}
      />
      <View className="flex-row items-center gap-2 p-3">
        <View className="flex-1 gap-0.5">
          <AppText look="label">{title}</AppText>
          <AppText look="caption" tone="muted">
            {summary}
          </AppText>
        </View>
        <PressArea
          aria-label={`${playing ? 'Pausar' : 'Reproducir'} ${title}`}
          onPress={press}
          className="h-12 w-12 items-center justify-center rounded-full bg-primary"
        >
          <Icon name={playing ? 'pause' : 'play-arrow'} size={28} color={FixedDarkColors.background} />
        </PressArea>
      </View>
    </View>
  );
}
