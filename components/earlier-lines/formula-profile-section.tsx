import { AddButton } from '@/components/ui/add-button';
import type { FormulaProfileV1, InList } from '@/lib/custom-lines/v1/edits';
import type { FormulaOpening } from '@/lib/custom-lines/v1/typed-numbers';
import { useListEdits, type EditorTabProps } from './editor-tab';
import { FormulaProfileCard } from './formula-profile-card';
import type { ProfileUse } from './profile-uses';

interface FormulaProfileSectionProps<Profile> {
  profiles: readonly Profile[];
  use: ProfileUse;
  /** Where the profiles stand in the line. */
  inList: InList<Profile>;
  updateLine: EditorTabProps['updateLine'];
  opening: FormulaOpening;
  /** From this number on none can be added; those that are there stay. */
  most?: number;
  addLabel: string;
  create: () => Profile;
}

/** The profiles of one list, and a button for one more. */
export function FormulaProfileSection<Profile extends FormulaProfileV1>({
  profiles,
  use,
  inList,
  updateLine,
  opening,
  most = Infinity,
  addLabel,
  create,
}: FormulaProfileSectionProps<Profile>) {
  const { change, remove, add } = useListEdits(updateLine, inList);
  return (
    <>
      {profiles.map((profile) => (
        <FormulaProfileCard
          key={profile.id}
          profile={profile}
          use={use}
          opening={opening}
          isOnly={profiles.length === 1}
          onChange={change}
          onRemove={remove}
        />
      ))}
      {profiles.length < most ? <AddButton label={addLabel} onPress={() => add(create())} /> : null}
    </>
  );
}
