/*
 * Shows the price page of the profile category named in the route, or an error page when no
 * category has that id.
 */
import { useLocalSearchParams } from 'expo-router';
import { useLocalization } from '@/components/providers/localization-provider';
import { ProfilePricesPage } from '@/components/settings/profile-prices/profile-prices-page';
import { AppText } from '@/components/ui/app-text';
import { routeParam } from '@/components/ui/route-param';
import { ScrollPage } from '@/components/ui/scroll-page';
import { uiText } from '@/lib/localization/ui-text';
import { PROFILE_CATEGORIES } from '@/lib/settings/profile-categories';

export default function ProfilePricingScreen() {
  const { t } = useLocalization();
  const params = useLocalSearchParams<{ category?: string; locale?: string }>();
  // A missing or empty category falls back to 'aluminio_3pulg'. An unknown id is kept as it is, so
  // it ends on the error page below instead of silently showing another category's prices.
  const id = routeParam(params.category) || 'aluminio_3pulg';
  const category = PROFILE_CATEGORIES.find((each) => each.id === id);
  // The key remounts the page when the category changes, so component state from one category
  // can't carry over into the next.
  if (category) return <ProfilePricesPage key={id} category={category} locale={routeParam(params.locale)} />;
  return (
    <ScrollPage title={t('common.error')}>
      <AppText tone="error" className="py-8 text-center">
        {uiText('Categoría no encontrada')}
      </AppText>
    </ScrollPage>
  );
}
