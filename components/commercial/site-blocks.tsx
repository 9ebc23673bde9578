import { useRouter, type Href } from 'expo-router';
import type { PropsWithChildren } from 'react';
import { Image, View, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import type { IconName } from '@/components/ui/icon';

interface ActionButtonProps {
  label: string;
  path: Href;
  /** Outlined instead of filled. */
  secondary?: boolean;
  icon?: IconName;
}

/** Leads to another page of the site. */
export function ActionButton({ label, path, secondary = false, icon = 'arrow-forward' }: ActionButtonProps) {
  const router = useRouter();
  return (
    <Button
      kind={secondary ? 'secondary' : 'primary'}
      label={label}
      trailingIcon={icon}
      onPress={() => router.push(path)}
    />
  );
}

/** A few words over a heading. */
export const Eyebrow = ({ children }: PropsWithChildren) => (
  <View className="flex-row items-center gap-2">
    <View className="h-2 w-2 rounded-full bg-primary" />
    <AppText look="eyebrow" tone="primary">
      {children}
    </AppText>
  </View>
);

interface ProductScreenImageProps {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
}

/** A whole screen of the app, however large its box is. */
export const ProductScreenImage = ({ source, style }: ProductScreenImageProps) => (
  <Image source={source} resizeMode="contain" accessible={false} style={style} />
);
