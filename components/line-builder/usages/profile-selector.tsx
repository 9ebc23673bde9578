/*
 * Offers the profiles as a row of chips and reports the id of the one picked, which the caller
 * holds. It is memoized on `profiles`, `selectedId` and `onSelect`: a list built anew at each
 * render of the parent would undo that.
 */
import { memo } from 'react';
import { ChipRow } from '@/components/ui/choices';
import { Field } from '@/components/ui/field';
import { useColors } from '@/components/ui/use-colors';
import type { CustomProfile } from '@/lib/custom-lines/types';
import { uiText } from '@/lib/localization/ui-text';

interface ProfileSelectorProps {
  profiles: readonly CustomProfile[];
  selectedId: string;
  onSelect: (profileId: string) => void;
}

/** Which profile is cut. */
export const ProfileSelector = memo(function ProfileSelector({ profiles, selectedId, onSelect }: ProfileSelectorProps) {
  const { primary } = useColors();
  // The value of a chip is the id, so two profiles of the same name stay separate choices. An
  // empty name would leave a chip without words, hence "Sin nombre".
  return (
    <Field label="Perfil">
      <ChipRow
        label="Perfil"
        options={profiles.map(({ id, name }) => ({ value: id, label: name || uiText('Sin nombre') }))}
        value={selectedId}
        onChange={onSelect}
        ink={primary}
      />
    </Field>
  );
});
