import { AppText } from './app-text';
import { Icon } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

interface AddButtonProps {
  label: string;
  /** Not where the label has a plus of its own. */
  withIcon?: boolean;
  disabled?: boolean;
  onPress: () => void;
  className?: string;
}

/** Adds a row where it stands; its broken edge tells it from the buttons that lead on. */
export function AddButton({ label, withIcon = true, disabled = false, onPress, className = '' }: AddButtonProps) {
  const { primary, muted } = useColors();
  return (
    <PressArea
      disabled={disabled}
      onPress={onPress}
      className={`min-h-12 flex-row items-center justify-center gap-1 rounded-xl border border-dashed p-2 ${disabled ? 'border-border' : 'border-primary'} ${className}`}
    >
      {withIcon ? <Icon name="add" size={20} color={disabled ? muted : primary} /> : null}
      <AppText tone={disabled ? 'muted' : 'primary'} className="shrink font-bold">
        {label}
      </AppText>
    </PressArea>
  );
}
