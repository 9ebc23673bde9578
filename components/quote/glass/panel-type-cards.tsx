/*
 * Draws a row of cards from which the user picks what fills a panel: plastic, glass or one of two
 * kinds of plank. The caller names an offer, which selects one of the fixed lists, and passes the
 * current type; a tap reports the type of the card and the new selection returns as a prop. The
 * component holds no state, so a value outside the offered list simply leaves every card
 * unselected.
 */
import { View } from 'react-native';
import { AppText } from '@/components/ui/app-text';
import { Icon, type IconName } from '@/components/ui/icon';
import { PressArea } from '@/components/ui/press-area';
import { pressedState } from '@/components/ui/pressed-state';
import { useColors } from '@/components/ui/use-colors';
import type { PanelFillType } from '@/lib/engine/types';
import { uiText } from '@/lib/localization/ui-text';

interface PanelFillOption {
  /**
   * Reported on a tap, compared with the current value and used as the React key, so it must be
   * unique within a list.
   */
  type: PanelFillType;
  label: string;
  description: string;
  icon: IconName;
}

const PLASTIC: PanelFillOption = {
  type: 'plastico',
  // A getter, so the text is looked up each time a card is rendered. A plain property would be
  // filled once, when the module loads, and would keep the language of that moment.
  get label() {
    return uiText('Plástico');
  },
  get description() {
    return uiText('Hoja plástica para cancel');
  },
  icon: 'view-agenda',
};

const GLASS: PanelFillOption = {
  type: 'vidrio',
  get label() {
    return uiText('Vidrio');
  },
  get description() {
    return uiText('Tonos, espesores y procesos');
  },
  icon: 'crop-portrait',
};

const PLANKS: readonly PanelFillOption[] = [
  {
    type: 'duela_sencilla',
    get label() {
      return uiText('Duela sencilla');
    },
    description: 'Perfil de una vista',
    icon: 'view-stream',
  },
  {
    type: 'duela_doble_vista',
    get label() {
      return uiText('Duela doble vista');
    },
    get description() {
      return uiText('Acabado por ambos lados');
    },
    icon: 'vertical-split',
  },
];

/**
 * The order within a list is the order on screen. The lists share the same option objects, so an
 * edit to GLASS or PLANKS shows in each list that contains it.
 */
const PANEL_FILL_OPTIONS = {
  /** Sections of a grid: which of them are planks is settled, only their kind is open. */
  planks: PLANKS,
  any: [GLASS, ...PLANKS],
  bath: [PLASTIC, GLASS, ...PLANKS],
};

interface PanelTypeCardsProps {
  /**
   * Limited to the keys of PANEL_FILL_OPTIONS, so a list added there can be offered without
   * touching this type.
   */
  offer: keyof typeof PANEL_FILL_OPTIONS;
  value: PanelFillType;
  onChange: (type: PanelFillType) => void;
}

export function PanelTypeCards({ offer, value, onChange }: PanelTypeCardsProps) {
  return (
    <View className="flex-row flex-wrap gap-2">
      {PANEL_FILL_OPTIONS[offer].map((option) => (
        <PanelTypeCard
          key={option.type}
          option={option}
          selected={option.type === value}
          onPress={() => onChange(option.type)}
        />
      ))}
    </View>
  );
}

function PanelTypeCard({
  option: { label, description, icon },
  selected,
  onPress,
}: {
  option: PanelFillOption;
  selected: boolean;
  onPress: () => void;
}) {
  // The tints append an alpha pair to primary and muted, as in `${primary}14`, which needs both to
  // be hex colours of six digits.
  const { primary, background, surface, border, muted } = useColors();
  return (
    <PressArea
      aria-label={`${label}. ${description}`}
      {...pressedState(selected)}
      onPress={onPress}
      className="min-w-[70px] flex-1 items-center gap-1.5 rounded-2xl border px-1 py-3"
      style={{ borderColor: selected ? primary : border, backgroundColor: selected ? `${primary}14` : surface }}
    >
      <View
        className="h-10 w-10 items-center justify-center rounded-xl"
        style={{ backgroundColor: selected ? primary : `${muted}18` }}
      >
        <Icon name={icon} size={22} color={selected ? background : muted} />
      </View>
      <AppText look="label" tone={selected ? 'primary' : 'foreground'} className="text-center">
        {label}
      </AppText>
      <AppText look="caption" tone="muted" className="flex-1 text-center">
        {description}
      </AppText>
      <View className="h-5">{selected ? <Icon name="check-circle" size={20} color={primary} /> : null}</View>
    </PressArea>
  );
}
