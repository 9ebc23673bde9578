import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { Icon, type IconName } from './icon';
import { PressArea } from './press-area';
import { useColors } from './use-colors';

/** What a list tells each of its cards. */
export interface ListedCard {
  expanded: boolean;
  /** As `press` of `useSteadyCard`. */
  onToggle: (id: string, head: View | null) => void;
}

interface ListCardProps extends ListedCard {
  id: string;
  icon: IconName;
  /** Of the icon and, fainter, of the tile behind it. */
  color: string;
  /** The lines that the closed card shows. */
  summary: ReactNode;
  /** What opens under them. */
  children: ReactNode;
}

/** An entry of a long list of which one is open at a time: an order, a material, an installation. */
export function ListCard({ id, icon, color, expanded, onToggle, summary, children }: ListCardProps) {
  const head = useRef<View>(null);
  const { muted } = useColors();
  return (
    <View className="mt-3 overflow-hidden rounded-2xl border border-border bg-surface">
      <PressArea
        ref={head}
        aria-expanded={expanded}
        onPress={() => onToggle(id, head.current)}
        className="min-h-[72px] flex-row items-center gap-3 py-3 pl-3 pr-2"
      >
        <View className="h-10 w-10 items-center justify-center rounded-xl" style={{ backgroundColor: `${color}18` }}>
          <Icon name={icon} size={22} color={color} />
        </View>
        <View className="flex-1 gap-0.5">{summary}</View>
        <Icon name={expanded ? 'expand-less' : 'expand-more'} color={muted} />
      </PressArea>
      {expanded ? <View className="gap-4 border-t border-border p-3">{children}</View> : null}
    </View>
  );
}
