import {
  createContext,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
  type PropsWithChildren,
} from 'react';
import { useApp } from '@/components/providers/app-provider';
import { NO_LINES } from '@/lib/custom-lines/edited-lines';
import type { RegionalConfig } from '@/lib/localization/types';
import { changedFields } from '@/lib/records/changed-fields';
import { createHeldValue } from '@/lib/records/held-value';
import {
  draftAmount,
  draftHardware,
  draftRegion,
  withoutSaved,
  type DraftAmount,
  type DraftHardware,
  type DraftPercentage,
  type SettingsDraft,
} from '@/lib/settings/settings-draft';
import type { HardwareTemplate } from '@/lib/settings/types';

type Rows = readonly HardwareTemplate[];

/** Outside React's state: a typed digit draws its own field again, not the six hundred others. */
function createDraftStore() {
  const draft = createHeldValue<SettingsDraft>({});
  const lineCosts = createHeldValue(NO_LINES);
  const fromLastVisit = createHeldValue(false);
  return {
    current: draft.current,
    subscribe: draft.subscribe,
    change<Field extends keyof SettingsDraft>(field: Field, value: SettingsDraft[Field]) {
      draft.change((latest) => ({ ...latest, [field]: value }));
    },
    forgetSaved: (saved: SettingsDraft) => draft.change((latest) => withoutSaved(latest, saved)),
    /** With what an earlier visit left unsaved, under what was typed since. */
    takeUp: (left: SettingsDraft) => draft.change((latest) => ({ ...left, ...latest })),
    /** The costs of the workshop's own lines have a save button of their own, and outlive the folding of their section. */
    lineCosts,
    /** Whether an earlier visit left some of what is unsaved. */
    fromLastVisit,
    giveUp() {
      draft.change(() => ({}));
      lineCosts.change(({ stored }) => ({ ...NO_LINES, stored }));
    },
  };
}

const DraftContext = createContext(createDraftStore());

let shared = createDraftStore();
let openScreens = 0;

/**
 * Holds what is changed on the opened settings screen. The guide leads from there to a second one, which shares it: else
 * the lower one would later save its old prices over those that were saved above it.
 */
export function SettingsDraftProvider({ children }: PropsWithChildren) {
  const [draft] = useState(() => (openScreens > 0 ? shared : (shared = createDraftStore())));
  useEffect(() => {
    openScreens += 1;
    return () => void (openScreens -= 1);
  }, []);
  return <DraftContext value={draft}>{children}</DraftContext>;
}

/** For the save button; a section reads its own fields with the hooks below. */
export const useSettingsDraft = () => useContext(DraftContext);

export function useIsFromLastVisit(): boolean {
  const { fromLastVisit } = useSettingsDraft();
  return useSyncExternalStore(fromLastVisit.subscribe, fromLastVisit.current, fromLastVisit.current);
}

type Value<Field extends keyof SettingsDraft> = Exclude<SettingsDraft[Field], undefined>;

/** A field that is only visited reports what it shows, which is no change. */
function useField<Field extends keyof SettingsDraft>(
  field: Field,
  shownFor: (changed: SettingsDraft[Field]) => Value<Field>,
): [Value<Field>, (value: Value<Field>) => void] {
  const draft = useSettingsDraft();
  const readOwn = () => draft.current()[field];
  const shown = shownFor(useSyncExternalStore(draft.subscribe, readOwn, readOwn));
  const change = useCallback(
    (value: Value<Field>) => {
      if (value !== shown) draft.change(field, value);
    },
    [draft, field, shown],
  );
  return [shown, change];
}

/** The value of an `AmountField`, and what takes the text that is typed in it. */
export function useDraftAmount(field: DraftAmount): [string, (typed: string) => void] {
  const { settings } = useApp();
  const [region] = useDraftRegion();
  return useField(field, (typed) => draftAmount(settings, typed, field, region));
}

/** The number of a `DecimalField`, null while it is empty, and what changes it. */
export function useDraftPercentage(field: DraftPercentage) {
  const { settings } = useApp();
  return useField(field, (typed) => (typed === undefined ? settings[field] : typed));
}

/** Country and currency are two choices: whoever changes one doesn't decide on the other. */
export function useDraftRegion(): [RegionalConfig, (region: RegionalConfig) => void] {
  const { settings } = useApp();
  const draft = useSettingsDraft();
  const readOwn = () => draft.current().regionalConfig;
  const chosen = useSyncExternalStore(draft.subscribe, readOwn, readOwn);
  const shown = draftRegion(settings, chosen);
  return [shown, (region) => draft.change('regionalConfig', { ...chosen, ...changedFields(shown, region) })];
}

/** Whether new quotations start with tax. */
export function useDraftTaxSwitch() {
  const { settings } = useApp();
  return useField('ivaDefault', (switched) => switched ?? settings.ivaDefault);
}

export function useDraftConditions() {
  const { settings } = useApp();
  return useField('pdfCondiciones', (typed) => typed ?? settings.pdfCondiciones);
}

/** The rows of a hardware catalog, and what edits them: a function from the latest rows to new ones. */
export function useDraftHardware(catalog: DraftHardware): [Rows, (edit: (rows: Rows) => Rows) => void] {
  const { settings } = useApp();
  const draft = useSettingsDraft();
  const readOwn = () => draft.current()[catalog];
  const changed = useSyncExternalStore(draft.subscribe, readOwn, readOwn);
  const rows = useMemo(() => draftHardware(settings, changed, catalog), [settings, changed, catalog]);
  const edit = useCallback(
    (change: (rows: Rows) => Rows) => {
      const latest = draftHardware(settings, draft.current()[catalog], catalog);
      draft.change(catalog, { before: settings[catalog], edited: change(latest) });
    },
    [draft, settings, catalog],
  );
  return [rows, edit];
}
