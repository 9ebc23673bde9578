import { Icon } from '@/components/ui/icon';
import { useColors } from '@/components/ui/use-colors';

/** What a card is told by that can be ticked. */
export function CheckMark({ checked }: { checked: boolean }) {
  const colors = useColors();
  return (
    <Icon
      name={checked ? 'check-circle' : 'radio-button-unchecked'}
      size={24}
      color={checked ? colors.primary : colors.muted}
    />
  );
}

/** Edge and tint of such a card. */
export function useCheckedStyle(): (checked: boolean) => { borderColor: string; backgroundColor: string } {
  const { primary, border, surface } = useColors();
  return (checked) =>
    checked
      ? { borderColor: primary, backgroundColor: `${primary}14` }
      : { borderColor: border, backgroundColor: surface };
}
