import { readNumber } from '@/lib/records/read-number';
import { recordOf } from '@/lib/records/record-of';
import { sameJson } from '@/lib/records/same-json';
import { DEFAULT_SETTINGS } from './defaults';
import type { ProfileCategory } from './profile-categories';
import { HORIZONTAL_PROFILES_3PULG } from './profiles';
import type { AppSettings, ProfilePriceTable, ProfilePriceTableKey } from './types';

/** Profile name, then finish id, to the price as typed: only what was changed since the last save. */
export type TypedPrices = Readonly<Record<string, Readonly<Record<string, string>>>>;

/** The 3-inch line and the light swing door are cut from the same three horizontal bars. */
const SHARES_HORIZONTALS_WITH: Partial<Record<ProfilePriceTableKey, ProfilePriceTableKey>> = {
  perfilesAluminio3pulg: 'perfilesPuertaAbatible',
  perfilesPuertaAbatible: 'perfilesAluminio3pulg',
};

export const sharesHorizontals = ({ field }: ProfileCategory): boolean => field in SHARES_HORIZONTALS_WITH;

export const profilesOf = ({ field }: ProfileCategory): string[] => Object.keys(DEFAULT_SETTINGS[field]);

/** The finishes in which the category's profiles are sold. */
export const finishesOf = ({ field }: ProfileCategory): string[] =>
  Object.keys(Object.values(DEFAULT_SETTINGS[field])[0] ?? {});

export interface UnpricedCost {
  price: number;
  per: 'metre' | 'bar';
  /** When the category's profiles differ. */
  profile?: string;
}

/** What the category's profiles cost where their bar price is 0. */
export function unpricedCosts({ field, stockCategory }: ProfileCategory, settings: AppSettings): UnpricedCost[] {
  if (field === 'perfilesCancelesBano') {
    return [
      { price: settings.precioRielBano, per: 'metre', profile: 'Riel Superior' },
      { price: settings.precioGuiaBano, per: 'bar', profile: 'Guía' },
      { price: settings.precioSemilujoBano, per: 'bar', profile: 'Semilujo' },
    ];
  }
  return [{ price: settings[METRE_PRICES[stockCategory] ?? 'precioAluminio4600'], per: 'metre' }];
}

/** Those of the national line; all series share one. */
const METRE_PRICES: Partial<Record<string, 'precioAluminio2pulg' | 'precioAluminio3pulg'>> = {
  aluminio_2pulg: 'precioAluminio2pulg',
  aluminio_3pulg: 'precioAluminio3pulg',
  puerta_abatible: 'precioAluminio3pulg',
};

/** The row of a profile as it will be saved. */
export function pricesOf(
  stored: Readonly<Record<string, number>> | undefined,
  typed: Readonly<Record<string, string>> | undefined,
  finishes: readonly string[],
): Record<string, number> {
  return recordOf(finishes, (finish) => {
    const text = typed?.[finish];
    return text === undefined ? (stored?.[finish] ?? 0) : readNumber(text, 0);
  });
}

/** What saving a category changes: its own table, and the shared horizontals in the other one. */
export function withTypedPrices(
  latest: AppSettings,
  category: ProfileCategory,
  typed: TypedPrices,
): Partial<AppSettings> {
  const { field } = category;
  const table = recordOf(profilesOf(category), (profile) =>
    pricesOf(latest[field][profile], typed[profile], finishesOf(category)),
  );
  const sharer = SHARES_HORIZONTALS_WITH[field];
  return { [field]: table, ...(sharer && { [sharer]: withHorizontalsOf(table, latest[sharer]) }) };
}

function withHorizontalsOf(table: ProfilePriceTable, other: ProfilePriceTable): ProfilePriceTable {
  return { ...other, ...recordOf(HORIZONTAL_PROFILES_3PULG, (profile) => ({ ...other[profile], ...table[profile] })) };
}

/** Whether saving would change a price. */
export const hasTypedPrices = (latest: AppSettings, category: ProfileCategory, typed: TypedPrices): boolean =>
  !sameJson(withTypedPrices(latest, category, typed), withTypedPrices(latest, category, {}));

/** What a visit of the page leaves unsaved, and the stored prices that it was typed over. */
export interface LeftPrices {
  typed: TypedPrices;
  before: ProfilePriceTable;
}

/**
 * With prices that an earlier visit left unsaved, under those that were typed since. What was saved meanwhile holds: the
 * shared horizontals are priced in two categories.
 */
export function withLeftPrices(typed: TypedPrices, left: LeftPrices, stored: ProfilePriceTable): TypedPrices {
  const open = pricesWhere(
    left.typed,
    (profile, finish) => stored[profile]?.[finish] === left.before[profile]?.[finish],
  );
  return { ...open, ...recordOf(Object.keys(typed), (profile) => ({ ...open[profile], ...typed[profile] })) };
}

/** What was typed again while the save was under way stays unsaved. */
export const withoutSavedPrices = (typed: TypedPrices, saved: TypedPrices): TypedPrices =>
  pricesWhere(typed, (profile, finish, text) => text !== saved[profile]?.[finish]);

function pricesWhere(
  typed: TypedPrices,
  holds: (profile: string, finish: string, text: string) => boolean,
): TypedPrices {
  const rows = Object.entries(typed).map(([profile, row]) => [
    profile,
    Object.fromEntries(Object.entries(row).filter(([finish, text]) => holds(profile, finish, text))),
  ]);
  return Object.fromEntries(rows);
}
