import { uiText } from '@/lib/localization/ui-text';
import { alerts } from '@/lib/platform/alert';
import { DEFAULT_SETTINGS } from '@/lib/settings/defaults';
import { setActiveProfessionalSettings } from '@/lib/settings/professional';
import type { AppSettings } from '@/lib/settings/types';
import { loadSettings, readSettings, saveSettings } from '@/lib/settings/settings-store';
import { announcePersistedSettings } from './persisted-settings';

export interface SettingsState {
  settings: AppSettings;
  /** Whether `settings` are the user's. A screen that opens before would copy the defaults into its drafts. */
  settingsReady: boolean;
}

/** New values, or what makes them from the latest settings: those that a screen shows may be a change behind. */
export type SettingsChange = Partial<AppSettings> | ((latest: AppSettings) => Partial<AppSettings>);

/**
 * The settings that the app works on: the loaded record with every change since the start laid over it, so that a
 * change made while the record is still loading is neither lost nor stored with the defaults around it.
 */
export function createSettingsState(show: (state: SettingsState) => void) {
  let loadedRecord = DEFAULT_SETTINGS;
  let changes: Partial<AppSettings> = {};
  let settingsReady = false;
  let mayStore = true;
  let userKnowsOfFailure = false;
  let finishLoading = () => undefined as void;
  const loaded = new Promise<void>((resolve) => (finishLoading = resolve));

  const latest = (): AppSettings => ({ ...loadedRecord, ...changes });

  function showCurrent() {
    const settings = latest();
    setActiveProfessionalSettings(settings.professionalSettings);
    show({ settings, settingsReady });
  }

  async function load(): Promise<void> {
    try {
      loadedRecord = await readSettings();
      void saveSettings(loadedRecord);
    } catch {
      // Whatever the app works on now may be older than what is stored, and must not replace it.
      mayStore = false;
      loadedRecord = await loadSettings();
    }
    settingsReady = true;
    showCurrent();
    finishLoading();
  }

  /** Shows the change at once, then stores it. Answers whether it was stored. */
  async function updateSettings(change: SettingsChange): Promise<boolean> {
    changes = { ...changes, ...(typeof change === 'function' ? change(latest()) : change) };
    const changesSoFar = changes;
    showCurrent();
    await loaded;
    const settings = { ...loadedRecord, ...changesSoFar };
    const stored = mayStore && (await saveSettings(settings));
    if (!stored && !userKnowsOfFailure) alerts.show(uiText('No se pudo guardar la configuración.'));
    userKnowsOfFailure = !stored;
    announcePersistedSettings(settings);
    return stored;
  }

  return { load, updateSettings };
}
