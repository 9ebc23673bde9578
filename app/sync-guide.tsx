/*
 * Shows the local edition notice in the Google Play distribution and the sync guide in any other.
 */
import { LocalEditionNotice } from '@/components/guide/local-edition-notice';
import { SyncGuide } from '@/components/guide/sync-guide';
import { isGooglePlayDistribution } from '@/lib/account/distribution';

export default function SyncGuideScreen() {
  return isGooglePlayDistribution() ? <LocalEditionNotice /> : <SyncGuide />;
}
