import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';

/** Adds a row where it stands; its broken edge tells it from the buttons that lead on. */
export function AddButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { primary } = useColors();
  return (
    <PressArea
      onPress={onPress}
      className="min-h-12 flex-row items-center justify-center gap-2 rounded-xl border border-dashed border-primary px-4 py-2"
    >
      <Icon name="add" size={20} color={primary} />
      <AppText tone="primary" className="font-bold">
        {label}
      </AppText>
    </PressArea>
  );
}
