/*
 * Lays out what a bar run needs: bar length, remnant threshold and a card for each profile, with
 * buttons to add a profile and to run. All state belongs to the `optimizer` passed in, so each
 * edit goes to it and returns as a new value. Both length fields hand over a length that
 * `lengthText` turns into the text kept in state.
 */
import { View } from 'react-native';
import { Button } from '@/components/ui/button';
import { MeasurementField } from '@/components/ui/field';
import { Notice } from '@/components/ui/notice';
import { useFormats } from '@/components/ui/use-formats';
import { uiText } from '@/lib/localization/ui-text';
import { lengthText } from '@/lib/tools/rows';
import { ProfileCard } from './profile-card';
import type { BarOptimizer } from './use-bar-optimizer';

/** Bars, threshold and the profiles with their cuts. */
export function BarInputs({ optimizer }: { optimizer: BarOptimizer }) {
  // The notice formats the number `barLengthCm`, while the field below edits the text `barLength`
  // from which that number is derived.
  const { measure } = useFormats();
  // The count decides whether a card can be removed: with two profiles both get `onRemove`, and
  // once one is gone the other gets undefined, so the list never empties from here.
  const { profiles } = optimizer;
  return (
    <View className="gap-4">
      <Notice
        icon="content-cut"
        text={`${uiText('Barra comercial de ')}${measure(optimizer.barLengthCm)}${uiText(' — Optimización por perfil individual')}`}
      />
      <MeasurementField
        label={uiText('Longitud de barra:')}
        aria-label={uiText('Longitud de barra')}
        valueCm={optimizer.barLength}
        onValueCmChange={(length) => optimizer.changeBarLength(lengthText(length))}
      />
      <MeasurementField
        label={uiText('Retazo reutilizable desde:')}
        aria-label={uiText('Longitud mínima de retazo reutilizable')}
        hint={uiText('Este umbral sólo clasifica los sobrantes; no cambia la optimización.')}
        allowZero
        valueCm={optimizer.threshold}
        onValueCmChange={(length) => optimizer.changeThreshold(lengthText(length))}
      />
      {profiles.map((profile) => (
        <ProfileCard
          key={profile.id}
          profile={profile}
          onChange={(change) => optimizer.changeProfile(profile.id, change)}
          onRemove={profiles.length > 1 ? () => optimizer.removeProfile(profile.id) : undefined}
        />
      ))}
      <Button
        kind="secondary"
        icon="add-circle-outline"
        label={uiText('Agregar otro perfil')}
        onPress={optimizer.addProfile}
      />
      <Button icon="auto-fix-high" label={uiText('Optimizar')} onPress={optimizer.optimize} />
    </View>
  );
}
