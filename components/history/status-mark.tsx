import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';

interface StatusMarkProps {
  label: string;
  color: string;
}

/** The dot alone carries the colour: in the sun nobody reads yellow letters on white. */
export const StatusMark = ({ label, color }: StatusMarkProps) => (
  <View className="flex-row items-center gap-1.5">
    <View className="h-2 w-2 rounded-full" style={{ backgroundColor: color }} />
    <AppText look="caption" className="font-bold">
      {label}
    </AppText>
  </View>
);
