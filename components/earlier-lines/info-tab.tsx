/*
 * Edits the general facts of a line: its name, its series, its way of opening and the leaf counts
 * that are switched on. The fields are controlled by the line prop, and their changes go straight
 * to updateLine as a partial line holding one key, which leaves the other keys alone. Switching a
 * modulation on or off here decides what the tabs built on activeModulations show.
 */
import { View } from 'react-native';
import { Chip, Chips } from '@/components/ui/choices';
import { Field, TextField } from '@/components/ui/field';
import { useColors } from '@/components/ui/use-colors';
import type { CustomApertureTypeV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import type { EditorTabProps } from './editor-tab';

/**
 * The value is what goes into the line and the label is just shown. The type rejects a misspelt
 * value, but it doesn't demand that all members of CustomApertureTypeV1 be listed.
 */
const LEGACY_APERTURE_OPTIONS: readonly { value: CustomApertureTypeV1; label: string }[] = [
  { value: 'corrediza', label: 'Corrediza' },
  { value: 'abatible', label: 'Abatible' },
  { value: 'fija', label: 'Fija' },
  { value: 'proyectable', label: 'Proyectable' },
  { value: 'oscilobatiente', label: 'Oscilobatiente' },
  { value: 'otro', label: 'Otro' },
];

/** What the line is called, how it opens, and with how many leaves it is offered. */
export function InfoTab({ line, updateLine }: EditorTabProps) {
  const { primary } = useColors();
  const apertureLabel = uiText('Tipo de apertura');
  const modulationsLabel = uiText('Modulaciones (hojas soportadas)');
  // Flips one entry and keeps the rest, with their discounts and horizontals, so switching off
  // loses no settings. With leaf counts 2, 3, 3, pressing place 2 changes the last entry alone;
  // matching by count would have flipped both threes.
  const toggleModulation = (place: number) =>
    updateLine(({ modulaciones }) => ({
      modulaciones: modulaciones.map((one, index) => (index === place ? { ...one, activa: !one.activa } : one)),
    }));
  return (
    <>
      <TextField
        label={uiText('Nombre de la línea')}
        placeholder={uiText('Ej: Mi Línea Corrediza')}
        value={line.nombre}
        onChangeText={(nombre) => updateLine(() => ({ nombre }))}
        returnKeyType="done"
      />
      <TextField
        label="Serie / Descripción"
        placeholder="Ej: Serie 100"
        value={line.serie}
        onChangeText={(serie) => updateLine(() => ({ serie }))}
        returnKeyType="done"
      />
      <Field label={apertureLabel}>
        <Chips
          label={apertureLabel}
          options={LEGACY_APERTURE_OPTIONS}
          value={line.tipoApertura}
          onChange={(tipoApertura) => updateLine(() => ({ tipoApertura }))}
          ink={primary}
        />
      </Field>
      <Field label={modulationsLabel}>
        <View role="group" aria-label={modulationsLabel} className="flex-row flex-wrap gap-2">
          {line.modulaciones.map(({ hojas, activa }, place) => (
            // By its place: an early list can hold a leaf count twice.
            <Chip
              key={place}
              label={`${hojas} hojas`}
              selected={activa}
              onPress={() => toggleModulation(place)}
              ink={primary}
            />
          ))}
        </View>
      </Field>
    </>
  );
}
