import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { FIXED_DARK_INFO, FixedDarkColors, FixedDarkFills } from '@/components/ui/theme';

const LOOKS = {
  info: { fill: FixedDarkFills.info, ink: FIXED_DARK_INFO },
  success: { fill: FixedDarkFills.success, ink: FixedDarkColors.success },
};

interface HintCardProps {
  icon: IconName;
  text: string;
  look: keyof typeof LOOKS;
}

/** A line on a coloured card of the always dark screens. */
export const HintCard = ({ icon, text, look }: HintCardProps) => (
  <View className="flex-row gap-3 rounded-2xl p-4" style={{ backgroundColor: LOOKS[look].fill }}>
    <Icon name={icon} size={24} color={LOOKS[look].ink} />
    <AppText look="caption" className="flex-1">
      {text}
    </AppText>
  </View>
);
