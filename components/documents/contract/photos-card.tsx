/*
 * Collects photos for the contract from the camera or the album and lets the user remove them one
 * by one. The list lives in the parent's contract: both adding and removing send up a function
 * that makes a new list from the held one. The tiles show a numbered icon instead of the picture.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useTextsFollowLanguage } from '@/components/providers/localization-provider';
import { Button } from '@/components/ui/button';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { SectionCard } from '@/components/ui/section-card';
import { useColors } from '@/components/ui/use-colors';
import { photosFromAlbum, photosFromCamera } from '@/lib/documents/contract-photos';
import { uiText } from '@/lib/localization/ui-text';
import type { ContractCardProps } from './deposit-card';

/** Photos that the contract shows as evidence of the work. */
export const PhotosCard = memo(function PhotosCard({ contract, onChange }: ContractCardProps) {
  useTextsFollowLanguage();
  // Large photos take their time: meanwhile the user may have removed some.
  const changePhotos = (change: (photos: string[]) => string[]) =>
    onChange((held) => ({ ...held, projectPhotos: change(held.projectPhotos) }));
  // Builds a press handler for one source. The contract is touched only after the source has
  // delivered: if one of three photos is removed while two new ones load, the result is 2 + 2 = 4,
  // and the removed one does not return.
  const addFrom = (source: () => Promise<string[]>) => async () => {
    const added = await source();
    changePhotos((photos) => [...photos, ...added]);
  };
  // Removal goes by index. New photos are added at the end, so the index that a tile was rendered
  // with still means the same photo when others arrive. Three photos have the keys 3, 2 and 1;
  // removing the first leaves 2 and 1, so its tile goes away together with its button.
  return (
    <SectionCard
      title={uiText('Fotos del Proyecto (Contrato)')}
      description={uiText('Las fotos se incluyen en la seccion «Evidencia Fotografica» del PDF Contrato.')}
    >
      {contract.projectPhotos.length > 0 ? (
        <View className="flex-row flex-wrap gap-3">
          {contract.projectPhotos.map((_photo, index) => (
            <PhotoTile
              // From the end: no other photo takes over the pressed button, or a double tap would remove two.
              key={contract.projectPhotos.length - index}
              number={index + 1}
              onRemove={() => changePhotos((photos) => photos.filter((_, place) => place !== index))}
            />
          ))}
        </View>
      ) : null}
      <View className="flex-row gap-3">
        <Button
          kind="secondary"
          icon="photo-camera"
          label={uiText('Tomar foto')}
          onPress={addFrom(photosFromCamera)}
          className="flex-1"
        />
        <Button
          kind="secondary"
          icon="photo-library"
          label={uiText('Del álbum')}
          onPress={addFrom(photosFromAlbum)}
          className="flex-1"
        />
      </View>
    </SectionCard>
  );
});

interface PhotoTileProps {
  number: number;
  onRemove: () => void;
}

/**
 * The press area is twice as wide as the round badge centred in it and sticks out of the tile by a
 * quarter of its width. That puts the badge exactly into the tile's corner while the finger gets a
 * larger target.
 */
function PhotoTile({ number, onRemove }: PhotoTileProps) {
  const { primary, error, background } = useColors();
  return (
    <View>
      <View
        accessible
        role="img"
        aria-label={`${uiText('Foto')} ${number}`}
        className="h-[70px] w-[70px] items-center justify-center rounded-xl"
        style={{ backgroundColor: `${primary}18` }}
      >
        <Icon name="image" size={28} color={primary} />
      </View>
      <PressArea
        aria-label={`${uiText('Quitar foto')} ${number}`}
        onPress={onRemove}
        className="absolute -right-3 -top-3 h-12 w-12 items-center justify-center"
      >
        <View className="h-6 w-6 items-center justify-center rounded-full" style={{ backgroundColor: error }}>
          <Icon name="close" size={16} color={background} />
        </View>
      </PressArea>
    </View>
  );
}
