/*
 * Draws one opening of the sheet as a card to read: a numbered heading, the measures with the
 * quantity, the notes that have text, and the photos if there are some. The notes come from
 * notesOf as pairs in a fixed order.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { PictureRow } from '@/components/ui/picture-row';
import { SectionCard } from '@/components/ui/section-card';
import { uiText } from '@/lib/localization/ui-text';
import type { ProjectOpening } from '@/lib/projects/types';
import { useOpeningMeasures } from '../use-opening-measures';

export function SheetOpening({ opening, number }: { opening: ProjectOpening; number: number }) {
  const { label, quantity, photoUris } = opening;
  // The hook gives a formatter, which is called at once. When that gives null or undefined, an
  // opening with quantity 2 reads "Medidas pendientes · x2".
  const measures = useOpeningMeasures()(opening) ?? uiText('Medidas pendientes');
  return (
    <SectionCard>
      <View className="gap-1">
        <AppText look="heading" tone="primary" role="heading">{`${number}. ${label}`}</AppText>
        <AppText className="font-semibold">{`${measures} · x${quantity}`}</AppText>
        {notesOf(opening).map(([caption, text]) =>
          text ? <AppText key={caption} tone="muted">{`${caption}${text}`}</AppText> : null,
        )}
      </View>
      {photoUris.length > 0 ? (
        <PictureRow uris={photoUris} label={uiText('Fotografías')} width={112} height={82} />
      ) : null}
    </SectionCard>
  );
}

/**
 * The captions end in a space because the text is joined straight on. They are also the React keys
 * of the lines, so no two may be equal.
 */
const notesOf = (opening: ProjectOpening): [caption: string, text: string][] => [
  [uiText('Ubicación: '), opening.location],
  ['Producto: ', opening.productHint],
  ['Apertura: ', opening.openingHint],
  ['Acabado: ', opening.finishNotes],
  [uiText('Vidrio: '), opening.glassNotes],
  [uiText('Diseño: '), opening.gridNotes],
  [uiText('Instalación: '), opening.installationNotes],
];
