/*
 * Draws the card in which one opening is measured and described. Its fields keep nothing
 * themselves: they report to the actions with the opening's id, the actions edit the project, and
 * the new opening comes back as a prop. Most texts go through change, the two sides through
 * measure, and photos and removal through actions of their own. SizeRow and PlannedPiece are parts
 * of the card and get the opening together with a change that is already bound to it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useLocalization } from '@/components/providers/localization-provider';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { MeasurementField, TextField } from '@/components/ui/field';
import { IconButton } from '@/components/ui/icon-button';
import { PictureRow } from '@/components/ui/picture-row';
import { QuantityField } from '@/components/ui/quantity-field';
import { SectionCard } from '@/components/ui/section-card';
import { useLeastWidth } from '@/components/ui/use-least-width';
import { uiText } from '@/lib/localization/ui-text';
import type { ProjectOpening } from '@/lib/projects/types';
import type { OpeningActions } from './use-opening-actions';

interface SurveyOpeningProps {
  /**
   * Needed for adding photos, which are kept by project and not just by opening.
   */
  projectId: string;
  /**
   * Must be the same object as long as nothing in it changed, since memo compares by identity. An
   * edit to another opening hands this one on untouched.
   */
  opening: ProjectOpening;
  /** Its place in the survey, from 1; the number in its id may be another. */
  number: number;
  /**
   * Has to stay the same object between drawings. A new one would draw all the cards again at each
   * letter.
   */
  actions: OpeningActions;
}

/** One opening as it is measured. Drawn only when it changes itself: a survey has hundreds of fields. */
export const SurveyOpening = memo(function SurveyOpening({ projectId, opening, number, actions }: SurveyOpeningProps) {
  const { t } = useLocalization();
  const { id, photoUris } = opening;
  // Follows the place and not the id: when the second of three openings is removed, the third
  // becomes "Hueco 2". The delete button carries it too, so that a screen reader can tell the
  // cards' buttons apart.
  const name = `Hueco ${number}`;
  // Binds the id, so the parts below pass just the fields that changed. It is a new function at
  // each drawing, which costs nothing as those parts are not memoized.
  const change = (fields: Partial<ProjectOpening>) => actions.change(id, fields);
  return (
    <View role="group" aria-label={name}>
      <SectionCard>
        <View className="-my-1 flex-row items-center justify-between">
          <AppText look="heading" tone="primary" role="heading">
            {name}
          </AppText>
          <IconButton
            icon="delete-outline"
            tone="error"
            label={`${t('common.delete')} ${name}`}
            onPress={() => actions.askToRemove(id)}
          />
        </View>
        <TextField
          label={uiText('Nombre del hueco')}
          value={opening.label}
          onChangeText={(label) => change({ label })}
        />
        <TextField
          label={uiText('Ubicación: recámara, acceso, fachada...')}
          value={opening.location}
          onChangeText={(location) => change({ location })}
        />
        <SizeRow opening={opening} change={change} measure={actions.measure} />
        <PlannedPiece opening={opening} change={change} />
        {photoUris.length > 0 ? (
          <PictureRow
            uris={photoUris}
            label={uiText('Fotografías')}
            onRemove={(position) => actions.removePhoto(id, position)}
          />
        ) : null}
        <View className="flex-row gap-3">
          <Button
            kind="secondary"
            icon="photo-camera"
            label={uiText('Cámara')}
            onPress={() => actions.addPhoto(projectId, id, 'camera')}
            className="flex-1"
          />
          <Button
            kind="secondary"
            icon="photo-library"
            label={uiText('Galería')}
            onPress={() => actions.addPhoto(projectId, id, 'library')}
            className="flex-1"
          />
        </View>
      </SectionCard>
    </View>
  );
});

interface PartProps {
  opening: ProjectOpening;
  /**
   * Merges the given fields into the opening; those left out keep their values.
   */
  change: (fields: Partial<ProjectOpening>) => void;
}

/** Points that show a measure whole: 187.5 cm, 1875 mm, 73 13/16 in. Where they are missing, the row wraps. */
const LEAST_WIDTH = { cm: 96, mm: 96, in: 118 };

/**
 * The sides go through measure and not through change, because the typed text has to travel along
 * with the length. A text that can't be read gives null, just as an empty field does, and the text
 * alone tells the two apart.
 */
function SizeRow({ opening, change, measure }: PartProps & Pick<OpeningActions, 'measure'>) {
  const { t, measurementPreferences } = useLocalization();
  // The user's unit picks the width, so a new unit needs an entry in the table above.
  const leastWidth = useLeastWidth(LEAST_WIDTH[measurementPreferences.unit]);
  // Kept as const so that the keys are typed as the two field names. As plain strings they could
  // neither index the opening nor be passed to measure.
  const sides = [
    ['widthCm', t('quote.width')],
    ['heightCm', t('quote.height')],
  ] as const;
  // Lengths are held in centimetres whatever unit the user works in: the field takes valueCm and
  // reports centimetres back.
  return (
    <View className="flex-row flex-wrap gap-2">
      {sides.map(([side, label]) => (
        <View key={side} className="flex-1" style={leastWidth}>
          <MeasurementField
            label={label}
            valueCm={opening[side]}
            onValueCmChange={(length, typed) => measure(opening.id, side, length, typed)}
          />
        </View>
      ))}
      <QuantityField
        label={t('common.quantity')}
        value={opening.quantity}
        onChange={(quantity) => change({ quantity })}
        className="w-20"
      />
    </View>
  );
}

/** What is to be made for the opening, in the words of who was there. */
function PlannedPiece({ opening, change }: PartProps) {
  // These are free texts, and one that is left empty gets no line on the project sheet.
  return (
    <>
      <TextField
        label={uiText('Producto previsto')}
        value={opening.productHint}
        onChangeText={(productHint) => change({ productHint })}
      />
      <TextField
        label={uiText('Apertura y sentido')}
        value={opening.openingHint}
        onChangeText={(openingHint) => change({ openingHint })}
      />
      <TextField
        label={uiText('Color / acabado')}
        value={opening.finishNotes}
        onChangeText={(finishNotes) => change({ finishNotes })}
      />
      <TextField
        label={uiText('Vidrio / relleno')}
        value={opening.glassNotes}
        onChangeText={(glassNotes) => change({ glassNotes })}
      />
      <TextField
        label={uiText('Cuadrícula, fijos, antepechos o combinación')}
        value={opening.gridNotes}
        onChangeText={(gridNotes) => change({ gridNotes })}
      />
      <TextField
        label={uiText('Condiciones de instalación')}
        value={opening.installationNotes}
        onChangeText={(installationNotes) => change({ installationNotes })}
        multiline
      />
    </>
  );
}
