/*
 * Shows the fixed title of the catalogue screen next to a back button that works with or without a
 * history.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { IconButton } from '@/components/ui/icon-button';

/**
 * Without a history the start screen replaces this one instead of being pushed, so going back from
 * there doesn't return here.
 */
export function CatalogsHeader() {
  const router = useRouter();
  // A screen opened by its address in the browser has nothing beneath it.
  const goBack = () => (router.canGoBack() ? router.back() : router.replace('/'));
  return (
    <View className="flex-row items-center gap-1 border-b border-border px-2 py-2">
      <IconButton icon="arrow-back-ios-new" label="Volver" onPress={goBack} />
      <View className="flex-1">
        <AppText look="caption" tone="primary" className="font-bold tracking-wider">
          TOLVARINESCA ERP
        </AppText>
        <AppText look="title" role="heading">
          Catálogos oficiales
        </AppText>
      </View>
    </View>
  );
}
