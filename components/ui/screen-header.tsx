import { Text, View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { Icon } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';
import { useGoBack } from './use-go-back';

interface ScreenHeaderProps {
  title?: string;
  showBack?: boolean;
  /** Hears the back button first; gives true when it took the press. */
  onBack?: () => boolean;
  /** Of a long title with large letters; one where something floats right under it. */
  titleLines?: 1 | 2;
}

const SLOT = 'h-12 w-12 items-center justify-center';

export function ScreenHeader({ title, showBack = true, onBack, titleLines = 2 }: ScreenHeaderProps) {
  return (
    <View className="z-10 flex-row items-center justify-between border-b border-border bg-surface px-2 py-1">
      {showBack ? <BackButton onBack={onBack} /> : <View className={SLOT} />}
      <Text
        role="heading"
        numberOfLines={titleLines}
        className="shrink grow text-center text-[17px] font-extrabold text-foreground"
      >
        {title}
      </Text>
      {/* As wide as the back button, so that the title stays in the middle; a long title takes its room before it is cut. */}
      <View className="h-12 w-12" style={{ flexShrink: 100_000 }} />
      <View className="absolute -bottom-px left-1/2 -ml-[27px] h-0.5 w-[54px] rounded-full bg-primary" />
    </View>
  );
}

function BackButton({ onBack }: Pick<ScreenHeaderProps, 'onBack'>) {
  const goBack = useGoBack();
  const { t } = useLocalization();
  const colors = useColors();
  return (
    <PressArea aria-label={t('common.back')} onPress={() => onBack?.() || goBack()} className={SLOT}>
      <View
        className="h-[38px] w-[38px] items-center justify-center rounded-xl border"
        style={{ borderColor: `${colors.primary}35`, backgroundColor: `${colors.primary}14` }}
      >
        <Icon name="arrow-back" size={24} color={colors.foreground} />
      </View>
    </PressArea>
  );
}
