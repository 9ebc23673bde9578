import { View } from 'react-native';
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { FIXED_DARK_INFO, FixedDarkColors } from '@/components/ui/theme';
import type { CommercialPageKey } from '@/lib/commercial/site-content';

/** The body of every page of the site. Only the edition for browsers has the pages themselves. */
export function CommercialSite(_page: { page: CommercialPageKey }) {
  return (
    <DarkPalette>
      <View
        className="flex-1 items-center justify-center gap-3 p-8"
        style={{ backgroundColor: FixedDarkColors.background }}
      >
        <Icon name="language" size={48} color={FIXED_DARK_INFO} />
        <AppText look="title" role="heading" className="text-center">
          Disponible en la versión Web
        </AppText>
        <AppText tone="muted" className="text-center">
          La información comercial se consulta desde el sitio Web. La aplicación Android conserva su funcionamiento
          operativo.
        </AppText>
      </View>
    </DarkPalette>
  );
}
