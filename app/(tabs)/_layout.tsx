import { Tabs } from 'expo-router';
import type { ColorValue } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { IconSymbol } from '@/components/ui/icon-symbol';
import { useColors } from '@/components/ui/use-colors';

/** One tab, the home screen: it fills the window, and every other screen is pushed over it. */
export default function TabLayout() {
  const { t } = useLocalization();
  const colors = useColors();
  return (
    <Tabs
      screenOptions={{ headerShown: false, tabBarStyle: { display: 'none' }, tabBarActiveTintColor: colors.primary }}
    >
      <Tabs.Screen
        name="index"
        options={{
          title: t('common.home'),
          tabBarIcon: HomeIcon,
        }}
      />
    </Tabs>
  );
}

function HomeIcon({ color }: { color: ColorValue }) {
  return <IconSymbol name="house.fill" size={28} color={color} />;
}
