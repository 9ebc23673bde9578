import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { importConfigJson } from '@/lib/settings/config-file';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { setActiveProfessionalSettings } from '@/lib/settings/professional';
import type { AppSettings } from '@/lib/settings/types';
import { changeStoredSettings, loadSettings, readSettings } from '@/lib/settings/settings-store';
import { announcePersistedSettings } from './persisted-settings';

export interface SettingsState {
  settings: AppSettings;
  /** Whether `settings` are the user's. A screen that opens before would copy the defaults into its drafts. */
  settingsReady: boolean;
}

/** New values, or what makes them from the latest settings: those that a screen shows may be a change behind. */
export type SettingsChange = Partial<AppSettings> | ((latest: AppSettings) => Partial<AppSettings>);

type Change = (latest: AppSettings) => AppSettings;

interface UpdateOptions {
  /**
   * For a button: whoever presses it hears each time that nothing was stored. Changes that store themselves say so only
   * of the first failure in a row.
   */
  tellEachFailure?: boolean;
}

/**
 * The settings that the app works on: the stored record with the changes that aren't stored yet laid over it. A change
 * made while the record is still loading is neither lost nor stored with the defaults around it.
 */
export function createSettingsState(show: (state: SettingsState) => void) {
  let storedRecord = DEFAULT_SETTINGS;
  /** In the order in which they were made. One that could not be stored is stored with the next. */
  let unstored: Change[] = [];
  let shown = DEFAULT_SETTINGS;
  let settingsReady = false;
  let mayStore = true;
  let userKnowsOfFailure = false;
  let finishLoading = () => undefined as void;
  const loaded = new Promise<void>((resolve) => (finishLoading = resolve));

  function showCurrent() {
    shown = withChanges(storedRecord, unstored);
    setActiveProfessionalSettings(shown.professionalSettings);
    show({ settings: shown, settingsReady });
  }

  async function load(): Promise<void> {
    try {
      storedRecord = await readSettings().catch(readSettings);
      // Written out whole, as it is now: another tab may have changed it since.
      changeStoredSettings((latest) => latest).catch((error: unknown) =>
        console.error('Error saving settings:', error),
      );
    } catch {
      // Whatever the app works on now may be older than what is stored, and must not replace it.
      mayStore = false;
      storedRecord = await loadSettings();
    }
    settingsReady = true;
    showCurrent();
    finishLoading();
  }

  /** Shows the change at once, then stores it. Answers whether it was stored. */
  async function updateSettings(change: SettingsChange, { tellEachFailure = false }: UpdateOptions = {}) {
    const own: Change = (latest) => ({ ...latest, ...(typeof change === 'function' ? change(latest) : change) });
    unstored = [...unstored, own];
    showCurrent();
    await loaded;
    const stored = mayStore && (await store(own));
    if (!stored && (tellEachFailure || !userKnowsOfFailure)) {
      alerts.show(uiText('No se pudo guardar la configuración.'));
    }
    userKnowsOfFailure = !stored;
    if (stored) announcePersistedSettings(storedRecord);
    return stored;
  }

  /** Lays the change over what is stored now: another tab of the browser may have changed other prices meanwhile. */
  async function store(change: Change): Promise<boolean> {
    let stored: Change[] = [];
    const record = await changeStoredSettings((latest) => {
      stored = upTo(change);
      return withChanges(latest, stored);
    }).catch((error: unknown) => {
      console.error('Error saving settings:', error);
      return null;
    });
    if (!record) return false;
    unstored = unstored.filter((each) => !stored.includes(each));
    follow(record);
    return true;
  }

  /** As a rule the screens show it all already; drawing six hundred fields again takes a moment. */
  function follow(record: AppSettings) {
    storedRecord = record;
    if (JSON.stringify(withChanges(record, unstored)) !== JSON.stringify(shown)) showCurrent();
  }

  /** For an app that is in front again: another tab of the browser may have changed the settings. Never rejects. */
  async function refreshSettings(): Promise<void> {
    await loaded;
    try {
      follow(await readSettings());
    } catch (error) {
      console.error('Error loading settings:', error);
    }
  }

  const upTo = (change: Change) => unstored.slice(0, unstored.indexOf(change) + 1);

  /** Takes over a configuration file. Gives the number of its fields; rejects when it isn't stored. */
  async function importSettings(text: string): Promise<number> {
    await loaded;
    const replaced = unstored;
    const { fieldsImported, settings } = await importConfigJson(text);
    storedRecord = settings;
    unstored = unstored.filter((change) => !replaced.includes(change));
    // The file has replaced what could not be read at the start.
    mayStore = true;
    userKnowsOfFailure = false;
    showCurrent();
    announcePersistedSettings(settings);
    return fieldsImported;
  }

  return { load, updateSettings, importSettings, refreshSettings };
}

const withChanges = (settings: AppSettings, changes: readonly Change[]): AppSettings =>
  changes.reduce((latest, change) => change(latest), settings);
