/*
 * Lists the manufacturers' own catalogues and libraries as cards with links. The groups, links,
 * libraries and notices come from the settings data, so a new catalogue is added there and gets
 * its card here without a change. A general notice about outside links comes first, then the
 * groups, the custom lines, the libraries and the disclaimer.
 */
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { CatalogCard } from '@/components/settings/catalogs/catalog-card';
import { CatalogLinkButton } from '@/components/settings/catalogs/catalog-link-button';
import { AppText } from '@/components/ui/app-text';
import { DarkPage } from '@/components/ui/dark-page';
import { Icon } from '@/components/ui/icon';
import { FIXED_DARK_INFO, FixedDarkColors, FixedDarkFills } from '@/components/ui/theme';
import { uiText } from '@/lib/localization/ui-text';
import {
  OFFICIAL_CATALOG_CUSTOM_LINES_NOTICE,
  OFFICIAL_CATALOG_DISCLAIMER,
  OFFICIAL_CATALOG_GROUPS,
  OFFICIAL_CATALOG_LIBRARIES,
} from '@/lib/settings/official-catalogs';

/** Dark in both themes, and in Spanish like the documents that it leads to. */
export default function OfficialCatalogsScreen() {
  // Needed for the one title below that goes through uiText; the other texts written here stay in
  // Spanish.
  useTextsFollowLanguage();
  // The labels serve as React keys, so they must differ among the links of one group and among the
  // libraries; the same label in two groups does no harm. A group with no links still shows its
  // card and its source. Links of a group also carry the name of its line, while those of the
  // libraries have none and get an icon instead.
  return (
    <DarkPage eyebrow="TOLVARINESCA ERP" title="Catálogos oficiales" backLabel="Volver">
      <CatalogCard
        icon="menu-book"
        title="Documentación de las líneas estándar"
        text="Consulta directamente las páginas y catálogos publicados por cada fabricante. ERP no descarga ni incorpora esos documentos."
      />
      <OutsideNotice />
      {OFFICIAL_CATALOG_GROUPS.map((group) => (
        <CatalogCard
          key={group.id}
          icon="description"
          family={group.family}
          title={group.name}
          text={group.description}
        >
          <View className="flex-row items-center gap-2">
            <Icon name="verified-user" size={18} color={FixedDarkColors.success} />
            <AppText look="caption" tone="muted" className="flex-1">
              Fuente: {group.provider}
            </AppText>
          </View>
          {group.links.map((link) => (
            <CatalogLinkButton key={link.label} link={link} line={group.name} />
          ))}
        </CatalogCard>
      ))}
      <CatalogCard icon="tune" title={uiText('Líneas Personalizadas')} text={OFFICIAL_CATALOG_CUSTOM_LINES_NOTICE} />
      <CatalogCard
        title="Bibliotecas oficiales"
        text="Consulta los índices de cada fabricante para otras familias o versiones vigentes."
      >
        {OFFICIAL_CATALOG_LIBRARIES.map((library) => (
          <CatalogLinkButton key={library.label} link={library} icon="language" />
        ))}
      </CatalogCard>
      <CatalogCard icon="info-outline" text={OFFICIAL_CATALOG_DISCLAIMER} />
    </DarkPage>
  );
}

/**
 * Takes its fill and its icon colour from the fixed dark set. Colours of the current theme would
 * change with it, while the page around this notice stays dark.
 */
function OutsideNotice() {
  return (
    <View className="flex-row gap-3 rounded-2xl p-4" style={{ backgroundColor: FixedDarkFills.info }}>
      <Icon name="open-in-new" size={22} color={FIXED_DARK_INFO} />
      <AppText look="caption" className="flex-1">
        Los enlaces se abren fuera de TOLVARINESCA en una fuente HTTPS oficial. La disponibilidad y el contenido
        corresponden a cada fabricante.
      </AppText>
    </View>
  );
}
