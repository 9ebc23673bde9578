/*
 * Draws one folding card of cut adjustments, a text field for each, and holds no state of its own.
 * Each keystroke goes out through `onType` and returns in `texts`; leaving a field calls
 * `onCommit`.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Button } from '@/components/ui/button';
import { TextField } from '@/components/ui/field';
import { FoldingCard } from '@/components/ui/folding-card';
import type { ProfessionalSection } from '@/lib/settings/types';

interface ProfessionalSectionCardProps {
  section: ProfessionalSection;
  /**
   * Raw texts by field key, not numbers, so a half-typed amount such as "1." can stay in the
   * field.
   */
  texts: Record<string, string>;
  open: boolean;
  onToggle: () => void;
  onType: (key: string, text: string) => void;
  /**
   * Names no field, so the owner has to work out from its own draft what was typed.
   */
  onCommit: () => void;
  /**
   * Gets no section id either: the owner has to bind it to this card's section.
   */
  onReset: () => void;
}

/** The adjustments of one line, each behind the sign that says whether it is taken off or added. */
export function ProfessionalSectionCard({
  section,
  texts,
  open,
  onToggle,
  onType,
  onCommit,
  onReset,
}: ProfessionalSectionCardProps) {
  // The sign stands beside the input and is no part of the text: `onType` gets the amount as
  // typed, and `operator` alone tells its direction.
  return (
    <FoldingCard title={section.title} open={open} onToggle={onToggle}>
      {section.fields.map(({ key, label, operator }) => (
        <View key={key} className="flex-row items-end gap-2">
          <AppText look="title" tone={operator === '+' ? 'success' : 'muted'} className="w-5 pb-3 text-center">
            {operator}
          </AppText>
          <TextField
            className="flex-1"
            label={label}
            suffix="cm"
            keyboardType="decimal-pad"
            returnKeyType="done"
            value={texts[key]}
            onChangeText={(text) => onType(key, text)}
            onBlur={onCommit}
          />
        </View>
      ))}
      <Button kind="secondary" icon="restore" label="Restaurar esta línea" onPress={onReset} />
    </FoldingCard>
  );
}
