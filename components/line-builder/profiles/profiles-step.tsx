/*
 * Edits the inventory of profiles: one bar length for the whole line and the profile names, sorted
 * into group cards. Adding, renaming and deleting are sent up as functions applied to the latest
 * line, and the new line comes back as a prop. Deleting takes two steps: the row's button marks a
 * profile as pending, and a strip under that row then confirms or cancels. While the line has no
 * bar length, the field shows the default without writing it to the line.
 */
import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { keyboardScrolling } from '@/components/ui/keyboard-scrolling';
import { SectionCard } from '@/components/ui/section-card';
import { DEFAULT_CUSTOM_BAR_LENGTH_CM } from '@/lib/custom-lines/builder/draft';
import {
  createEmptyCustomProfileForGroup,
  profileInventoryGroup,
  removeCustomProfile,
  setCustomBuilderBarLength,
  updateCustomProfile,
} from '@/lib/custom-lines/builder/profiles';
import type { CustomInventoryGroup } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import { BuilderLengthField } from '../builder-length-field';
import type { BuilderStepProps } from '../builder-step';
import { DeleteStrip } from '../name-row';
import { StepHeading } from '../step-heading';
import { useDeletion } from '../use-deletion';
import { PROFILE_GROUPS, ProfileGroupCard, ProfileNameRow } from './profile-group-card';

/** The names of the line's profiles in four groups, and the bars that they are cut from. */
export function CustomProfilesStep({ line, onChange }: BuilderStepProps) {
  // Holds the id of the profile whose question is open, and is given what to do with an id once
  // deletion goes ahead. Removal works on the latest line, so edits made while the question stood
  // open are kept.
  const deletion = useDeletion((id) => onChange((latest) => removeCustomProfile(latest, id)));

  // The new profile goes to the end of the list, so it becomes the last row of its card. It is
  // made from the same latest line that it is added to, so two quick presses build on each other.
  const add = (group: CustomInventoryGroup) =>
    onChange((latest) => ({
      ...latest,
      profiles: [...latest.profiles, createEmptyCustomProfileForGroup(latest, group)],
    }));

  const rename = (id: string, name: string) => {
    // Typing in a name field closes any open question, also one about another profile. A question
    // that quotes a name is thus not left standing while names change.
    deletion.cancel();
    onChange((latest) => {
      // The profile is looked up in the latest line, so the spread keeps its other fields as they
      // are now and replaces the name alone.
      const profile = latest.profiles.find((one) => one.id === id);
      // A profile that is already gone leaves the line unchanged instead of being added again.
      return profile ? updateCustomProfile(latest, { ...profile, name }) : latest;
    });
  };

  return (
    <ScrollView contentContainerClassName="gap-4 p-4" {...keyboardScrolling}>
      <StepHeading
        title="Perfiles de tu sistema"
        text={uiText(
          'Escribe únicamente los perfiles que utilizas. Las fórmulas y cantidades se configurarán después.',
        )}
      />
      <SectionCard
        title={uiText('Longitud de barra')}
        description={uiText('Se aplica a todos los perfiles de esta línea.')}
        aside={
          <BuilderLengthField
            label=""
            spokenLabel={uiText('Longitud de barra')}
            valueCm={line.builder?.barLengthCm ?? DEFAULT_CUSTOM_BAR_LENGTH_CM}
            onChange={(lengthCm) => onChange((latest) => setCustomBuilderBarLength(latest, lengthCm))}
            className="w-32"
          />
        }
      />
      {PROFILE_GROUPS.map((group) => (
        <ProfileGroupCard key={group.id} group={group} onAdd={() => add(group.id)}>
          {line.profiles
            .filter((profile) => profileInventoryGroup(profile) === group.id)
            .map((profile) => (
              <Fragment key={profile.id}>
                <ProfileNameRow
                  profile={profile}
                  onRename={(name) => rename(profile.id, name)}
                  onDelete={() => deletion.ask(profile)}
                />
                {profile.id === deletion.pendingId ? (
                  <DeleteStrip
                    question={`${uiText('¿Eliminar “')}${profile.name}${uiText('” y sus usos?')}`}
                    confirmLabel={uiText('Confirmar eliminación')}
                    onCancel={deletion.cancel}
                    onConfirm={() => deletion.confirm(profile.id)}
                  />
                ) : null}
              </Fragment>
            ))}
        </ProfileGroupCard>
      ))}
    </ScrollView>
  );
}
