/*
 * Renders a catalogue link as a full row that opens its address through `openExternalCatalog`. The
 * row doesn't wait for the result, as that function shows its own alert when the opening fails.
 */
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { FixedDarkFills } from '@/components/ui/theme';
import { useColors } from '@/components/ui/use-colors';
import type { OfficialCatalogLink } from '@/lib/settings/official-catalogs';
import { openExternalCatalog } from './open-external-catalog';

interface CatalogLinkButtonProps {
  link: OfficialCatalogLink;
  icon?: IconName;
  /** The line whose catalogue it is: most buttons have the same label. */
  line?: string;
}

/**
 * The line goes only into the accessible name, while the visible text stays the link's label. A
 * label "Abrir catálogo" with the line "Serie 4600" is announced as "Abrir catálogo: Serie 4600",
 * which tells apart buttons that look the same.
 */
export function CatalogLinkButton({ link, icon, line }: CatalogLinkButtonProps) {
  const { primary } = useColors();
  return (
    <PressArea
      role="link"
      aria-label={line ? `${link.label}: ${line}` : link.label}
      onPress={() => openExternalCatalog(link)}
      className="min-h-12 flex-row items-center gap-3 rounded-xl border border-border px-3 py-2"
      style={{ backgroundColor: FixedDarkFills.raised }}
    >
      {icon ? <Icon name={icon} size={20} color={primary} /> : null}
      <AppText look="label" className="flex-1">
        {link.label}
      </AppText>
      <Icon name="open-in-new" size={20} color={primary} />
    </PressArea>
  );
}
