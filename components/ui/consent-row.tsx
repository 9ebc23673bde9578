import { AppText } from './app-text';
import { Icon } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

interface ConsentRowProps {
  /** What the user agrees to, as a sentence of their own. */
  text: string;
  consented: boolean;
  onChange: (consented: boolean) => void;
}

/** A box to tick before something is agreed to. */
export function ConsentRow({ text, consented, onChange }: ConsentRowProps) {
  const { primary, muted } = useColors();
  return (
    <PressArea
      role="checkbox"
      aria-checked={consented}
      onPress={() => onChange(!consented)}
      className={`min-h-14 flex-row items-center gap-3 rounded-2xl border bg-surface p-4 ${consented ? 'border-primary' : 'border-border'}`}
    >
      <Icon name={consented ? 'check-box' : 'check-box-outline-blank'} color={consented ? primary : muted} />
      <AppText look="label" className="flex-1">
        {text}
      </AppText>
    </PressArea>
  );
}
