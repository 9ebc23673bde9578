import { recordOf } from '@/lib/records/record-of';
import { unfinishedWork } from '@/lib/storage/unfinished-work';
import { PROFILE_PRICE_TABLE_KEYS } from './record-keys';

/** What was typed on the settings screen. */
export const unfinishedSettings = unfinishedWork('@tolvarinesca_unfinished_settings_v1');

/** What was typed on the page of each table of bar prices. */
export const unfinishedPrices = recordOf(PROFILE_PRICE_TABLE_KEYS, (table) =>
  unfinishedWork(`@tolvarinesca_unfinished_${table}_v1`),
);

/** For an import of settings, over which they would lie. */
export async function forgetUnfinishedPrices(): Promise<void> {
  const forgotten = Object.values(unfinishedPrices).map(async (kept) => {
    await kept.forget();
    await kept.letGo();
  });
  await Promise.all(forgotten);
}
