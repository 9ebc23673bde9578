/*
 * Joins the list of installations and its dialogs under one hook, so what is picked in the list is
 * known to the dialogs.
 */
import { InstallationDialogs } from '@/components/installation/installation-dialogs';
import { InstallationList } from '@/components/installation/installation-list';
import { useInstallations } from '@/components/installation/use-installations';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { LoadedPage } from '@/components/ui/loaded-page';
import { uiText } from '@/lib/localization/ui-text';

export default function InstallationScreen() {
  useTextsFollowLanguage();
  const installations = useInstallations();
  // The spread comes after the title, so a field named title in the hook's result would replace
  // the one given here.
  return (
    <LoadedPage title={uiText('Instalación')} {...installations}>
      {() => (
        <>
          <InstallationList installations={installations} />
          <InstallationDialogs installations={installations} />
        </>
      )}
    </LoadedPage>
  );
}
