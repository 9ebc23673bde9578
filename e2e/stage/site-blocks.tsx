/*
 * Shows the building blocks of the commercial site on one page, fed with the site's own content:
 * screenshots, a button for each navigation entry, the frequent questions, and a last line that
 * joins phone, email and the labels of the social networks. The buttons all lead to the same path,
 * and only the entry for home is not secondary.
 */
import { View } from 'react-native';
import { ActionButton, Eyebrow, ProductScreenImage } from '@/components/commercial/site-blocks';
import { AppText } from '@/components/ui/app-text';
import { ScrollPage } from '@/components/ui/scroll-page';
import { commercialContact, FREQUENT_QUESTIONS, NAVIGATION } from '@/lib/commercial/site-content';

/**
 * Each path is written out because the bundler resolves require while building and can't follow a
 * computed one.
 */
const SCREENS = [
  require('@/assets/images/commercial/erp-mobile-home.webp'),
  require('@/assets/images/commercial/erp-mobile-design.webp'),
  require('@/assets/images/commercial/erp-mobile-grid.webp'),
];

/** What the site of the edition for browsers is made of. */
export default function SiteBlocksStage() {
  const contact = commercialContact();
  return (
    <ScrollPage title="Sitio comercial">
      <Eyebrow>TOLVARINESCA</Eyebrow>
      <View className="flex-row gap-2">
        {SCREENS.map((source, place) => (
          <ProductScreenImage key={place} source={source} style={{ width: 110, height: 172 }} />
        ))}
      </View>
      {NAVIGATION.map(({ label, page }) => (
        <ActionButton key={page} label={label} path="/comercial" secondary={page !== 'home'} />
      ))}
      {FREQUENT_QUESTIONS.map(({ question, answer }) => (
        <View key={question}>
          <AppText look="label">{question}</AppText>
          <AppText>{answer}</AppText>
        </View>
      ))}
      <AppText>{[contact.phone, contact.email, ...contact.social.map(({ label }) => label)].join(' · ')}</AppText>
    </ScrollPage>
  );
}
