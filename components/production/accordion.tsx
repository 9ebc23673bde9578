/*
 * Draws a titled group that folds and unfolds, and the row that goes inside it. `Accordion` keeps
 * its own open state, so groups next to each other don't affect one another. `MovementRow` has no
 * state and shows just what it is given.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { useColors } from '@/components/ui/use-colors';
import { workColors, type WorkColor } from '@/components/ui/work-colors';

interface AccordionProps {
  title: string;
  icon: IconName;
  color: WorkColor;
  initiallyOpen?: boolean;
  children: ReactNode;
}

/** Rows that an order may have dozens of; each group opens by itself. */
export function Accordion({ title, icon, color, initiallyOpen = false, children }: AccordionProps) {
  const { muted } = useColors();
  // `initiallyOpen` counts on the first draw alone; changing it later neither opens nor closes the
  // group. While closed, the children aren't mounted, which spares the drawing of long lists but
  // loses any state the rows hold.
  const [open, setOpen] = useState(initiallyOpen);
  return (
    <View className="overflow-hidden rounded-xl border border-border">
      <PressArea
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        className="min-h-12 flex-row items-center gap-3 px-3 py-2"
      >
        <Icon name={icon} size={22} color={workColors[color]} />
        <AppText look="label" className="flex-1">
          {title}
        </AppText>
        <Icon name={open ? 'expand-less' : 'expand-more'} color={muted} />
      </PressArea>
      {open ? children : null}
    </View>
  );
}

interface MovementRowProps {
  title: string;
  detail: string;
  icon: IconName;
  color: WorkColor;
}

/**
 * Brings its own top border, which parts the first row from the heading and each further row from
 * the one before.
 */
export function MovementRow({ title, detail, icon, color }: MovementRowProps) {
  return (
    <View className="flex-row items-start gap-3 border-t border-border px-3 py-2">
      <Icon name={icon} size={20} color={workColors[color]} />
      <View className="flex-1 gap-0.5">
        <AppText look="label">{title}</AppText>
        <AppText look="caption" tone="muted">
          {detail}
        </AppText>
      </View>
    </View>
  );
}
