/*
 * Lets the user edit the settings as a draft that the sections, the save button and the leaving
 * question share through SettingsDraftProvider. The page adds rows and cards for tax, professional
 * settings, backup and cost reference privacy. A notice appears at the top when the draft comes
 * from the last visit.
 */
import { useRouter } from 'expo-router';
import { CostReferencePrivacyManager } from '@/components/cost-reference/cost-reference-privacy-manager';
import { useLocalization } from '@/components/providers/localization-provider';
import { ConfigurationBackup } from '@/components/settings/backup/configuration-backup';
import { LastVisitNotice } from '@/components/settings/last-visit-notice';
import { LinkRow } from '@/components/settings/link-row';
import { SaveButton } from '@/components/settings/save-button';
import { SettingsDraftProvider, useDraftRegion, useIsFromLastVisit } from '@/components/settings/settings-draft';
import { useSettingsLinks } from '@/components/settings/settings-links';
import { SettingsSections } from '@/components/settings/settings-sections';
import { UnfinishedSettings } from '@/components/settings/unfinished-settings';
import { TaxCard } from '@/components/settings/tax-card';
import { useAskToLeave } from '@/components/settings/use-ask-to-leave';
import { AmountSign } from '@/components/ui/amount-field';
import { ScrollPage } from '@/components/ui/scroll-page';
import { decimalSignOf } from '@/lib/localization/typed-amount';
import { uiText } from '@/lib/localization/ui-text';

/**
 * The provider has to stand above Settings, whose hooks read the draft: a component cannot read a
 * context that it provides itself. That is why the page is split in two.
 */
export default function SettingsScreen() {
  return (
    <SettingsDraftProvider>
      <Settings />
      <UnfinishedSettings />
    </SettingsDraftProvider>
  );
}

function Settings() {
  const { t } = useLocalization();
  const router = useRouter();
  // One function guards two ways: the page's back button and the configuration backup, which gets
  // it as a prop.
  const askToLeave = useAskToLeave();
  const links = useSettingsLinks();
  const isFromLastVisit = useIsFromLastVisit();
  // The decimal sign of the amount fields follows the region in the draft, so it changes with the
  // choice, before anything is saved.
  const [region] = useDraftRegion();
  return (
    <ScrollPage title={t('common.settings')} onBack={askToLeave} {...links}>
      {isFromLastVisit ? <LastVisitNotice /> : null}
      <AmountSign value={decimalSignOf(region)}>
        <SettingsSections />
      </AmountSign>
      <TaxCard />
      <LinkRow
        icon="tune"
        title={uiText('Configuración Profesional')}
        description={uiText('Descuentos de corte por línea')}
        trailingIcon="chevron-right"
        onPress={() => router.push('/professional-settings')}
      />
      <SaveButton />
      <ConfigurationBackup askToLeave={askToLeave} />
      <CostReferencePrivacyManager />
    </ScrollPage>
  );
}
