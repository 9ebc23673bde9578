/*
 * Draws a checkbox with its caption as one pressable area. It holds no state: a press just calls
 * onToggle, and the tick changes when the owner passes a new checked value.
 */
import { AppText } from '@/components/ui/app-text';
import { Icon } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { uiText } from '@/lib/localization/ui-text';

/** Whether a quantity is meant for each leaf or for the whole piece. */
export function PerLeafToggle({ checked, onToggle }: { checked: boolean; onToggle: () => void }) {
  // Also tints the background when checked: the 18 added to it is a hex alpha, 24 of 255 or about
  // 9 %.
  const { primary } = useColors();
  return (
    <PressArea
      role="checkbox"
      aria-checked={checked}
      onPress={onToggle}
      className="min-h-12 flex-row items-center gap-1 rounded-xl px-2"
      style={checked ? { backgroundColor: `${primary}18` } : undefined}
    >
      <Icon name={checked ? 'check-box' : 'check-box-outline-blank'} size={22} color={primary} />
      <AppText look="label" tone="primary">
        {uiText('×hojas')}
      </AppText>
    </PressArea>
  );
}
