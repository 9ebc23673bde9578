/*
 * Lays out blocks of the commercial site, its texts, a whole page of it and two guides below one
 * another on a scrolling page. The buttons and questions come from the site's own content, so new
 * entries appear here by themselves. The buttons share one path whatever their label, and only the
 * one for home has the primary look. The site and the sync guide get fixed heights, since a
 * scrolling page has no height of its own for them to fill.
 */
import { View } from 'react-native';
import { CommercialSite } from '@/components/commercial/commercial-site';
import { ActionButton, Eyebrow, ProductScreenImage } from '@/components/commercial/site-blocks';
import { SyncGuide } from '@/components/guide/sync-guide';
import { GuideManual } from '@/components/guide/guide-manual';
import { AppText } from '@/components/ui/app-text';
import { ScrollPage } from '@/components/ui/scroll-page';
import { commercialContact, FREQUENT_QUESTIONS, NAVIGATION } from '@/lib/commercial/site-content';

/** What the edition of the store hides: the site's blocks and texts, its notice, and the guide of the branches. */
export default function CommercialStage() {
  // Of the contact, the page shows the phone and how many social entries there are.
  const contact = commercialContact();
  return (
    <ScrollPage title="Comercial">
      <Eyebrow>TOLVARINESCA</Eyebrow>
      <ProductScreenImage source={require('@/assets/images/icon.png')} style={{ width: 96, height: 96 }} />
      {NAVIGATION.map(({ label, page }) => (
        <ActionButton key={page} label={label} path="/commercial" secondary={page !== 'home'} />
      ))}
      {FREQUENT_QUESTIONS.map(({ question, answer }) => (
        <View key={question}>
          <AppText look="label">{question}</AppText>
          <AppText>{answer}</AppText>
        </View>
      ))}
      <AppText>{`${contact.phone} · ${contact.social.length}`}</AppText>
      <View style={{ height: 400 }}>
        <CommercialSite page="home" />
      </View>
      <GuideManual />
      <View style={{ height: 800 }}>
        <SyncGuide />
      </View>
    </ScrollPage>
  );
}
