/*
 * Lists the product lines whose bar prices can be edited and opens the price page of the one that
 * is pressed. The line and the locale travel as route parameters; no price is read or changed
 * here.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';
import type { IconName } from '@/components/ui/icon';
import { uiText } from '@/lib/localization/ui-text';
import { LinkRow } from '../link-row';
import { useDraftRegion } from '../settings-draft';
import { Hint } from './price-fields';

interface CategoryButton {
  /**
   * Sent as the route parameter and used as the React key, so it has to be unique in the list and
   * an id the price page knows.
   */
  category: string;
  /**
   * A function, because the list is built when the module loads: `uiText` then runs at each render
   * and not just once at the start.
   */
  label: () => string;
  icon: IconName;
}

/** The fixed windows and composite pieces have price tables too, but no button: their bars are those of these lines. */
const CATEGORIES: readonly CategoryButton[] = [
  { category: 'aluminio_3pulg', label: () => 'Aluminio 3 Pulgadas', icon: 'straighten' },
  { category: 'aluminio_2pulg', label: () => 'Aluminio 2 Pulgadas', icon: 'straighten' },
  { category: 'canceles_bano', label: () => uiText('Canceles de Baño'), icon: 'shower' },
  { category: 'serie_4600', label: () => 'Serie 4600', icon: 'view-column' },
  { category: 'puerta_abatible', label: () => uiText('Puerta Abatible Ligera'), icon: 'door-front' },
  { category: 'serie_1400', label: () => 'Serie 1400', icon: 'window' },
  { category: 'serie_3500', label: () => 'Serie 3500', icon: 'view-carousel' },
  { category: 'serie_4000', label: () => 'Serie 4000', icon: 'window' },
  { category: 'serie_8500', label: () => 'Serie 8500', icon: 'view-column' },
  { category: 'serie_50', label: () => 'Zodedivu Serie 50', icon: 'door-front' },
  { category: 'serie_80', label: () => 'Zodedivu Serie 80', icon: 'view-column' },
];

export function ProfileCategoriesSection() {
  const router = useRouter();
  // Taken from the draft and not from the stored settings, so the price page reads and writes
  // amounts as in the country chosen here, even before it is saved.
  const [{ locale }] = useDraftRegion();
  return (
    <>
      <Hint text={uiText('Toca una categoría para editar precios por perfil y color (barra de 610 cm)')} />
      <View className="gap-2">
        {CATEGORIES.map(({ category, label, icon }) => (
          <LinkRow
            key={category}
            icon={icon}
            title={label()}
            trailingIcon="chevron-right"
            onPress={() => router.push({ pathname: '/profile-pricing', params: { category, locale } })}
          />
        ))}
      </View>
    </>
  );
}
