/*
 * Shows the privacy notice on a dark page. The title goes through uiText, and the notice gets no
 * props.
 */
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { PrivacyNotice } from '@/components/guide/privacy-notice';
import { DarkPage } from '@/components/ui/dark-page';
import { uiText } from '@/lib/localization/ui-text';

export default function PrivacyScreen() {
  useTextsFollowLanguage();
  return (
    <DarkPage eyebrow="TOLVARINESCA ERP" title={uiText('Aviso de privacidad')}>
      <PrivacyNotice />
    </DarkPage>
  );
}
