/*
 * Edits the grid profiles kept with a line: a name, a width and a price per metre. The tab takes
 * change, remove and add from useListEdits, bound to this list by inGridProfiles, and hands the
 * first two to memoized cards. A card answers with its profile's id and a function from the latest
 * profile to the next one, and the result returns to the tab as a new line prop.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AddButton } from '@/components/ui/add-button';
import { AppText } from '@/components/ui/app-text';
import { HeadedGroup } from '@/components/ui/headed-group';
import { Icon } from '@/components/ui/icon';
import { Notice } from '@/components/ui/notice';
import { useColors } from '@/components/ui/use-colors';
import type { Edit } from '@/lib/custom-lines/builder/edits';
import { createDefaultGridProfile } from '@/lib/custom-lines/v1/defaults';
import { inGridProfiles } from '@/lib/custom-lines/v1/edits';
import type { CustomGridProfileV1 } from '@/lib/custom-lines/v1/types';
import { uiText } from '@/lib/localization/ui-text';
import { useListEdits, type EditorTabProps } from './editor-tab';
import { ElementCard } from './element-card';
import { NumberRow, PriceRow } from './number-row';

/**
 * The notice below spells out this number in its text, so a new limit has to be written in both
 * places.
 */
const MOST_GRID_PROFILES = 3;

export function GridTab({ line: { perfilesCuadricula }, updateLine }: EditorTabProps) {
  const { muted } = useColors();
  // change and remove go to the cards as they are. An arrow function made per card in the loop
  // would be a new prop at every draw and would defeat memo.
  const { change, remove, add } = useListEdits(updateLine, inGridProfiles);
  return (
    <>
      <HeadedGroup title="Perfiles de Cuadrícula" />
      <Notice
        text={uiText(
          'Aquí se conservan hasta 3 perfiles de cuadrícula de esta línea, con su nombre, ancho y precio por metro lineal.',
        )}
      />
      <View className="flex-row gap-3 px-3">
        <Icon name="info-outline" size={22} color={muted} />
        <AppText look="caption" tone="muted" className="flex-1">
          {uiText('Las cotizaciones no usan estos perfiles: no agregan cortes ni costo.')}
        </AppText>
      </View>
      {perfilesCuadricula.map((profile, place) => (
        <GridProfileCard key={profile.id} profile={profile} number={place + 1} onChange={change} onRemove={remove} />
      ))}
      {perfilesCuadricula.length < MOST_GRID_PROFILES ? (
        <AddButton label={uiText('Agregar perfil de cuadrícula')} onPress={() => add(createDefaultGridProfile())} />
      ) : null}
    </>
  );
}

interface GridProfileCardProps {
  profile: CustomGridProfileV1;
  /**
   * Place in the list counted from 1, so it isn't a stable identity: when the first profile is
   * removed, the second one becomes number 1. Use the id for edits.
   */
  number: number;
  onChange: (id: string, edit: Edit<CustomGridProfileV1>) => void;
  onRemove: (id: string) => void;
}

const GridProfileCard = memo(function GridProfileCard({ profile, number, onChange, onRemove }: GridProfileCardProps) {
  // Binds the id so that a field has to supply just the edit. The fields spread latest and not the
  // drawn profile: when a width of 2 and a price of 50 are reported before the next draw, the
  // second edit still starts from the first and both stay.
  const change = (edit: Edit<CustomGridProfileV1>) => onChange(profile.id, edit);
  return (
    <ElementCard
      name={profile.nombre}
      placeholder={uiText('Nombre del perfil de cuadrícula')}
      number={number}
      onRename={(nombre) => change((latest) => ({ ...latest, nombre }))}
      onRemove={() => onRemove(profile.id)}
    >
      <NumberRow
        label={uiText('Ancho del perfil (cm):')}
        value={profile.anchoPerfil}
        onChange={(anchoPerfil) => change((latest) => ({ ...latest, anchoPerfil }))}
        width="w-24"
      />
      <PriceRow
        label={uiText('Precio por metro lineal ($):')}
        value={profile.precioMetroLineal}
        onChange={(precioMetroLineal) => change((latest) => ({ ...latest, precioMetroLineal }))}
        width="w-32"
      />
    </ElementCard>
  );
});
