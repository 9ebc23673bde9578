/*
 * Lays out the price page of one category: a notice on how unpriced profiles are charged, a choice
 * of finish, the editable column of that finish and a summary of all of them. Stored prices, typed
 * texts and saving come from one hook, and both tables read the same `typed`, so an entry shows in
 * the summary at once. Only the chosen finish is state of the page itself.
 */
import { useState } from 'react';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountSign } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { ChipRow } from '@/components/ui/choices';
import { Notice } from '@/components/ui/notice';
import { ScrollPage } from '@/components/ui/scroll-page';
import { useFormats } from '@/components/ui/use-formats';
import { formatMoney } from '@/lib/localization/region';
import { decimalSignOf } from '@/lib/localization/typed-amount';
import { uiText } from '@/lib/localization/ui-text';
import type { ProfileCategory } from '@/lib/settings/profile-categories';
import { finishesOf, profilesOf, sharesHorizontals } from '@/lib/settings/profile-price-entry';
import { STANDARD_BAR } from '@/lib/settings/profiles';
import { LastVisitNotice } from '../last-visit-notice';
import { PriceSummary } from './price-summary';
import { PriceTable } from './price-table';
import { useProfilePrices } from './use-profile-prices';

/** Short enough for a column, and the same in every language. */
const FINISH_LABELS: Readonly<Record<string, string>> = {
  blanco: 'Blanco',
  natural: 'Natural',
  duro_e: 'Duro E',
  negro_brillante: 'Negro Bte.',
  champagne: 'Champagne',
  nogal: 'Nogal',
  pino: 'Pino',
  cerezo: 'Cerezo',
};

interface ProfilePricesPageProps {
  category: ProfileCategory;
  /** Empty for that of the stored settings. */
  locale: string;
}

export function ProfilePricesPage({ category, locale }: ProfilePricesPageProps) {
  const { t } = useLocalization();
  const { measure } = useFormats();
  // `askToLeave` serves as the back action, so that unsaved prices raise a question first. Saving
  // doesn't leave the page.
  const { askToLeave, isFromLastVisit, stored, unpriced, surchargeOf, typed, type, save, regionalConfig } =
    useProfilePrices(category, locale);
  const profiles = profilesOf(category);
  // Held in state to stay the same array at every render; the remembered summary rows depend on
  // that. It is worked out once, so another category needs a fresh mount. A finish without a short
  // label shows its key.
  const [finishes] = useState(() =>
    finishesOf(category).map((value) => ({ value, label: FINISH_LABELS[value] ?? value })),
  );
  // Picks the column to edit. Texts typed for another finish stay in `typed` when this changes.
  const [finish, setFinish] = useState('blanco');
  // Comes on top of the bar price; the line about it is left out when it is 0.
  const surcharge = surchargeOf(finish);
  // One text for each cost charged where a profile's price is 0: the amount, then "/m" or the text
  // for a bar, then the profile in parentheses if the cost belongs to one. The notice joins them
  // with commas.
  const costs = unpriced.map(
    ({ price, per, profile }) =>
      `${formatMoney(price, regionalConfig)}${per === 'metre' ? '/m' : uiText('/barra')}${profile ? ` (${profile})` : ''}`,
  );
  // Starts with a space because it is appended right after the full stop of the notice.
  const shared = sharesHorizontals(category)
    ? ' Los perfiles horizontales compartidos se actualizan también en la otra categoría.'
    : '';
  // `AmountSign` goes around the editable table only; the summary formats its amounts from
  // `regionalConfig` directly.
  return (
    <ScrollPage
      title={category.title}
      onBack={askToLeave}
      footer={<Button icon="save" label={t('common.save')} onPress={save} />}
    >
      {isFromLastVisit ? <LastVisitNotice /> : null}
      <Notice
        text={`${uiText('Precios por barra de ')}${measure(STANDARD_BAR)}${uiText('. Desliza horizontalmente para ver más colores.')}${uiText(' Los perfiles en 0 se cobran a ')}${costs.join(', ')}.${shared}`}
      />
      <ChipRow label={uiText('Acabado')} options={finishes} value={finish} onChange={setFinish} />
      {surcharge > 0 ? (
        <AppText look="caption">
          {`${uiText('Además se suman ')}${formatMoney(surcharge, regionalConfig)}${uiText('/m por el acabado (“Colores de Aluminio”).')}`}
        </AppText>
      ) : null}
      <AmountSign value={decimalSignOf(regionalConfig)}>
        <PriceTable
          profiles={profiles}
          finish={finish}
          finishLabel={FINISH_LABELS[finish] ?? finish}
          stored={stored}
          typed={typed}
          onType={type}
        />
      </AmountSign>
      <PriceSummary
        profiles={profiles}
        finishes={finishes}
        stored={stored}
        typed={typed}
        regionalConfig={regionalConfig}
      />
    </ScrollPage>
  );
}
