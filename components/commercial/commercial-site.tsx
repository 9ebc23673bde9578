/*
 * Shows a notice, in place of any commercial page, that the content is to be found on the web
 * site. The `page` prop goes unread, so every page key gives the same screen; it is there so that
 * callers can name their page.
 */
import { DarkPalette } from '@/components/providers/dark-palette';
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { ScreenContainer } from '@/components/ui/screen-container';
import { FIXED_DARK_INFO } from '@/components/ui/theme';
import type { CommercialPageKey } from '@/lib/commercial/site-content';

/** The body of every page of the site. Only the edition for browsers has the pages themselves. */
export function CommercialSite(_page: { page: CommercialPageKey }) {
  // The icon takes a fixed colour value, while the texts get theirs by tone from the dark palette
  // around them.
  return (
    <DarkPalette>
      <ScreenContainer edges={[]} className="items-center justify-center gap-3 p-8">
        <Icon name="language" size={48} color={FIXED_DARK_INFO} />
        <AppText look="title" role="heading" className="text-center">
          Disponible en la versión Web
        </AppText>
        <AppText tone="muted" className="text-center">
          La información comercial se consulta desde el sitio Web. La aplicación Android conserva su funcionamiento
          operativo.
        </AppText>
      </ScreenContainer>
    </DarkPalette>
  );
}
