/*
 * Lets the user choose the language, the unit of measure and, for inches, the finest fraction. It
 * has no draft or save step: each press calls a setter of the localization provider, whose values
 * decide which card is marked.
 */
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Segments } from '@/components/ui/choices';
import { HeadedGroup } from '@/components/ui/headed-group';
import { SUPPORTED_LANGUAGES } from '@/lib/localization/translator';
import type { AppLanguage, MeasurementPreferences } from '@/lib/localization/types';
import { RadioCard } from './radio-card';

/** The subtitles are for those who can't read the language that is set. */
const LANGUAGES: Record<AppLanguage, { subtitle: string; flag: string }> = {
  es: { subtitle: 'México', flag: '🇲🇽' },
  en: { subtitle: 'United States', flag: '🇺🇸' },
  'pt-BR': { subtitle: 'Brasil', flag: '🇧🇷' },
  hi: { subtitle: 'भारत', flag: '🇮🇳' },
  'zh-Hans': { subtitle: '简体中文', flag: '🇨🇳' },
};

/**
 * The examples are one length in three units: 120.5 cm is 1205 mm, and 120.5 / 2.54 = 47.44
 * inches, which to the nearest sixteenth is 47 7/16.
 */
const UNITS: readonly { value: MeasurementPreferences['unit']; example: string }[] = [
  { value: 'cm', example: '120.5 cm' },
  { value: 'mm', example: '1205 mm' },
  { value: 'in', example: '47 7/16″' },
];

/**
 * `as const` keeps 8, 16 and 32 as literal types, so that a chosen value fits `inchPrecision`; a
 * plain number array would widen them to `number`.
 */
const PRECISIONS = ([8, 16, 32] as const).map((value) => ({ value, label: `1/${value}` }));

/** Each choice holds at once, for the whole app. */
export function LanguageAndUnitsSection() {
  // Titles come from `t` and change with the language, while the subtitles and flags are fixed.
  const { t, language, measurementPreferences, setLanguage, setMeasurementPreferences } = useLocalization();
  const { unit, inchPrecision } = measurementPreferences;
  // Each press passes only the preference that changed and counts on the setter to keep the other
  // one. The precision group is hidden for centimetres and millimetres, but hiding it resets
  // nothing.
  return (
    <>
      <AppText look="caption" tone="muted">
        {t('settings.internationalDescription')}
      </AppText>
      <HeadedGroup title={t('common.language')} description={t('settings.languageDescription')}>
        <View role="radiogroup" aria-label={t('common.language')} className="gap-2">
          {SUPPORTED_LANGUAGES.map((value) => (
            <RadioCard
              key={value}
              title={t(`language.${value}`)}
              {...LANGUAGES[value]}
              selected={value === language}
              onPress={() => setLanguage(value)}
            />
          ))}
        </View>
      </HeadedGroup>
      <HeadedGroup title={t('common.unit')} description={t('settings.unitDescription')}>
        <View role="radiogroup" aria-label={t('common.unit')} className="gap-2">
          {UNITS.map(({ value, example }) => (
            <RadioCard
              key={value}
              title={t(`unit.${value}`)}
              subtitle={example}
              selected={value === unit}
              onPress={() => setMeasurementPreferences({ unit: value })}
            />
          ))}
        </View>
      </HeadedGroup>
      {unit === 'in' ? (
        <HeadedGroup title={t('common.precision')} description={t('settings.inchPrecisionDescription')}>
          <Segments
            label={t('common.precision')}
            radio
            options={PRECISIONS}
            value={inchPrecision}
            onChange={(precision) => setMeasurementPreferences({ inchPrecision: precision })}
          />
        </HeadedGroup>
      ) : null}
    </>
  );
}
