import { useLocalization } from '@/components/providers/localization-provider';
import { SaveButton } from '@/components/settings/save-button';
import { SettingsDraftProvider } from '@/components/settings/settings-draft';
import { SettingsSections } from '@/components/settings/settings-sections';
import { ScrollPage } from '@/components/ui/scroll-page';

export default function SettingsScreen() {
  const { t } = useLocalization();
  return (
    <SettingsDraftProvider>
      <ScrollPage title={t('common.settings')}>
        <SettingsSections />
        <SaveButton />
      </ScrollPage>
    </SettingsDraftProvider>
  );
}
