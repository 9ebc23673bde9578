/*
 * Defines the four groups of profiles and draws them as cards. A card shows its heading, the rows
 * that the parent passes as children, or a hint when there are none, and a button to add another.
 * Rows are name fields with a delete button. Both card and row report presses and typing through
 * callbacks and leave the line itself to the parent.
 */
import { Children, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import { AddButton } from '@/components/ui/add-button';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';
import type { CustomInventoryGroup, CustomProfile } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { NameRow } from '../name-row';

interface ProfileGroup {
  id: CustomInventoryGroup;
  /** Spanish in every language. */
  title: string;
  /**
   * Read through a getter in the groups below, so there is nothing to assign to.
   */
  readonly description: string;
  icon: IconName;
}

/**
 * The cards appear in this order. The parent matches profiles to a group by id, so a profile whose
 * group is absent here would be shown in no card.
 */
export const PROFILE_GROUPS: readonly ProfileGroup[] = [
  {
    id: 'frame',
    title: 'Perfiles de Marco',
    // This list is built once, when the module loads. A getter puts off the uiText call until the
    // card reads the description, so the text is looked up at render and not frozen at load.
    get description() {
      return uiText('Perfiles que forman el marco exterior.');
    },
    icon: 'crop-square',
  },
  {
    id: 'leaf',
    title: 'Perfiles de Hoja',
    get description() {
      return uiText('Perfiles utilizados para armar hojas.');
    },
    icon: 'layers',
  },
  {
    id: 'grid',
    title: 'Perfiles de Cuadrícula',
    get description() {
      return uiText('Barrotillos u otros perfiles para dividir paneles.');
    },
    icon: 'grid-view',
  },
  {
    id: 'additional',
    title: 'Perfiles adicionales',
    get description() {
      return uiText('Refuerzos, zoclos, uniones u otros perfiles.');
    },
    icon: 'add-box',
  },
];

/**
 * The empty hint depends on Children.count, which is 0 for an empty array but counts null entries
 * inside one. Parents should therefore filter rows out, not map them to null.
 */
type ProfileGroupCardProps = PropsWithChildren<{ group: ProfileGroup; onAdd: () => void }>;

/** The rows of one group, and the button that adds another. */
export function ProfileGroupCard({ group, onAdd, children }: ProfileGroupCardProps) {
  const { primary } = useColors();
  return (
    <View role="group" aria-label={group.title} className="gap-3 rounded-2xl border border-border bg-surface p-4">
      <View className="flex-row items-center gap-3">
        <Icon name={group.icon} size={26} color={primary} />
        <View className="flex-1">
          <AppText look="heading" role="heading">
            {group.title}
          </AppText>
          <AppText look="caption" tone="muted">
            {group.description}
          </AppText>
        </View>
      </View>
      {Children.count(children) > 0 ? (
        children
      ) : (
        <AppText tone="muted">{uiText('Todavía no agregas perfiles en este grupo.')}</AppText>
      )}
      <AddButton label={uiText('Agregar perfil')} onPress={onAdd} />
    </View>
  );
}

interface ProfileNameRowProps {
  profile: CustomProfile;
  onRename: (name: string) => void;
  onDelete: () => void;
}

/**
 * While the name is empty, the delete button is spoken as "Eliminar perfil", so it still has a
 * meaningful label. The placeholder doubles as the spoken label of the text field.
 */
export function ProfileNameRow({ profile, onRename, onDelete }: ProfileNameRowProps) {
  return (
    <NameRow
      name={profile.name}
      placeholder="Nombre del perfil"
      deleteLabel={`Eliminar ${profile.name || 'perfil'}`}
      onRename={onRename}
      onDelete={onDelete}
    />
  );
}
