/*
 * Lists the profile cuts of one group in a variant and offers to add another. The caller does the
 * filtering: usages and profiles arrive already narrowed to the group, while allProfiles is the
 * wider list. The shared props pass unchanged to each card, which binds its own edits and works
 * out which profiles it may offer.
 */
import { memo, useMemo } from 'react';
import { AddButton } from '@/components/ui/add-button';
import { HeadedGroup } from '@/components/ui/headed-group';
import { addProfileUsage } from '@/lib/custom-lines/builder/variant-edits';
import type { CustomProfile, CustomProfileUsage } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';
import type { ChangeLine } from '../builder-step';
import type { TestOpening } from '../formulas/formula-result';
import { PhysicalUsageCard } from '../usages/physical-usage-card';
import { useUsageEdits } from './use-usage-edits';

/**
 * The translated entries are getters, so uiText runs at each read and not once when the module
 * loads; a later change of language can then show at the next render.
 */
const TEXTS = {
  leaf: {
    title: 'Perfiles de Hoja',
    get description() {
      return uiText('Agrega el mismo perfil más de una vez si lleva medidas diferentes.');
    },
    card: 'Perfil de Hoja',
    get add() {
      return uiText('Agregar perfil de Hoja');
    },
  },
  additional: {
    title: 'Perfiles adicionales',
    get description() {
      return uiText('Refuerzos, zoclos, uniones y otros perfiles de esta modulación.');
    },
    card: 'Perfil adicional',
    get add() {
      return uiText('Agregar perfil adicional');
    },
  },
};

interface CutOffer {
  variantId: string;
  /** Those of the section's group. */
  profiles: readonly CustomProfile[];
  allProfiles: readonly CustomProfile[];
  measures: TestOpening;
  onChange: ChangeLine;
}

interface ProfileSectionProps extends CutOffer {
  kind: keyof typeof TEXTS;
  usages: readonly CustomProfileUsage[];
}

/** The cuts of the leaves, or all that belong to neither leaf nor frame. */
export function ProfileSection({ kind, usages, ...offer }: ProfileSectionProps) {
  const { title, description, card, add } = TEXTS[kind];
  const { variantId, profiles, onChange } = offer;
  // Undefined when the group has no profile. The button is then disabled, and the check in its
  // handler keeps undefined from reaching addProfileUsage. Otherwise a new cut starts with this
  // first profile.
  const [first] = profiles;
  // Numbers follow the place in the list, while keys follow the id: once the first of three cuts
  // is deleted, the former second is titled "Perfil de Hoja 1" but remains the same card.
  return (
    <HeadedGroup title={title} description={description}>
      {usages.map((usage, index) => (
        <ProfileCard key={usage.id} title={`${card} ${index + 1}`} usage={usage} {...offer} />
      ))}
      <AddButton label={add} disabled={!first} onPress={() => first && onChange(addProfileUsage(variantId, first))} />
    </HeadedGroup>
  );
}

const ProfileCard = memo(function ProfileCard({
  title,
  usage,
  variantId,
  profiles,
  allProfiles,
  measures,
  onChange,
}: CutOffer & { title: string; usage: CustomProfileUsage }) {
  const { id, profileId, assemblyRole } = usage;
  const edits = useUsageEdits(variantId, 'profileUsages', id, onChange);
  // With a role other than these two, a cut of p9 in a group of p1 and p2 is offered p1, p2 and
  // p9, in the order of allProfiles. That filter compares objects by reference, so both lists must
  // hold the same profile objects.
  const offered = useMemo(
    () =>
      assemblyRole === 'leaf' || assemblyRole === 'additional' ? profiles : withOwn(profiles, allProfiles, profileId),
    [assemblyRole, profiles, allProfiles, profileId],
  );
  return <PhysicalUsageCard title={title} usage={usage} profiles={offered} measures={measures} {...edits} />;
});

/** A cut of the earlier builder can be of a profile that belongs to another group: it stays to be chosen. */
const withOwn = (profiles: readonly CustomProfile[], allProfiles: readonly CustomProfile[], ownId: string) =>
  allProfiles.filter((profile) => profile.id === ownId || profiles.includes(profile));
