/*
 * Edits one profile without holding any state: the fields show what `profile` contains, and each
 * change goes up through `onChange` as a partial profile. Cuts live inside the profile, so
 * changing, adding or removing one sends a whole new `cortes` array. Measures, quantities and the
 * price stay text while they are edited; reading them as numbers is left to the run.
 */
import { View } from 'react-native';
import { useApp } from '@/components/providers/app-provider';
import { useLocalization } from '@/components/providers/localization-provider';
import { AmountField } from '@/components/ui/amount-field';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { MeasurementField, TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { SectionCard } from '@/components/ui/section-card';
import { MEASUREMENT_UNIT_LABELS } from '@/lib/localization/measurement';
import { uiText } from '@/lib/localization/ui-text';
import type { OptimizerCut, OptimizerProfile } from '@/lib/tools/bar-run';
import { lengthText } from '@/lib/tools/rows';
import { newCut } from './use-bar-optimizer';

interface ProfileCardProps {
  /**
   * Must be the current profile on each render, because the next `cortes` array is built from it.
   */
  profile: OptimizerProfile;
  /**
   * Carries only the changed properties; the optimizer merges them into the profile with this
   * card's id.
   */
  onChange: (change: Partial<OptimizerProfile>) => void;
  /** Absent for the last profile. */
  onRemove?: () => void;
}

/** One profile: its name, finish and price, and the cuts that it is to give. */
export function ProfileCard({ profile, onChange, onRemove }: ProfileCardProps) {
  const { t, measurementPreferences } = useLocalization();
  // Only names the currency in the price label; the price itself isn't converted.
  const { currencyCode } = useApp().settings.regionalConfig;
  const { cortes } = profile;
  // Replaces the one cut whose id matches and passes the others on as they are. With cuts '1' and
  // '2', changing '2' to a `cantidad` of '3' keeps its `medida` and leaves '1' untouched.
  const changeCut = (id: string, change: Partial<OptimizerCut>) =>
    onChange({ cortes: cortes.map((cut) => (cut.id === id ? { ...cut, ...change } : cut)) });
  // A cut can be removed only while there is another, so a profile keeps at least one row to fill
  // in. The name and cut fields have an empty visible label, so `aria-label` is what tells a
  // screen reader their purpose. The delete button adds the profile's name to its label, which
  // tells the cards apart when several are on screen.
  return (
    <SectionCard>
      <View className="flex-row items-center gap-1">
        <TextField
          label=""
          aria-label="Nombre del perfil"
          className="flex-1"
          placeholder="Nombre del perfil"
          returnKeyType="done"
          value={profile.nombre}
          onChangeText={(nombre) => onChange({ nombre })}
        />
        {onRemove ? (
          <IconButton icon="delete" tone="error" label={`${t('common.delete')} ${profile.nombre}`} onPress={onRemove} />
        ) : null}
      </View>
      <View className="flex-row gap-3">
        <TextField
          label="Acabado:"
          className="flex-1"
          placeholder="Ej. Negro"
          returnKeyType="done"
          value={profile.finish}
          onChangeText={(finish) => onChange({ finish })}
        />
        <AmountField
          label={`${currencyCode}/metro:`}
          className="flex-1"
          value={profile.precioPorMetro}
          onChangeText={(precioPorMetro) => onChange({ precioPorMetro })}
        />
      </View>
      <AppText look="label">{`${uiText('Cortes (')}${MEASUREMENT_UNIT_LABELS[measurementPreferences.unit]}):`}</AppText>
      {cortes.map((cut) => (
        <View key={cut.id} className="flex-row items-start gap-2">
          <MeasurementField
            label=""
            aria-label={uiText('Medida del corte')}
            className="flex-1"
            valueCm={cut.medida}
            onValueCmChange={(length) => changeCut(cut.id, { medida: lengthText(length) })}
          />
          <TextField
            label=""
            aria-label={t('common.quantity')}
            className="w-20"
            placeholder="Cant"
            keyboardType="number-pad"
            returnKeyType="done"
            value={cut.cantidad}
            onChangeText={(cantidad) => changeCut(cut.id, { cantidad })}
          />
          {cortes.length > 1 ? (
            <IconButton
              icon="close"
              tone="error"
              label={t('common.delete')}
              onPress={() => onChange({ cortes: cortes.filter(({ id }) => id !== cut.id) })}
            />
          ) : null}
        </View>
      ))}
      <Button
        kind="secondary"
        icon="add"
        label={uiText('Agregar corte')}
        onPress={() => onChange({ cortes: [...cortes, newCut(cortes)] })}
      />
    </SectionCard>
  );
}
