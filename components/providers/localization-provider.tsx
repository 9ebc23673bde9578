import { createContext, useContext, useMemo, type ReactNode } from 'react';
import { normalizeMeasurementPreferences } from '@/lib/localization/measurement';
import { setRuntimeLanguage } from '@/lib/localization/runtime';
import { createTranslator, isAppLanguage } from '@/lib/localization/translator';
import type { AppLanguage, MeasurementPreferences, Translator } from '@/lib/localization/types';
import { useApp } from './app-provider';

interface Localization {
  language: AppLanguage;
  measurementPreferences: MeasurementPreferences;
  t: Translator;
  /** Both setters show the change at once and answer whether it was stored. */
  setLanguage: (language: AppLanguage) => Promise<boolean>;
  setMeasurementPreferences: (change: Partial<MeasurementPreferences>) => Promise<boolean>;
}

const LocalizationContext = createContext<Localization | null>(null);

export function LocalizationProvider({ children }: { children: ReactNode }) {
  const { settings, updateSettings } = useApp();
  const language = isAppLanguage(settings.language) ? settings.language : 'es';
  const { unit, inchPrecision } = normalizeMeasurementPreferences(settings.measurementPreferences);

  // While rendering and not in an effect: the children's literal texts are translated in this same pass.
  setRuntimeLanguage(language);

  const t = useMemo(() => createTranslator(language), [language]);
  const value = useMemo((): Localization => {
    const measurementPreferences = { unit, inchPrecision };
    return {
      language,
      measurementPreferences,
      t,
      setLanguage: (next) => updateSettings({ language: next }),
      setMeasurementPreferences: (change) =>
        updateSettings({
          measurementPreferences: normalizeMeasurementPreferences({ ...measurementPreferences, ...change }),
        }),
    };
  }, [language, unit, inchPrecision, t, updateSettings]);
  return <LocalizationContext.Provider value={value}>{children}</LocalizationContext.Provider>;
}

/** Language, units and the catalog translator. Screens draw again when one of them changes. */
export function useLocalization(): Localization {
  const value = useContext(LocalizationContext);
  if (value === null) throw new Error('useLocalization must be used within LocalizationProvider');
  return value;
}

/**
 * For what shows literal texts (`uiText`) and asks for nothing else of the language: without it the component keeps the
 * language in which it was opened.
 */
export function useTextsFollowLanguage(): void {
  useLocalization();
}
