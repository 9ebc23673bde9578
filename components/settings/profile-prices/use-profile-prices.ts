import { useCallback, useMemo, useState } from 'react';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { useLeaveQuestion } from '@/components/ui/use-leave-question';
import { useUnfinishedEntry } from '@/components/ui/use-unfinished-entry';
import { calcCostoColor } from '@/lib/engine/color-cost';
import { cut } from '@/lib/engine/cuts/cut-line';
import { alerts } from '@/lib/platform/alert';
import type { ProfileCategory } from '@/lib/settings/profile-categories';
import {
  hasTypedPrices,
  unpricedCosts,
  withLeftPrices,
  withoutSavedPrices,
  withTypedPrices,
  type TypedPrices,
} from '@/lib/settings/profile-price-entry';
import { unfinishedPrices } from '@/lib/settings/unfinished-settings';

/**
 * The bar prices of one category while they are edited; the save button stores them. Amounts are read and written as in
 * `locale`, that of the country chosen in the settings, which may not be saved yet.
 */
export function useProfilePrices(category: ProfileCategory, locale: string) {
  const { settings, updateSettings } = useApp();
  const { t } = useLocalization();
  const [typed, setTyped] = useState<TypedPrices>({});
  const [isFromLastVisit, setFromLastVisit] = useState(false);
  const [regionalConfig] = useState({ ...settings.regionalConfig, ...(locale && { locale }) });

  const type = useCallback(
    (profile: string, finish: string, text: string) =>
      setTyped((current) => ({ ...current, [profile]: { ...current[profile], [finish]: text } })),
    [],
  );

  const save = async () => {
    const stored = await updateSettings((latest) => withTypedPrices(latest, category, typed), {
      tellEachFailure: true,
    });
    if (!stored) return;
    setTyped((current) => withoutSavedPrices(current, typed));
    alerts.show(t('settings.saved'), `Precios de ${category.title} actualizados correctamente.`);
  };

  const stored = settings[category.field];
  const hasUnsaved = () => hasTypedPrices(settings, category, typed);
  const giveUp = useUnfinishedEntry({
    kept: unfinishedPrices[category.field],
    entry: useMemo(() => ({ typed, before: stored }), [typed, stored]),
    hasUnsaved,
    takeUp: (left) => {
      setTyped((current) => withLeftPrices(current, left, stored));
      setFromLastVisit(true);
    },
  });
  // What is typed after that is of this visit.
  if (isFromLastVisit && !hasUnsaved()) setFromLastVisit(false);
  const askToLeave = useLeaveQuestion(hasUnsaved, { onGiveUp: giveUp });

  return {
    askToLeave,
    isFromLastVisit,
    stored,
    unpriced: unpricedCosts(category, settings),
    /** What a quotation charges for a metre of the finish, beside the bar and whatever its price. */
    surchargeOf: (finish: string) => calcCostoColor([cut('', 100, 1)], finish, settings),
    typed,
    type,
    save,
    regionalConfig,
  };
}
